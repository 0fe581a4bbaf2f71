/*
 * Provides the frame of the campaign pages and the sections they are put together from.
 * `CampaignPage` reads `c2cGaokaoState.openActivity` and lets it decide both which version shows
 * and under which name the view is counted. The sections take message keys and look them up in
 * `I18n.t` on rendering, so lists such as `lastYear` can be built before a language is known.
 * Apart from the chosen speaker in `Quotes`, they keep no state. Links out of the app go through
 * `openOutside`, which reports a failure.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { Image, Linking, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { settings } from '#/core/settings';
import { tellFailure } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { Strip } from '#/widgets/frame/Strip';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { OnPicture } from '#/widgets/pictures/OnPicture';
import { TopMenu } from '../entry';
import type { Side } from '../Side';
import { campaignShare } from '../shares';
import { examinees, experts, greetings, type Voice, volunteers } from './people';

/**
 * Both versions are passed as ready elements, but only the one that is placed in the tree gets
 * mounted and rendered.
 */
interface PageProps {
  side: Side;
  /** The names of its page views. */
  views: { open: string; closed: string };
  /** What the page tells while a campaign is on, and in between. */
  open: ReactNode;
  closed: ReactNode;
}

/** Presents the campaign to one side. */
export const CampaignPage = observer(({ side, views, open, closed }: PageProps) => {
  // Reading `openActivity` inside an observer makes the page render again when it changes, so a
  // campaign that becomes known late replaces the content in place.
  const { c2cGaokaoState } = useAppState();
  // Passed as a function, so the name follows the state at the time of the call. One page can thus
  // be counted under both names in one visit to the app.
  usePageView(() => (c2cGaokaoState.openActivity ? views.open : views.closed));
  return (
    <NavigationView
      right={
        <>
          <ShareItem content={campaignShare(side)} />
          <TopMenu current="campaign" />
        </>
      }
    >
      <ScrollView>{c2cGaokaoState.openActivity ? open : closed}</ScrollView>
    </NavigationView>
  );
});

/**
 * All parts are optional and come in a fixed order: image, title, paragraphs, then children. A
 * block with children alone is just the spacing and the background.
 */
interface BlockProps {
  title?: MessageKey;
  isGrey?: boolean;
  /** An illustration above the title. */
  image?: PictureName;
  /**
   * Each key is also the React key of its paragraph, so a block can't repeat one.
   */
  paragraphs?: MessageKey[];
  children?: ReactNode;
}

/** A section of a campaign page. */
export const Block = ({ title, isGrey, image, paragraphs = [], children }: BlockProps) => (
  <View style={[styles.block, isGrey && styles.grey]}>
    {image && <Image source={picture(image)} style={styles.centred} />}
    {title && (
      <Text accessibilityRole="header" style={styles.title}>
        {I18n.t[title]}
      </Text>
    )}
    <Paragraphs of={paragraphs} />
    {children}
  </View>
);

/**
 * Trims each text, because the distance between paragraphs comes from the container's `gap` and
 * line breaks around a text would add to it. An empty list renders nothing.
 */
const Paragraphs = ({ of }: { of: MessageKey[] }) =>
  of.map(key => (
    <Text key={key} style={texts.reading}>
      {I18n.t[key].trim()}
    </Text>
  ));

/** Speaks to one side. */
export const Letter = ({ title, paragraphs }: { title: MessageKey; paragraphs: MessageKey[] }) => (
  <View style={styles.block}>
    <Text accessibilityRole="header" style={styles.salutation}>
      {I18n.t[title]}
    </Text>
    <Paragraphs of={paragraphs} />
  </View>
);

/**
 * `centred` is on the touchable and not on the picture, so that only the button itself reacts and
 * not the whole row.
 */
export const CampaignButton = ({ text, onPress }: { text: MessageKey; onPress: () => void }) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.centred}>
    <OnPicture name="c2c_button" style={styles.button}>
      <Text style={styles.label}>{I18n.t[text]}</Text>
    </OnPicture>
  </QvTouchableOpacity>
);

/**
 * Has to be a `Text`, not a `View`: that lets `Figures` nest the coloured figure in the sentence
 * and have it wrap along with the words.
 */
export const Statement = ({ children }: { children: ReactNode }) => <Text style={styles.statement}>{children}</Text>;

/** What the campaign reached last year: a figure between two texts. */
export const Figures = ({ lines }: { lines: [before: MessageKey, figure: string, after: MessageKey][] }) =>
  lines.map(([before, figure, after]) => (
    <Statement key={before}>
      {I18n.t[before]}
      <Text style={styles.figure}>{figure}</Text>
      {I18n.t[after]}
    </Statement>
  ));

/**
 * The figures are strings and are shown exactly as written here, in every language. The first key
 * of each line identifies it in `Figures`, so it has to differ from the others.
 */
export const lastYear: [MessageKey, string, MessageKey][] = [
  ['nearly', '100,000', 'volunteers_sign_up_for_activities'],
  ['help', '1200,000', 'students_of_senior_three'],
  ['covering_the_whole_country', '8,000', 'poor_counties'],
];

/** Some people, and what the chosen one says. */
function Quotes({ people }: { people: Voice[] }) {
  // Holds an index into `people`, starting with the first person. The list must not be empty, or
  // reading `words` below would throw. Later values come from mapping over the same list, so they
  // stay in range as long as the list doesn't shrink.
  const [chosen, choose] = useState(0);
  return (
    <>
      <Text style={styles.quote}>{people[chosen]!.words}</Text>
      <Strip style={styles.strip} contentContainerStyle={styles.speakers}>
        {people.map(({ name, picture: portrait, about }, index) => (
          <QvTouchableWithoutFeedback
            key={name}
            accessibilityRole="radio"
            accessibilityState={{ checked: index === chosen }}
            onPress={() => choose(index)}
          >
            <View style={[styles.speaker, about !== undefined && styles.wide]}>
              <Image
                source={imageSource(portrait)}
                style={[styles.face, index === chosen && { borderColor: Colors.themeRed }]}
              />
              <Text style={texts.text}>{name}</Text>
              {about && <Text style={texts.note}>{about}</Text>}
            </View>
          </QvTouchableWithoutFeedback>
        ))}
      </Strip>
    </>
  );
}

/**
 * Each tab has its own `Quotes` and so its own choice, which is lost when the tab unmounts.
 */
export const ExamineeTab = () => <Quotes people={examinees} />;
export const VolunteersTab = () => <Quotes people={volunteers} />;

/** Who supports the campaign: the experts with large portraits, then volunteers of earlier years. */
export const Supporters = () => (
  <>
    <Block title="they_will_join_us">
      <Strip style={styles.strip} contentContainerStyle={styles.cards}>
        {experts.map(({ name, picture: portrait, words, about }) => (
          <View key={name} style={styles.card}>
            <Image source={imageSource(portrait)} style={styles.portrait} />
            <Text style={texts.text}>{words}</Text>
            <Text style={texts.sectionTitle}>{name}</Text>
            <Text style={styles.about}>{about}</Text>
          </View>
        ))}
      </Strip>
    </Block>
    <Block isGrey>
      <Strip style={styles.strip} contentContainerStyle={styles.cards}>
        {greetings.map(({ name, picture: portrait, words, about }) => (
          <View key={name} style={styles.card}>
            <Image source={imageSource(portrait)} style={styles.volunteer} />
            <Text style={styles.about}>{words}</Text>
            <Text style={texts.sectionTitle}>{name}</Text>
            <Text style={texts.text}>{about}</Text>
          </View>
        ))}
      </Strip>
    </Block>
  </>
);

/**
 * `openURL` rejects when nothing on the device can open the address. The catch tells the user and
 * keeps the rejection from going unhandled.
 */
const openOutside = (url: string) => Linking.openURL(url).catch(tellFailure);

/**
 * Titles are matched with `settings.pressReports` by position: the third title opens the address
 * at index 2. A title added or moved here needs the same change there, as the `!` in `Reports`
 * only quiets the type checker and a missing address would surface on pressing.
 */
const reports: MessageKey[] = [
  'seventeen_volunteers_recognition_reports',
  'eighteenth_activity_reports',
  'eighteenth_volunteers_recognition_reports',
  'eighteenth_volunteers_recognition_interview',
];

/** What the press wrote. */
export const Reports = () => (
  <Block title="to_the_issue_of">
    {reports.map((title, index) => (
      <QvTouchableOpacity
        key={title}
        accessibilityRole="link"
        onPress={() => openOutside(settings.pressReports[index]!)}
        style={styles.report}
      >
        <Text style={styles.headline}>{I18n.t[title]}</Text>
        <Image source={picture('c2c_arrow_right')} />
      </QvTouchableOpacity>
    ))}
  </Block>
);

export const Divider = () => <View style={sharedStyles.separator} />;

/**
 * The bar touches the edge of the screen, because the margin of -20 cancels the padding of the
 * notice. With 4 for the bar and 16 for the gap, the title starts at 20 again, in line with the
 * text below.
 */
const NoticeTitle = ({ text }: { text: string }) => (
  <View style={styles.noticeTitle}>
    <View style={styles.bar} />
    <Text accessibilityRole="header" style={styles.strong}>
      {text}
    </Text>
  </View>
);

/**
 * Some labels may bring a full-width colon with them. `Footer` removes the first one and adds its
 * own, so 'A：' and 'A' both come out as 'A：' before the name.
 */
const organisers: [label: MessageKey, name: MessageKey][] = [
  ['consultant_unit', 'institute_of_strategy'],
  ['organizers', 'qv_company'],
  ['organizer', 'national_alliance_for_academic_development'],
  ['cooperation_unit', 'super_schedules'],
];

/** The small print, and who stands behind the campaign. */
export function Footer() {
  // Taken on each render and not once for the module, so the texts follow the current language.
  const { t } = I18n;
  // The link is a `Text` within the sentence, so it runs on in the same line and only its own
  // words react to a press. The number for the committee comes from the settings and is put into
  // its sentence by `formatString`.
  return (
    <>
      <View style={styles.notice}>
        <NoticeTitle text={t.activity_statement} />
        <Text style={styles.small}>
          {t.activity_statement_content_text4}
          <Text
            accessibilityRole="link"
            onPress={() => openOutside(`${settings.siteHost}topic-cn/YTjZ5Ybvyg/`)}
            style={{ color: Colors.themeRed }}
          >
            {t.activity_statement_content_text5}
          </Text>
        </Text>
        <Text style={styles.small}>{t.activity_statement_content_text1}</Text>
        <Text style={styles.small}>{t.activity_statement_content_text2}</Text>
        <Text style={styles.small}>{t.activity_statement_content_text3}</Text>
      </View>
      <View style={styles.notice}>
        <NoticeTitle text={t.statement_on_public_welfare} />
        <Text style={styles.small}>{t.statement_on_public_welfare_content_text1}</Text>
        <Text style={styles.small}>{t.statement_on_public_welfare_content_text2}</Text>
        <Text style={styles.small}>
          {I18n.formatString(t.statement_on_public_welfare_content_text3, settings.committeeQQ)}
        </Text>
      </View>
      <Divider />
      <View style={[styles.notice, styles.end]}>
        <Text style={styles.strong}>{t.organizational_units}</Text>
        {organisers.map(([label, name]) => (
          <Text key={label} style={styles.small}>
            {t[label].replace('：', '')}：<Text style={{ color: Colors.text_lv1 }}>{t[name]}</Text>
          </Text>
        ))}
      </View>
    </>
  );
}

/**
 * `as const` keeps 'bold' a literal type, which the style types ask for where a plain string would
 * not do. The salutation spreads this too and then overrides the two sizes, so its own values have
 * to come after the spread.
 */
const title = { fontSize: 24, lineHeight: 34, fontWeight: 'bold', color: Colors.text_lv1 } as const;

/**
 * Strips cancel the block's padding with a margin of -20, so they scroll from edge to edge, and
 * the padding of 20 inside brings the first card back in line with the text. The title gets 12
 * more on each side, which leaves 8 to the edge. Every face has a border of 2, white until it is
 * chosen, so choosing one changes the colour without moving anything. The label's line of 44 in a
 * button of 51 leaves the lowest 7 to the shadow.
 */
const styles = StyleSheet.create({
  block: { gap: 16, paddingVertical: 28, paddingHorizontal: 20 },
  grey: { backgroundColor: '#fafafa' },
  centred: { alignSelf: 'center' },
  // The longest is to fit into one line.
  title: { ...title, marginHorizontal: -12, textAlign: 'center' },
  salutation: { ...title, fontSize: 28, lineHeight: 40 },
  button: { width: 168, height: 51 },
  // The picture's shadow is below the button.
  label: { ...texts.rowTitle, lineHeight: 44, textAlign: 'center', color: '#fff' },
  statement: { ...texts.rowTitle, lineHeight: 28 },
  figure: { fontSize: 24, color: Colors.themeRed },
  // Room for the longest, so that the faces stay where they are.
  quote: { ...texts.reading, minHeight: 78, textAlign: 'center' },
  speakers: { flexGrow: 1, justifyContent: 'space-between', gap: 16, paddingHorizontal: 20 },
  speaker: { alignItems: 'center', gap: 6 },
  wide: { width: 96 },
  face: { width: 40, height: 40, borderRadius: 20, borderWidth: 2, borderColor: '#fff' },
  strip: { marginHorizontal: -20 },
  cards: { gap: 20, paddingHorizontal: 20 },
  card: { width: 240, gap: 8 },
  portrait: { width: 240, height: 160, borderRadius: 4 },
  volunteer: { width: 60, height: 60, borderRadius: 30 },
  about: { ...texts.text, color: Colors.text_lv3 },
  report: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  headline: { ...texts.pageTitle, flex: 1, fontWeight: 'normal' },
  notice: { gap: 8, paddingVertical: 20, paddingHorizontal: 20 },
  noticeTitle: { flexDirection: 'row', alignItems: 'center', marginLeft: -20, gap: 16 },
  bar: { width: 4, height: 20, backgroundColor: Colors.separatorGray },
  strong: { ...texts.text, fontWeight: '500' },
  small: { ...texts.text, lineHeight: 24, color: Colors.text_lv2 },
  end: { paddingBottom: 140 },
});
