/*
 * Presents the campaign to possible volunteers and takes those who want to join to the right next
 * page. Every join button runs the same `join`, which passes through `withAccount` before
 * `findEntrance` loads the profile and picks a destination. Someone who had to register first
 * comes back with `isJoining` set, and the page then goes on without another press. While the
 * destination is being found, an overlay covers the page.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { texts } from '#/widgets/frame/sharedStyles';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import {
  Block,
  CampaignButton,
  CampaignPage,
  Divider,
  Figures,
  Footer,
  Letter,
  lastYear,
  Reports,
  Statement,
  Supporters,
  VolunteersTab,
} from './campaignParts';

/** Where someone goes on who wants to be a volunteer, once it is known who that is. */
async function findEntrance({ c2cGaokaoState }: AppState): Promise<Destination> {
  // A failed load counts as having no profile, so the user is sent to fill in the basics instead
  // of being stopped by an error.
  const profile = await c2cGaokaoState.load().catch(() => undefined);
  // Comes before the look at 2018, so somebody who helped in both years is treated as a volunteer
  // of this campaign. `openActivity` is read only after the load has ended, when the state has had
  // the chance to learn of the campaign.
  if (profile?.is2019Volunteer) {
    return { routeName: c2cGaokaoState.openActivity ? 'c2c_gk_volunteer_activity_page' : 'c2c_gaokao' };
  }
  // Without a profile the whole chain gives undefined, which counts as not having helped.
  const hasHelped = profile?.participation_label.includes('2018:gaokaobaokao:volunteer');
  // Both conditions must hold for the page of thanks: the 2018 label with `is_completed` false
  // still leads to the basics, and so does a complete profile without the label.
  return {
    routeName: hasHelped && profile?.is_completed ? 'c2c_gk_volunteer_thank_join' : 'c2c_gk_volunteer_basic_info',
  };
}

interface Props {
  /** The user has asked to join, and comes back from having registered. */
  isJoining?: boolean;
}

/** Looks for volunteers among students. */
export function VolunteerApplicationActivityPage({ isJoining }: Props) {
  const appState = useAppState();
  // Navigation waits for `findEntrance`, and `goOn.busy` shows the overlay meanwhile.
  const goOn = useAction(async () => NavigationService.navigate(await findEntrance(appState)));
  // Leads back to this same page, with the wish to join kept in the params, since the component
  // that was pressed may be gone after registering.
  const resume: Destination = {
    routeName: 'c2c_gk_volunteer_application_activity_page',
    params: { isJoining: true },
  };
  // `goOn.run` is handed over twice: as the action itself and as what follows a successful login.
  // `resume` covers the longer way round, where the page is opened anew.
  const join = () => withAccount(appState, goOn.run, { onSuccessful: goOn.run, resume });

  // As an effect event this sees the current `isJoining` and `goOn` without being a dependency, so
  // the effect below can keep an empty list.
  const resumed = useEffectEvent(() => isJoining && goOn.run());
  // Runs on mounting and not on later renders, so coming back from the next page to this one,
  // still mounted, doesn't send the user on again. `void` drops the result, because React would
  // take a returned value for a cleanup function.
  useEffect(() => void resumed(), []);
  return (
    <>
      <CampaignPage
        side="volunteer"
        views={{ open: 'gkactivity_volunteer_intro', closed: 'gknavigator_intro' }}
        open={<DuringCampaign join={join} />}
        closed={<InBetween join={join} />}
      />
      <LoadingOverlay visible={goOn.busy} />
    </>
  );
}

/**
 * `join` is passed down from the page, so that the account check and the overlay stay in one place
 * for all the buttons.
 */
interface Joins {
  join: () => void;
}

const Join = ({ join }: Joins) => <CampaignButton text="volunteer_application" onPress={join} />;

/**
 * The titles stand above the picture here, not on it. The band takes its size from the picture at
 * full width and centres the line and the button within it.
 */
const Header = ({ titles, line, join }: { titles: MessageKey[]; line: MessageKey } & Joins) => (
  <>
    <View style={styles.titles}>
      {titles.map(key => (
        <Text key={key} accessibilityRole="header" style={styles.title}>
          {I18n.t[key]}
        </Text>
      ))}
    </View>
    <OnPicture name="c2c_volunteer_application_bg" style={styles.band}>
      <Text style={styles.line}>{I18n.t[line]}</Text>
      <Join join={join} />
    </OnPicture>
  </>
);

/** A picture over some points. */
const Points = ({ image, title, of }: { image: PictureName; title?: MessageKey; of: MessageKey[] }) => (
  <View style={styles.points}>
    <Image source={picture(image)} />
    {title && <Text style={styles.question}>{I18n.t[title]}</Text>}
    <View style={styles.list}>
      {of.map(key => (
        <View key={key} style={styles.point}>
          <View style={styles.bullet} />
          <Text style={styles.small}>{I18n.t[key].trim()}</Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Shared by both versions of the page. The last list has no title of its own, as the block's title
 * already says what it is about.
 */
const Reasons = () => (
  <>
    <Block title="why_volunteer">
      <Points
        image="c2c_volunteers_do"
        title="who_can_volunteer"
        of={['can_volunteer_1', 'can_volunteer_2', 'can_volunteer_3', 'can_volunteer_4']}
      />
      <Points
        image="c2c_volunteer_support"
        title="What_can_volunteer_do"
        of={['do_volunteer_1', 'do_volunteer_2', 'do_volunteer_3', 'do_volunteer_4', 'do_volunteer_5']}
      />
      <Points
        image="c2c_volunteers_do"
        title="what_support_will_we_provide"
        of={['support_we_provide_1', 'support_we_provide_2', 'support_we_provide_3', 'support_we_provide_4']}
      />
    </Block>
    <Divider />
    <Block title="What_are_the_benefits_of_volunteering">
      <Points
        image="c2c_volunteer_support"
        of={[
          'benefits_of_volunteering_1',
          'benefits_of_volunteering_2',
          'benefits_of_volunteering_3',
          'benefits_of_volunteering_4',
          'benefits_of_volunteering_5',
          'benefits_of_volunteering_6',
          'benefits_of_volunteering_7',
          'benefits_of_volunteering_8',
          'benefits_of_volunteering_9',
          'benefits_of_volunteering_10',
        ]}
      />
    </Block>
  </>
);

/**
 * The order here is the order on the screen. Each key also serves as React key, so a phase can't
 * appear twice.
 */
const phases: MessageKey[] = [
  'volunteer_recruitment',
  'volunteer_training',
  'volunteer_preparation_timeline',
  'volunteers_perform_voluntary_services',
  'Voluntary_achievement_statistics',
  'volunteer_certificate_issuance',
];

/**
 * Every phase but the last draws the line down to the next. With a text of one line a row is 30
 * high, so its ring of 14 reaches from 8 to 22, where the line starts. The next ring starts at 30
 * + 22 + 8 = 60, and the line of 41 ends at 63, just behind that ring's border of 3. A change to
 * the row height, the gap or the ring has to change `connector` too.
 */
const Timeline = () => (
  <View style={styles.timeline}>
    {phases.map((phase, index) => (
      <View key={phase} style={styles.phase}>
        <View style={styles.ring} />
        {index < phases.length - 1 && <View style={styles.connector} />}
        <Text style={styles.date}>{I18n.t[phase]}</Text>
      </View>
    ))}
  </View>
);

/**
 * Adds two figures to the shared `lastYear` by spreading it into a new list, which leaves the page
 * for examinees as it is. `Figures` uses the first key of each line as React key, so the two may
 * share `poor_counties` at the end. The join button comes three times: in the header, under the
 * figures and after the reasons.
 */
const DuringCampaign = ({ join }: Joins) => (
  <>
    <Header
      titles={['brightreach', 'examination_public_welfare_plan']}
      line="entrance_examination_candidates"
      join={join}
    />
    <Block>
      <Text style={texts.text}>{I18n.t.volunteer_introduce_text1}</Text>
      <Text style={texts.text}>{I18n.t.volunteer_introduce_text2}</Text>
      <Text style={texts.text}>{I18n.t.volunteer_introduce_text3}</Text>
    </Block>
    <Divider />
    <Block title="last_year_we">
      <Figures
        lines={[
          ...lastYear,
          ['the_activity_covers_whole_country', '428', 'poor_counties'],
          ['the_total_number_of_poverty_stricken_counties', '82%', 'poor_counties'],
        ]}
      />
      <Statement>{I18n.t.contribution}</Statement>
      <Join join={join} />
    </Block>
    <Block title="past_volunteers_said">
      <VolunteersTab />
    </Block>
    <Supporters />
    <Reasons />
    <Join join={join} />
    <View style={styles.space} />
    <Divider />
    <Block title="active_timeline">
      <Timeline />
    </Block>
    <Divider />
    <Reports />
    <Footer />
  </>
);

/**
 * Has a single join button, the one in the header, and leaves out figures, quotes, timeline and
 * footer.
 */
const InBetween = ({ join }: Joins) => (
  <>
    <Header titles={['share_best_experiences', 'help_answer']} line="become_pilot" join={join} />
    <Letter title="to_pilot" paragraphs={['to_pilot_text1', 'to_pilot_text2', 'to_pilot_text3']} />
    <Reasons />
    <View style={styles.space} />
  </>
);

const styles = StyleSheet.create({
  titles: { paddingVertical: 20, paddingHorizontal: 20 },
  title: { fontSize: 26, lineHeight: 37, fontWeight: 'bold', color: Colors.text_lv1 },
  band: { ...fullWidth('c2c_volunteer_application_bg'), justifyContent: 'center', gap: 20 },
  line: { ...texts.rowTitle, textAlign: 'center', color: Colors.text_lv2 },
  points: { alignItems: 'center', gap: 12, paddingBottom: 24 },
  question: { ...texts.pageTitle, fontWeight: '500' },
  list: { gap: 8 },
  point: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bullet: { width: 6, height: 6, borderRadius: 3, borderWidth: 1, borderColor: Colors.themeRed },
  small: { ...texts.text, fontSize: 13 },
  timeline: { gap: 22 },
  phase: { flexDirection: 'row', alignItems: 'center', gap: 31 },
  ring: { width: 14, height: 14, borderRadius: 7, borderWidth: 3, borderColor: Colors.themeRed },
  connector: { position: 'absolute', top: 22, left: 6, width: 2, height: 41, backgroundColor: '#e9e9e9' },
  date: { ...texts.text, flex: 1, lineHeight: 30, paddingHorizontal: 8, backgroundColor: '#fafafa' },
  space: { height: 40 },
});
