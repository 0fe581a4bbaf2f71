/*
 * Shows a dialog in which the user picks a reason, may describe it and sends the report. The
 * reason is held by `ComplaintsModal`, and the description by the `Form` inside the backdrop, so
 * the two last for different times. Choosing goes up through `onChoose`; after a successful
 * request `onSent` clears the reason and asks the owner to close. A failed request skips that
 * step, so the form stays as the user left it.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useAction } from '#/core/useAction';
import { complaintsFeedback } from '#/data/community/feedback';
import type { PostIds } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';

/** They are Chinese in both languages. */
const reasons = {
  junk_advertising: '垃圾广告营销',
  plagiarism: '抄袭侵权',
  false_information: '错误/不实信息',
  personal_attack: '人身攻击',
  harmful_information: '有害信息如淫秽色情,政治敏感,违法信息等',
  other: '其他(请在举报描述框说明具体内容)',
};
/**
 * Follows the keys above, so a new entry there extends the type and the list on screen together.
 * The keys are what is sent to the service, and the texts are just shown.
 */
type Reason = keyof typeof reasons;

interface Props {
  isShowModal: boolean;
  /** Asks the owner to close the dialog. */
  onChangeComplaints: () => void;
  /** What is reported. */
  complaintsId: PostIds;
  threadKind: 'thread' | 'dianping';
}

/** Reports a post to the service, for one of six reasons. */
export function ComplaintsModal({ isShowModal, onChangeComplaints, ...post }: Props) {
  // A reason outlasts the dialog until it is sent.
  const [reason, setReason] = useState<Reason>();
  // Runs after a successful report. Closing by the backdrop calls `onChangeComplaints` directly
  // and so keeps the reason for the next opening.
  const end = () => {
    setReason(undefined);
    onChangeComplaints();
  };
  return (
    <Backdrop visible={isShowModal} onClose={onChangeComplaints}>
      <Form {...post} reason={reason} onChoose={setReason} onSent={end} />
    </Backdrop>
  );
}

interface FormProps extends Pick<Props, 'complaintsId' | 'threadKind'> {
  reason?: Reason;
  onChoose: (reason: Reason) => void;
  onSent: () => void;
}

function Form({ complaintsId, threadKind, reason, onChoose, onSent }: FormProps) {
  const { t } = I18n;
  // Lives as long as the form is mounted, so each opening begins with an empty text, even when the
  // reason is still chosen.
  const [description, setDescription] = useState('');
  // Tells whether this form is still on screen: React sets the ref to null when the view unmounts.
  const panel = useRef<ComponentRef<typeof View>>(null);
  // If the request throws, the lines after it are not reached and the dialog is not closed. When
  // it succeeds after this form has gone, the report is sent all the same, but `onSent` is
  // skipped, because it would close a dialog opened since and clear its reason.
  const { run, busy } = useAction(async () => {
    // The button is disabled without a reason as well; this check also narrows the type for the
    // call.
    if (!reason) return;
    await complaintsFeedback(reason, complaintsId, description, threadKind);
    // By now the user may have closed the dialog and opened the next.
    if (panel.current) onSent();
  });
  // The reasons appear in the order in which they are declared. The button is disabled while
  // `busy`, so a second press cannot send the report twice.
  return (
    <View ref={panel} style={styles.panel}>
      <KeyboardAwareScrollView contentContainerStyle={styles.content}>
        <Text style={styles.title}>{t.complaints}</Text>
        <Text style={styles.label}>
          {t.complaints_type}
          <Text style={{ color: Colors.themeRed }}>*</Text>
        </Text>
        <View style={styles.reasons}>
          {(Object.keys(reasons) as Reason[]).map(key => (
            <ReasonItem key={key} text={reasons[key]} checked={key === reason} onCheck={() => onChoose(key)} />
          ))}
        </View>
        <Text style={styles.label}>{t.complaints_description}</Text>
        <QvTextInput
          multiline
          autoCapitalize="none"
          textAlignVertical="top"
          value={description}
          onChangeText={setDescription}
          placeholder={t.please_describe_complaints_type}
          style={styles.input}
        />
        <FormButton title={t.complaints_submit} disabled={!reason || busy} onPress={run} style={styles.submit} />
      </KeyboardAwareScrollView>
    </View>
  );
}

/**
 * Holds no state: `checked` comes from comparing keys in the form, so no two items can be checked
 * at once.
 */
const ReasonItem = ({ text, checked, onCheck }: { text: string; checked: boolean; onCheck: () => void }) => (
  <QvTouchableOpacity
    accessibilityRole="radio"
    accessibilityState={{ checked }}
    onPress={onCheck}
    style={styles.reason}
  >
    <View style={[styles.circle, checked && styles.checked]}>{checked && <View style={styles.dot} />}</View>
    <Text style={styles.text}>{text}</Text>
  </QvTouchableOpacity>
);

/**
 * Items 48% wide with the space between them make two columns. A checked circle is 14 wide with a
 * border of 3 on both sides, which leaves 14 - 6 = 8, exactly the dot. The panel is 498 high but
 * gives way on low screens: with 500 available, 90% allows 450.
 */
const styles = StyleSheet.create({
  panel: { width: '92%', maxWidth: 345, height: 498, maxHeight: '90%', borderRadius: 8, backgroundColor: '#fff' },
  content: { padding: 15 },
  title: { marginTop: 5, marginBottom: 12, fontSize: 18, lineHeight: 26, textAlign: 'center', color: Colors.text_lv1 },
  label: texts.rowTitle,
  reasons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginVertical: 8 },
  reason: { width: '48%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  text: { ...texts.text, flex: 1, color: Colors.text_lv2 },
  circle: {
    width: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 7,
    borderColor: '#f7bab6',
  },
  checked: { borderWidth: 3, borderColor: 'rgba(235, 84, 73, 0.4)' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.themeRed },
  input: {
    height: 80,
    marginTop: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.separatorGray,
    fontSize: 16,
  },
  submit: { marginTop: 16 },
});
