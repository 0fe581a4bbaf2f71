/*
 * Builds the two landing pages of the campaign, one for each side, from shared pieces inside a
 * common frame. The side picks the reading links, the tools and the share content, so another side
 * would need its own entry in the record of links. The student page draws at once, and its section
 * on school groups follows the app state by itself. The volunteer page waits for the loaded
 * profile and fills its header, score and rank link from it. Links built here navigate through one
 * small helper, some of them after an analytics event.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { Colors, translucent } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { FormButton } from '#/widgets/buttons/FormButton';
import { BackItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { RetryLine } from '#/widgets/lists/emptyViews';
import { Section } from '#/widgets/lists/Section';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { Person } from '../centre/Centre';
import { Admission } from '../centre/StudentCentre';
import type { Side } from '../Side';
import { campaignShare } from '../shares';
import { useOwn } from '../useOwn';
import { leaveSignUp } from '../wayOut';
import { pointsText } from './points';
import { getGroups } from './queries';
import { ActivityTool } from './tools';

/**
 * Returns whatever navigate returns, so it can stand directly in a handler or in the callback
 * given to withAccount.
 */
const open = (to: Destination) => NavigationService.navigate(to);

/**
 * Sends no analytics event of its own, unlike the picture links further down; a caller that needs
 * one has to add it.
 */
const Banner = ({ image, to }: { image: PictureName; to: Destination }) => (
  <QvTouchableOpacity accessibilityRole="link" onPress={() => open(to)}>
    <Image source={picture(image)} style={styles.banner} />
  </QvTouchableOpacity>
);

/**
 * Shared by the examinees' reading links and the volunteers' question section, so both lead to the
 * same tag. The key is the Chinese word itself and does not go through I18n.
 */
const gaokaoTag: Destination = { routeName: 'tag', params: { tagKey: '高考' } };
/**
 * Has to stand above the record of links: that record calls it while the module loads, when a
 * const declared further down could not be read yet.
 */
const thread = (threadID: string): Destination => ({ routeName: 'question', params: { threadID } });

/** Where both sides read on, in the community. */
const information: Record<Side, [image: PictureName, words: string, label: string, to: Destination][]> = {
  recipient: [
    ['c2c_gaokao_policy', '高考政策', 'question_YRWJB74gtx', thread('YRWJB74gtx')],
    ['c2c_gaokao_qa', '高考问答', 'tag_高考', gaokaoTag],
  ],
  volunteer: [
    ['c2c_gaokao_policy', '高考政策', 'question_YRWJB74gtx', thread('YRWJB74gtx')],
    ['c2c_gaokao_work', '志愿者工作指南', 'question_YJsf3FMxM3', thread('YJsf3FMxM3')],
  ],
};

/**
 * The picture name doubles as the React key, which works because no picture occurs twice within
 * one side. The words are not drawn; they serve as the label for screen readers, since the link
 * itself is only an image.
 */
const ActivityInfo = ({ side }: { side: Side }) => (
  <Section title={I18n.t.c2c_gk_info}>
    <View style={styles.row}>
      {information[side].map(([image, words, label, to]) => (
        <QvTouchableOpacity
          key={image}
          accessibilityRole="link"
          accessibilityLabel={words}
          onPress={() => {
            // The label names the kind of target and its key, such as 'question_YRWJB74gtx'. It is
            // written out beside the destination in the record, so a changed thread ID has to be
            // changed in both places.
            Analytics.sendGAIEvent('operation', 'redirect', label);
            open(to);
          }}
          style={styles.half}
        >
          <Image source={picture(image)} style={styles.information} />
        </QvTouchableOpacity>
      ))}
    </View>
  </Section>
);

/**
 * The coloured bar is positioned absolutely and comes before the title, so the text is painted
 * over it. Its wrapper is only as wide as the title, which keeps the bar at the title's left edge.
 */
const ActivityLinkItem = ({ title, content, onPress }: { title: string; content: string; onPress: () => void }) => (
  <QvTouchableWithoutFeedback accessibilityRole="link" onPress={onPress}>
    <View style={styles.link}>
      <View style={styles.words}>
        <View style={styles.underlined}>
          <View style={styles.bar} />
          <Text style={texts.sectionTitle}>{title}</Text>
        </View>
        <Text style={styles.grey}>{content}</Text>
      </View>
      <Image source={picture('c2c_img_1')} />
      <Icon name="angle-right" size={18} color={Colors.text_lv3} />
    </View>
  </QvTouchableWithoutFeedback>
);

/**
 * Holds translation keys, not texts, so the words are looked up in I18n on rendering and not once
 * when the module loads. `as const` keeps the literal types, without which the keys could not
 * index I18n.t or name a picture. The outer keys are also the `kind` that the library page
 * receives.
 */
const libraries = {
  volunteer: {
    icon: 'toolbox_c2c_gaokao',
    title: 'c2c_gk_gaokao_find_volunteer',
    text: 'c2c_gk_gaokao_volunteer_content',
    label: 'gknavigator',
  },
  experience: {
    icon: 'toolbox_scoreline',
    title: 'c2c_gk_gaokao_volunteer_case',
    text: 'c2c_gk_gaokao_volunteer_case_content',
    label: 'gkexperience',
  },
} as const;

/**
 * The order on screen comes from the array of kinds, not from the order of the record. Its `as
 * const` makes `kind` a union of the two keys, which both the lookup and the route's params rely
 * on.
 */
const Libraries = () => (
  <OnPicture name="c2c_gaokao_background" style={styles.libraries}>
    <Text style={texts.pageTitle}>{I18n.t.c2c_gk_gaokao_volunteer}</Text>
    <View style={styles.row}>
      {(['volunteer', 'experience'] as const).map(kind => {
        const { icon, title, text, label } = libraries[kind];
        return (
          <QvTouchableOpacity
            key={kind}
            accessibilityRole="link"
            onPress={() => {
              // The label differs from the kind: 'volunteer' is counted as 'gknavigator' and
              // 'experience' as 'gkexperience'. Renaming a kind therefore leaves the statistics
              // alone.
              Analytics.sendGAIEvent('operation', 'enter', label);
              open({ routeName: 'c2c_gk_library', params: { kind, setBack: true } });
            }}
            style={[styles.half, styles.library]}
          >
            <Image source={picture(icon)} style={styles.icon} />
            <View style={styles.words}>
              <Text numberOfLines={1} style={styles.strong}>
                {I18n.t[title]}
              </Text>
              <Text style={texts.note}>{I18n.t[text]}</Text>
            </View>
          </QvTouchableOpacity>
        );
      })}
    </View>
  </OnPicture>
);

/** Where pupils of the user's high school get advice, for those who have told which one it is. */
const Groups = observer(() => {
  // Kept whole, not just destructured, because withAccount takes the app state as its first
  // argument.
  const appState = useAppState();
  // Read inside the observer, so a change of the profile redraws this section alone; the student
  // page around it is no observer and passes nothing down.
  const { own, profile } = appState.c2cGaokaoState;
  // Has three outcomes: undefined without a profile, false for a profile still to be completed,
  // true once it is complete. The case for the invitation below tests `profile` as well, to tell
  // the first two apart.
  const isKnown = profile?.is_completed;
  // Hooks must run on each render, so an unknown school is expressed by null in place of the
  // variables and not by skipping the call. A truthy `isKnown` also assures the compiler that
  // `profile` exists.
  const groups = useLoad(getGroups, isKnown ? { slug: profile.high_school_slug } : null);
  const { t } = I18n;
  // The profile comes first because the groups depend on its school: if both loads have failed,
  // the retry line refreshes the profile. If only the groups failed, it refreshes just them.
  const failed = [own, groups].find(({ result }) => result.status === 'error');

  // Hands the navigation to withAccount as a callback, so that function decides when the form
  // opens. The event is sent before that, and so counts the tap, not a completed form.
  function complete() {
    Analytics.sendGAIEvent('content', 'add', 'examinee_basic_aim_to_assist');
    withAccount(appState, () => open({ routeName: 'c2c_gk_student_back' }));
  }
  // Must stay below the hooks above, whose number may not change between renders. Returning
  // nothing here keeps the section from showing an empty group line first and then turning into
  // the invitation.
  if (own.result.status === 'loading') return null;
  if (profile && !isKnown) {
    return (
      <Section style={styles.tight}>
        <ActivityLinkItem title={t.c2c_gk_gaokao_info} content={t.c2c_gk_gaokao_info_content} onPress={complete} />
      </Section>
    );
  }
  // Reached with a completed profile, but also with no profile at all, for instance after a failed
  // load. The groups are then undefined and the red text stays blank, with the retry line beneath
  // it if a load failed. Groups ['12', '34'] read '12 34', and the text is selectable so that it
  // can be copied.
  return (
    <Section title={t.c2c_gk_gaokao_baokao}>
      <Text style={texts.text}>
        {t.c2c_gk_gaokao_baokao_qq}
        <Text selectable style={styles.red}>
          {groups.value?.join(' ')}
        </Text>
      </Text>
      {failed && <RetryLine onPress={failed.refresh} />}
    </Section>
  );
});

/**
 * Without `onBack` the back item gets an undefined handler, as on the student page; the volunteer
 * page passes one that calls leaveSignUp.
 */
const Home = ({ side, onBack, children }: { side: Side; onBack?: () => void; children: ReactNode }) => (
  <NavigationView
    title={I18n.t.c2c_gk_activity_title}
    left={<BackItem handler={onBack} />}
    right={<ShareItem content={campaignShare(side)} />}
  >
    {children}
  </NavigationView>
);

/** What an examinee finds during the campaign. */
export function StudentActivityPage() {
  // A plain name is enough here, since the page draws its content without waiting for a load.
  usePageView('gkactivity_examinee_home');
  useOwn();
  return (
    <Home side="recipient">
      <ScrollView contentInsetAdjustmentBehavior="automatic" style={sharedStyles.ground}>
        <Banner image="c2c_gk_banner_student" to={{ routeName: 'c2c_gk_examinee_activity_page' }} />
        <ActivityTool side="recipient" />
        <Libraries />
        <ActivityInfo side="recipient" />
        <Groups />
        <Admission />
      </ScrollView>
    </Home>
  );
}

/** What a volunteer finds during the campaign. */
export const VolunteerActivityPage = observer(() => {
  // May be undefined, which is why the name and picture passed on to the ranking have fallbacks.
  const account = useAppState().accountInfo?.account;
  const own = useOwn();
  // The function yields a falsy value until the profile is there, so the name of the view is only
  // given once there is something to see.
  usePageView(() => own.value && 'gkactivity_volunteer_home');
  const { t } = I18n;
  return (
    <Home side="volunteer" onBack={() => leaveSignUp()}>
      <Loaded from={own}>
        {profile => {
          // `highSchool` takes the listed school first and the one under `other_high_school`
          // second; the line about it is left out when the result is ''.
          const { major, total_score, ranking, name } = profile;
          // The page is Chinese in both languages.
          const highSchool = profile.schoolName('high_school', true) || profile.other_high_school;
          // The ranking page does not load the user's own standing, so it travels in the params.
          // The name falls back from the profile to the account and then to ''. A ranking of 0 is
          // passed on unchanged, as the page has its own wording for it.
          const rank: Destination = {
            routeName: 'c2c_gk_volunteer_accumulate_points_rank',
            params: {
              userScore: total_score,
              userRank: ranking,
              name: name || (account?.userName ?? ''),
              userImage: account?.avatarUrl ?? '',
            },
          };
          // Below, a ranking of 12 reads '第12名', while 0 is falsy and reads '暂无排名'. The link to
          // the ranking works in both cases.
          return (
            <ScrollView contentInsetAdjustmentBehavior="automatic" style={sharedStyles.ground}>
              <Section>
                <Person own={profile} facts={[profile.schoolName('institute', true), major]}>
                  {highSchool !== '' && <Text style={texts.note}>{t.c2c_gk_graduate_from + highSchool}</Text>}
                </Person>
                <FormButton
                  title={t.c2c_gk_open_volunteer}
                  onPress={() => open({ routeName: 'c2c_gaokao', params: { setBack: true } })}
                  style={styles.button}
                />
              </Section>
              <Section style={styles.points}>
                <Image source={picture('c2c_gaokao_score')} />
                <Text style={styles.total}>志愿者积分{pointsText(total_score)}</Text>
                <QvTouchableOpacity accessibilityRole="link" onPress={() => open(rank)} style={styles.rank}>
                  <Text style={styles.red}>{ranking ? `第${ranking}名` : '暂无排名'}</Text>
                  <Icon name="angle-right" size={18} color={Colors.themeRed} />
                </QvTouchableOpacity>
              </Section>
              <ActivityTool side="volunteer" />
              <ActivityInfo side="volunteer" />
              <Section title={t.c2c_gk_gaokao_qa_title}>
                <ActivityLinkItem
                  title={t.c2c_gk_gaokao_qa}
                  content={t.c2c_gk_gaokao_qa_content}
                  onPress={() => {
                    // Repeats the label of the examinees' link to the same tag, so taps from both
                    // pages are counted together.
                    Analytics.sendGAIEvent('operation', 'redirect', 'tag_高考');
                    open(gaokaoTag);
                  }}
                />
              </Section>
              <Section title={t.c2c_gk_gaokao_activity}>
                <Banner image="c2c_gk_banner" to={{ routeName: 'c2c_gk_volunteer_application_activity_page' }} />
              </Section>
            </ScrollView>
          );
        }}
      </Loaded>
    </Home>
  );
});

/**
 * For the pictures, 'auto' leaves the height to aspectRatio: a banner 375 wide becomes 112 high.
 * The information pictures share a row equally: in 320 points, less the gap of 8, each gets 156
 * and is 78 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  half: { flex: 1 },
  banner: { width: '100%', height: 'auto', aspectRatio: 375 / 112 },
  information: { width: '100%', height: 'auto', aspectRatio: 2, borderRadius: 4 },
  tight: { paddingVertical: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 86 },
  words: { flex: 1, gap: 4 },
  underlined: { alignSelf: 'flex-start' },
  bar: {
    position: 'absolute',
    left: 0,
    bottom: 2,
    width: 40,
    height: 6,
    borderRadius: 3,
    backgroundColor: translucent(Colors.themeBlue, 0.3),
  },
  grey: { ...texts.text, color: Colors.text_lv2 },
  red: { ...texts.text, color: Colors.themeRed },
  libraries: { minHeight: 128, marginBottom: 8, paddingVertical: 12, paddingHorizontal: 20, gap: 12 },
  library: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 6,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  icon: { width: 32, height: 32 },
  strong: { ...texts.note, fontWeight: 'bold', color: Colors.text_lv1 },
  button: { marginTop: 16 },
  points: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  total: { ...texts.text, flex: 1 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
