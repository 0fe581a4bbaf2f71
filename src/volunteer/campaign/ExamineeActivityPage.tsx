/*
 * Builds the campaign page for examinees in two versions and leaves the choice between them to
 * `CampaignPage`. Both versions start with the same header and letter and draw on the same
 * `services` list, but each takes a different picture from it. Texts travel as message keys and
 * are looked up in `I18n.t` on rendering. The only way on from here is the button that opens the
 * library of volunteers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { useOwn } from '../useOwn';
import {
  Block,
  CampaignButton,
  CampaignPage,
  Divider,
  ExamineeTab,
  Figures,
  Footer,
  Letter,
  lastYear,
  Reports,
  Statement,
  Supporters,
} from './campaignParts';

/** What examinees get, each with its picture during a campaign and in between. */
const services = [
  ['seniors_teach_you_about_college', 'c2c_university_understanding', 'c2c_examinee_background_information'],
  ['the_depth_of_the_professional', 'c2c_analyze_professional', 'c2c_professional'],
  ['seniors_answer_questions_online', 'c2c_senior_answering_questions', 'c2c_examinee_background_information'],
  ['qanda_community_online_qa', 'c2c_community_answering_questions', 'c2c_professional'],
] as const;

/**
 * Stands in the header of both versions, and once more under the figures while a campaign is on,
 * so there are two buttons with the same text then.
 */
const Apply = () => (
  <CampaignButton
    text="to_apply_for_consulting"
    onPress={() => NavigationService.navigate({ routeName: 'c2c_gk_library', params: { kind: 'volunteer' } })}
  />
);

/**
 * Each title is its own line and doubles as its React key, so a title can't be given twice.
 */
const Header = ({ titles }: { titles: MessageKey[] }) => (
  <OnPicture name="c2c_examinee_topbg" style={styles.header}>
    {titles.map(key => (
      <Text key={key} accessibilityRole="header" style={styles.title}>
        {I18n.t[key]}
      </Text>
    ))}
    <View style={styles.line}>
      <View style={styles.square} />
      <Text style={styles.addressed}>{I18n.t.entrance_examination_candidates}</Text>
    </View>
    <Apply />
  </OnPicture>
);

const Greeting = () => (
  <Letter
    title="to_the_students"
    paragraphs={[
      'to_the_students_content_text1',
      'to_the_students_content_text2',
      'to_the_students_content_text3',
      'to_the_students_content_text4',
      'to_the_students_content_text5',
    ]}
  />
);

/**
 * Here a service is drawn on its second entry, a background picture, with the text kept to the
 * left 49%. The text's key is built from the service's own, such as
 * `qanda_community_online_qa_content`, so a new service needs both messages.
 */
const DuringCampaign = () => (
  <>
    <Header titles={['brightreach', 'examination_public_welfare_plan']} />
    <Greeting />
    <Block
      isGrey
      image="c2c_examinee_background_information"
      title="background_information"
      paragraphs={[
        'background_information_content_text1',
        'background_information_content_text2',
        'background_information_content_text3',
      ]}
    />
    <Block title="last_year_we">
      <Figures lines={lastYear} />
      <Apply />
    </Block>
    <Block title="the_penis">
      <ExamineeTab />
    </Block>
    <Supporters />
    <Reports />
    {services.map(([service, background]) => (
      <OnPicture key={service} name={background} style={styles.service}>
        <Text accessibilityRole="header" style={styles.name}>
          {I18n.t[service]}
        </Text>
        <Text style={styles.words}>{I18n.t[`${service}_content`]}</Text>
      </OnPicture>
    ))}
    <Block title="entrance_examination_system">
      <Statement>{I18n.t.entrance_examination_system_content_text1}</Statement>
      <Statement>{I18n.t.entrance_examination_system_content_text2}</Statement>
      <Text style={texts.reading}>{I18n.t.entrance_examination_system_content_text3}</Text>
    </Block>
    <Divider />
    <Footer />
  </>
);

/**
 * Skips the second entry and shows the third as an illustration above the title. Counting from 0,
 * the even blocks are grey: the first and third of the four, which sets them off from their white
 * neighbours.
 */
const InBetween = () => (
  <View style={styles.end}>
    <Header titles={['share_experiences', 'online_answer']} />
    <Greeting />
    {services.map(([service, , image], index) => (
      <Block key={service} isGrey={index % 2 === 0} image={image} title={service} paragraphs={[`${service}_content`]} />
    ))}
  </View>
);

/** Presents the campaign to those who face the gaokao. */
export function ExamineeActivityPage() {
  // Nothing is taken from the hook here. Which version shows depends on
  // `c2cGaokaoState.openActivity`, which `CampaignPage` watches, so the page can change from one
  // to the other while it is open.
  useOwn();
  return (
    <CampaignPage
      side="recipient"
      views={{ open: 'gkactivity_examinee_intro', closed: 'examinee_intro' }}
      open={<DuringCampaign />}
      closed={<InBetween />}
    />
  );
}

/**
 * Has to come before `styles`, which uses it at once when the module loads. The components above
 * can refer to `styles` only because they read it later, on rendering.
 */
const { height } = fullWidth('c2c_examinee_topbg');

/**
 * The header is at least as high as its picture, and its text starts at 52% of that: at a height
 * of 400 the padding is 208. Titles shrink on narrow screens: a width of 320 gives (320 - 40) / 10
 * = 28, and from 360 on the limit of 32 holds. Both are worked out once, from the sizes known when
 * the module loads.
 */
const styles = StyleSheet.create({
  // The picture is calm from its middle down.
  header: { minHeight: height, gap: 8, paddingTop: height * 0.52, paddingHorizontal: 10, paddingBottom: 12 },
  // The longest has ten letters.
  title: {
    fontSize: Math.min(32, (screen.width - 40) / 10),
    lineHeight: 45,
    marginLeft: 10,
    fontWeight: 'bold',
    color: Colors.text_lv1,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 10 },
  square: { width: 12, height: 12, backgroundColor: Colors.themeRed },
  addressed: { ...texts.rowTitle, color: Colors.text_lv2 },
  service: { minHeight: fullWidth('c2c_university_understanding').height, gap: 8, padding: 20 },
  // The right half shows something.
  name: { ...texts.figure, width: '49%', fontWeight: 'bold' },
  words: { ...texts.reading, width: '49%' },
  end: { paddingBottom: 40 },
});
