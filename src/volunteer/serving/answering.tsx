/*
 * Leads a volunteer through the settings for answering questions and shows them afterwards. The
 * first time, the path runs from AnswerIntroduce over AnswerField and AnswerContact to
 * c2c_gk_answer_success; from AnswerSet, the same two forms are opened with edit and end by going
 * back. The steps share no state of their own: the route key of the first screen travels along as
 * from, and the answers go into the profile as partial changes. Whether new applications are
 * welcome is also held under a shared key, which AnswerContact sets and the switch in AnswerSet
 * relies on.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Switch, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { setShared } from '#/core/useShared';
import { useToggle } from '#/core/useToggle';
import { I18n } from '#/i18n/I18n';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { TextButton } from '#/widgets/buttons/TextButton';
import { TickList } from '#/widgets/form/TicksField';
import { required } from '#/widgets/form/useForm';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { FormStep } from '../FormStep';
import { HelpList } from '../fields';
import { contactNames, contactText, helpNames, helpText } from '../labels';
import type { Contact, VolunteerProfile } from '../models';
import { offerNotifications } from '../notifications';
import { useOwn } from '../useOwn';

/**
 * Handed from step to step as route params, so a step that drops one loses it for those after it.
 * The screens here don't act on setAnswer themselves; they carry it to c2c_gk_answer_success.
 */
interface Props {
  /** The screen with which the settings began. */
  from?: string;
  /** What is set already is changed. */
  edit?: boolean;
  /** Opened from the own centre. */
  setAnswer?: boolean;
}

/**
 * Put together once, when the module loads, so a later change of settings.committeeQQ wouldn't
 * show.
 */
const committee = `联系Brightreach高考报考公益计划组委会 QQ号：${settings.committeeQQ}`;

/**
 * The first string of an entry is its title, the rest are its lines. Both serve as React keys, so
 * titles must differ from each other, and so must the lines within one entry. The same line in two
 * entries, as with committee, does no harm.
 */
const explanations: [title: string, ...lines: string[]][] = [
  ['答疑方式：', '用户在平台上申请与你取得联系', '你同意后，双方可进行联系沟通'],
  ['何时进行答疑：', '在双方同意的时间内沟通交流'],
  ['如何获取点评：', '答疑结束后，用户在ta的答疑管理发表评价'],
  [
    '如何增加被预约机会：',
    '发布的空闲时间段越多，被预约的机会越大',
    '发布和分享的经验被浏览、收藏越多，被预约的机会越大',
    '答疑评价的分数越高，被预约的机会越大',
  ],
  ['突然没时间怎么办：', committee],
  ['遇到恶意的用户怎么办：', committee],
];

/** Tells how answering works, before a volunteer sets it for the first time. */
export function AnswerIntroduce({ setAnswer }: Pick<Props, 'setAnswer'>) {
  // This screen's own route key becomes from, which marks where the first-time path began.
  const { key: from } = useRoute();
  usePageView('gknavigator_gkc2c_start');
  return (
    <NavigationView>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.heading}>{I18n.t.c2c_gk_answer_introduce}</Text>
        {explanations.map(([title, ...lines]) => (
          <View key={title} style={styles.block}>
            <Text style={texts.sectionTitle}>{title}</Text>
            {lines.map(line => (
              <Text key={line} selectable style={texts.text}>
                {line}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
      <BottomButton
        title={I18n.t.c2c_gk_next}
        onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_answer_field', params: { from, setAnswer } })}
      />
    </NavigationView>
  );
}

/** What the volunteer answers questions about. */
export function AnswerField({ from, edit, setAnswer }: Props) {
  // On an edit the path begins here, so this screen's key replaces from; otherwise the key from
  // AnswerIntroduce is passed on. The changes hold the field alone and leave is_open as it is, so
  // a volunteer who stops after this step isn't opened for applications by it.
  const { key } = useRoute();
  const { t } = I18n;
  return (
    <FormStep
      page="gknavigator_gkc2c_domain"
      heading={t.c2c_gk_answer_field_title}
      note={t.c2c_gk_answer_field_content}
      button={t.c2c_gk_next}
      start={own => own.setting.field}
      checks={{ field_key: [required(t.c2c_gk_answer_field_empty)] }}
      changes={field => ({ volunteer_info: { setting: { field } } })}
      next={() =>
        NavigationService.navigate({
          routeName: 'c2c_gk_answer_contact',
          params: { from: edit ? key : from, edit, setAnswer },
        })
      }
    >
      {({ field }) => <HelpList names={helpNames.offered} help={field('field_key')} other={field('other_field')} />}
    </FormStep>
  );
}

/** How examinees may reach the volunteer; online in any case. */
export const AnswerContact = observer(({ from, edit, setAnswer }: Props) => {
  // The profile is read from observable state for the numbers beside the options, and may still be
  // absent, hence own?. A name with the number 123 becomes "name（123）", and without a number it
  // stays bare. The form starts with 'online' in front and taken out of the stored list, so it
  // can't occur twice: ['qq', 'online'] becomes ['online', 'qq'], and an empty list becomes
  // ['online']. The save sends is_open: true on an edit as well, so changing the contacts also
  // turns a closed switch on.
  const own = useAppState().c2cGaokaoState.profile;
  const { t } = I18n;
  const withNumber = (name: string, number?: string) => (number ? `${name}（${number}）` : name);
  return (
    <FormStep
      page="gknavigator_gkc2c_contact"
      heading={t.c2c_gk_answer_contact_title}
      note={t.c2c_gk_answer_contact_content}
      button={edit ? t.c2c_gk_complete : t.c2c_gk_next}
      start={({ setting }): { contact: Contact[] } => ({
        contact: ['online', ...setting.contact.filter(key => key !== 'online')],
      })}
      checks={{}}
      changes={({ contact }) => ({ volunteer_info: { setting: { contact, is_open: true } } })}
      next={() => {
        // The save has opened the volunteer for new applications.
        setShared(`answering/${own?.id}`, true);
        // On an edit, from is the key of AnswerField, not of this screen, because that is where
        // the edit began. The first-time path goes forward instead and leaves the use of from to
        // the success screen.
        if (edit) NavigationService.goBack(from);
        else NavigationService.navigate({ routeName: 'c2c_gk_answer_success', params: { from, setAnswer } });
      }}
    >
      {({ field }) => (
        <TickList
          options={[
            { key: 'online', title: contactNames.online, isFixed: true },
            { key: 'phone', title: withNumber(contactNames.phone, own?.phone) },
            { key: 'qq', title: withNumber(contactNames.qq, own?.qq) },
          ]}
          {...field('contact')}
        />
      )}
    </FormStep>
  );
});

/** What the volunteer has set, with the switch for new applications. */
export function AnswerSet() {
  // The effect has an empty dependency list, so the offer is made once per mount and not on later
  // renders. It does nothing for a user who has put it off before. void drops the promise, as
  // React takes an effect's return value for a cleanup function.
  const own = useOwn();
  usePageView('gknavigator_gkc2c_settings');
  useEffect(() => void offerNotifications('volunteer'), []);
  return (
    <NavigationView>
      <Loaded from={own}>{profile => <Settings own={profile} />}</Loaded>
    </NavigationView>
  );
}

/**
 * Meant to stand inside another Text, where it takes over the size and flows with the words; the
 * space after the star is part of it.
 */
const Mark = () => <Text style={{ color: Colors.themeRed }}>* </Text>;

/**
 * is_open is undefined for a volunteer who has never set it, and the default turns that into a
 * switch that is off.
 */
const Settings = ({ own }: { own: VolunteerProfile }) => {
  const { c2cGaokaoState } = useAppState();
  const { contact, field, is_open = false } = own.setting;
  const { t } = I18n;
  // The name 'answering' and the id correspond to the key `answering/<id>` that AnswerContact sets
  // after its save, so change them in both places or the switch can miss that update. The
  // callback's is_open is the new value and hides the outer one, which is the value from the
  // profile.
  const { on, toggle } = useToggle('answering', own.id, is_open, async is_open => {
    // Sends this one setting, so the field and the contacts stay as the service has them.
    await c2cGaokaoState.send({ volunteer_info: { setting: { is_open } } });
    // Comes after the awaited send, so that the reload can already find the new value; if the send
    // fails, it isn't reached.
    c2cGaokaoState.own.refresh();
  });
  // The switch is controlled: it shows on, and a tap calls toggle without using the value that the
  // switch reports. In the contact line, the phone's name is put after the spread so that it
  // replaces the one from contactNames, for this screen alone.
  return (
    <ScrollView style={sharedStyles.ground}>
      <View style={styles.head}>
        <Text style={styles.title}>{t.c2c_gk_QA_setting}</Text>
        <Text style={texts.text}>
          <Mark />
          预约开关
        </Text>
        <Switch
          accessibilityLabel="预约开关"
          value={on}
          onValueChange={() => void toggle()}
          trackColor={{ true: Colors.themeRed, false: Colors.text_low }}
          thumbColor="#fff"
        />
      </View>
      <View style={sharedStyles.card}>
        <View style={styles.line}>
          <Text style={[texts.sectionTitle, styles.grow]}>{t.c2c_gk_answer_field}</Text>
          <TextButton
            role="link"
            title="编辑"
            color={Colors.themeRed}
            onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_answer_field', params: { edit: true } })}
          />
        </View>
        <Text style={texts.text}>{helpText(field, helpNames.set)}</Text>
        <Text style={styles.second}>{t.c2c_gk_contact_info}</Text>
        <Text style={texts.text}>{contactText(contact, { ...contactNames, phone: '手机' })}</Text>
      </View>
      <Text style={styles.note}>
        <Mark />
        预约开关：打开时可以正常接收到学生的答疑申请，关闭后会停止接收申请，但依然可以对已申请的用户进行答疑
      </Text>
    </ScrollView>
  );
};

/**
 * Shared styles are spread first and then adjusted, so the order within an entry matters: second
 * keeps its own margins whatever sectionTitle brings.
 */
const styles = StyleSheet.create({
  page: { padding: pageEdge, paddingBottom: 40 },
  heading: { ...texts.figure, fontWeight: 'bold' },
  block: { gap: 6, marginTop: 24 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: pageEdge },
  title: { ...texts.pageTitle, flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  second: { ...texts.sectionTitle, marginTop: 16, marginBottom: 12 },
  note: { ...texts.note, marginHorizontal: pageEdge },
});
