import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { formatTime } from '#/core/times';
import { useAction } from '#/core/useAction';
import type { Offer } from '#/data/content/cases/Offer';
import type { OfferForm } from '#/data/content/cases/offers';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { Row } from '#/widgets/lists/Row';
import { choiceText, choose, toChoice } from './choices';
import { useDatePicker } from './useDatePicker';
import { useReturn } from './useReturn';

interface Props {
  /** One to change. */
  offer?: Offer;
  /** What a new offer is for. */
  program?: Program;
  /** Saves the offer and closes the form. When it rejects, the user is told why, and the form stays. */
  onSubmit: (form: OfferForm) => unknown;
}

/** What an offer is for: fixed once it is known. The rest is what has become of it. */
const subject = ['institute', 'program', 'degree', 'term'] as const;

const startOf = (offer?: Offer, program?: Program): OfferForm => ({
  institute: program ? program.instituteNameDisplay : offer?.instituteName,
  program: program ? program.name : offer?.programName,
  degree: toChoice('degree', (program ?? offer)?.degree),
  term: toChoice('term', (program ?? offer)?.term),
  decision_date: offer?.decisionDate || formatTime(Date.now(), 'YYYY-MM-DD'),
  decision: toChoice('decision', offer?.decision),
  note: offer?.note ?? '',
});

/** The form for an offer of admission: a new one, also for a given programme, or one of the user's own. */
export function OfferEditing({ program, onSubmit, ...given }: Props) {
  const offer = program ? undefined : given.offer;
  const [start] = useState(() => startOf(offer, program));
  const [form, setForm] = useState(start);
  const set = (change: OfferForm) => setForm(before => ({ ...before, ...change }));
  const returnHere = useReturn();
  const { t } = I18n;
  const day = useDatePicker({
    title: t.offer_date,
    date: form.decision_date,
    onChoose: decision_date => set({ decision_date }),
  });

  const application_uuid = offer?.applicationKey;
  const isComplete = Boolean(
    form.decision && (offer ? application_uuid || offer.offerID : subject.every(field => form[field])),
  );
  const submit = useAction(() => {
    const { institute, program, degree, term, ...outcome } = form;
    return onSubmit({
      ...outcome,
      ...(application_uuid ? { application_uuid } : { institute, program, degree, term }),
      offer_id: offer?.offerID,
      // Only a note that there was can be taken away.
      note: form.note || (start.note ? '' : undefined),
    });
  });

  const rows: { field: keyof OfferForm; title: string; value?: string; change: () => void }[] = [
    {
      field: 'institute',
      title: t.offer_institute,
      value: form.institute,
      change: () =>
        NavigationService.navigate({
          routeName: 'institute_search',
          params: {
            onSelectedInstitute: ({ name }) => {
              returnHere();
              set({ institute: name });
            },
          },
        }),
    },
    {
      field: 'program',
      title: t.offer_program,
      value: form.program,
      change: () =>
        NavigationService.navigate({
          routeName: 'program_search',
          params: {
            onSelect: ({ name }) => {
              returnHere();
              set({ program: name });
            },
          },
        }),
    },
    {
      field: 'degree',
      title: t.offer_degree,
      value: choiceText('degree', form.degree),
      change: () => choose('degree', degree => set({ degree })),
    },
    {
      field: 'term',
      title: t.offer_term,
      value: choiceText('term', form.term),
      change: () => choose('term', term => set({ term })),
    },
    { field: 'decision_date', title: t.offer_date, value: form.decision_date, change: day.open },
    {
      field: 'decision',
      title: t.offer_admission_result,
      value: choiceText('decision', form.decision) || t.offer_update_status,
      change: () => choose('decision', decision => set({ decision })),
    },
  ];
  const isFixed = (field: keyof OfferForm) =>
    subject.some(one => one === field) && Boolean(application_uuid || start[field]);

  return (
    <NavigationView
      title={t.offer_info}
      right={<RightItem titleContent={{ title: t.offer_submit }} handler={submit.run} enable={!!isComplete} />}
    >
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        {rows.map(({ field, title, value, change }) => (
          <FormRow key={field} title={title} value={value} onPress={isFixed(field) ? undefined : change} />
        ))}
        <Text style={styles.label}>{t.offer_note}</Text>
        <QvTextInput
          accessibilityLabel={t.offer_note}
          multiline
          value={form.note}
          onChangeText={note => set({ note })}
          placeholder={t.offer_note_placeholder}
          style={styles.note}
        />
      </KeyboardAwareScrollView>
      {day.sheet}
      <LoadingOverlay visible={submit.busy} />
    </NavigationView>
  );
}

const FormRow = ({ title, value, onPress }: { title: string; value?: string; onPress?: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" disabled={!onPress} onPress={onPress}>
    <Row title={title}>
      <Text style={[styles.value, !onPress && styles.fixed]} numberOfLines={1}>
        {value}
      </Text>
      {onPress && <Icon name="angle-right" size={20} color={Colors.text_lv3} style={styles.chevron} />}
    </Row>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  value: { flexShrink: 1, fontSize: 15, color: Colors.text_lv1 },
  fixed: { color: Colors.text_lv3 },
  chevron: { marginLeft: 10 },
  label: { marginTop: 16, marginHorizontal: 15, fontSize: 16, color: Colors.text_lv1 },
  note: {
    minHeight: 110,
    marginTop: 8,
    marginHorizontal: 15,
    textAlignVertical: 'top',
    fontSize: 15,
    lineHeight: 22,
  },
});
