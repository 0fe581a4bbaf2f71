/*
 * Draws the middle of an institute's home page from one activity record, which is passed down to a
 * row of independent sections. Several of them check their own part of the record and return null
 * without content, so the parent lists them without conditions. Their links lead either to another
 * tab of the same page, through the page's context, or to a new screen, through InstituteRoute.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { SlideStrip } from '#/cards/SlideStrip';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { useAppState } from '#/core/useAppState';
import { onPressSlide } from '#/data/configuration/onPressSlide';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { useInstitutePage } from '#/institute/page';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { StarRating } from '#/widgets/inputs/StarRating';
import { Section, SubSection } from '#/widgets/lists/Section';
import { imageSource } from '#/widgets/pictures/imageSource';
import { EntranceSection } from './EntranceSection';
import type { InstituteActivity } from './InstituteActivity';

type Props = { activity: InstituteActivity };

/** What there is to do and to read around the institute. A section without content is left out. */
export const ActivitySections = ({ activity, institute }: Props & { institute: Institute }) => (
  <>
    <Reviews activity={activity} />
    <Slides activity={activity} />
    <EntranceSection activity={activity} institute={institute} />
    <Community activity={activity} />
    <Resources activity={activity} />
    <Recommended activity={activity} />
  </>
);

/**
 * Stars and figures show the same scores, but the figures are rounded to one decimal.
 */
function Reviews({ activity: { rating, reviewCount } }: Props) {
  const { changeTab } = useInstitutePage();
  // A score of 0 or a missing one gives the text for no rating. Otherwise 4.26 becomes 42.6, then
  // 43, then 4.3, and toFixed keeps the zero of a whole score, so 4 reads 4.0.
  const figure = (score: number) => (score ? (Math.round(score * 10) / 10).toFixed(1) : I18n.t.dianping_no);
  const scores = [
    { title: I18n.t.dianping_teaching_quality, score: rating.first_class_rating },
    { title: I18n.t.dianping_extracurricular_activity, score: rating.second_class_rating },
    { title: I18n.t.campus_life, score: rating.campus_life_rating },
  ];
  return (
    <Section
      title={I18n.t.institute_v2_comments}
      more={{ text: `查看全部${reviewCount}条点评`, onPress: () => changeTab('comment') }}
    >
      <Strip style={styles.panel} contentContainerStyle={styles.rating}>
        <View>
          <Text style={styles.total}>{figure(rating.overall_rating)}</Text>
          <Text style={[styles.caption, { textAlign: 'center' }]}>{I18n.t.dianping_total_comments}</Text>
        </View>
        <View style={styles.scores}>
          {scores.map(({ title, score }) => (
            <View key={title} style={styles.score}>
              <Text style={[styles.caption, { flexGrow: 1 }]}>{title}</Text>
              <StarRating star={score} />
              <Text style={styles.figure}>{figure(score)}</Text>
            </View>
          ))}
        </View>
      </Strip>
    </Section>
  );
}

/**
 * Both hooks stand before the early return, because the slides may come or go between renders
 * while the order of hooks must not change.
 */
function Slides({ activity: { slides } }: Props) {
  const { kind } = useInstitutePage();
  const appState = useAppState();
  if (!slides.length) return null;
  return (
    <View style={{ marginBottom: 8 }}>
      <SlideStrip
        slides={slides}
        size={{ width: 260, height: 84 }}
        gap={10}
        inset={20}
        onPress={(slide, index) => {
          // The event is sent before the slide is opened and carries its position, so instbanner2
          // is the slide with index 2.
          Analytics.sendGAIEvent('operation', kind.action, `instbanner${index}`);
          onPressSlide(slide, appState);
        }}
      />
    </View>
  );
}

/** Volunteers alone give a section with no more than its title. */
function Community({ activity: { counts, threads, hasVolunteers } }: Props) {
  const { changeTab } = useInstitutePage();
  // Boolean matters here: the chain of counts could end in the number 0, which React Native would
  // try to render outside a Text and fail. Any one count or thread is enough.
  const isActive = Boolean(counts.threads || counts.replies || counts.participants || threads.length);
  if (!isActive && !hasVolunteers) return null;
  // Without activity the link to the discussions is left out together with the counters, since
  // there would be nothing to lead to.
  return (
    <Section
      title={I18n.t.institute_v2_Community_Interaction}
      more={isActive ? { text: '更多讨论', onPress: () => changeTab('community') } : undefined}
    >
      {isActive && (
        <SubSection title={I18n.t.institute_v2_community}>
          <View style={styles.counters}>
            <Counter label="热门问题">{counts.threads}</Counter>
            <Counter label="精选回答">{counts.replies}</Counter>
            <Counter label="活跃用户">{counts.participants}</Counter>
          </View>
          {threads.map(({ id, title }) => (
            <QvTouchableOpacity key={id} onPress={() => InstituteRoute.question(id)}>
              <Text style={styles.line} numberOfLines={1}>
                {title}
              </Text>
            </QvTouchableOpacity>
          ))}
        </SubSection>
      )}
    </Section>
  );
}

/**
 * Disappears when both counts are 0 and the list is empty. A single opportunity is enough to bring
 * the section back, with its counters at whatever they are.
 */
function Resources({ activity: { opportunityCount, fieldCount, opportunities } }: Props) {
  const { changeTab } = useInstitutePage();
  if (!opportunityCount && !fieldCount && !opportunities.length) return null;
  // The empty view after the two counters takes the last third of the row, so they are as wide as
  // the three counters of the community section and line up with them.
  return (
    <Section
      title={I18n.t.institute_v2_Growth_Resources}
      more={{ text: '更多资源', onPress: () => changeTab('growth_resourcese') }}
    >
      <View style={styles.counters}>
        <Counter label="在校资源">
          {opportunityCount}
          <Text style={styles.unit}>个</Text>
        </Counter>
        <Counter label="覆盖学科">
          {fieldCount}
          <Text style={styles.unit}>个</Text>
        </Counter>
        <View style={{ flex: 1 }} />
      </View>
      {opportunities.map(({ docId, name, opportunityKindDisplay, dateDisplay }) => (
        <QvTouchableOpacity key={docId} onPress={() => InstituteRoute.opportunity(docId)} style={styles.opportunity}>
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
          <View style={styles.details}>
            <Text style={styles.chip}>{opportunityKindDisplay}</Text>
            <Text style={styles.date}>{dateDisplay}</Text>
          </View>
        </QvTouchableOpacity>
      ))}
    </Section>
  );
}

/**
 * The children are placed inside a Text, so they can be a bare number or a number followed by a
 * nested Text. A nested Text inherits the style of the figure, and the unit therefore has to
 * override nothing but the font size.
 */
const Counter = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={{ flex: 1 }}>
    <Text style={styles.number}>{children}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * Two institutes stand side by side. The name takes the width left by the logo and wraps within
 * it.
 */
const Recommended = ({ activity: { recommended } }: Props) => (
  <Section title={I18n.t.institute_v2_Recommendation}>
    <View style={styles.institutes}>
      {recommended.map(({ slug, name, logoUrl }) => (
        <QvTouchableOpacity key={slug} style={styles.institute} onPress={() => InstituteRoute.institute(slug)}>
          <Image source={imageSource(logoUrl)} style={styles.logo} />
          <Text style={[styles.name, { flex: 1 }]}>{name}</Text>
        </QvTouchableOpacity>
      ))}
    </View>
  </Section>
);

/**
 * These constants and the styles are defined below the components that use them. That works
 * because the components read them when rendering, after the whole module has run.
 */
const blue = '#2B8AEC';
const orange = '#F5A623';

/**
 * Each institute is 50% wide, so the space between columns is made by padding inside it: a column
 * gap would push the pair over 100% and wrap the second one onto a new line, which is why there is
 * a rowGap alone. A radius of 12 on a logo of 24 makes it a circle. The minimum width of a figure,
 * aligned to the right, keeps the stars in one column when the digits differ in width.
 */
const styles = StyleSheet.create({
  panel: { marginBottom: 16, borderRadius: 12, backgroundColor: Colors.ground },
  rating: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', gap: 12, padding: 12 },
  scores: { gap: 12 },
  total: { fontSize: 32, fontWeight: 'bold', textAlign: 'center', color: orange },
  caption: texts.note,
  score: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  figure: { ...texts.rowTitle, minWidth: 24, textAlign: 'right', color: orange },

  counters: { flexDirection: 'row', marginBottom: 16 },
  number: texts.figure,
  unit: { fontSize: 14 },
  label: { ...texts.text, color: Colors.text_lv3 },
  line: { ...texts.text, marginBottom: 16 },

  opportunity: { marginBottom: 16, gap: 6 },
  name: texts.text,
  details: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: { ...texts.note, paddingHorizontal: 4, borderWidth: 1, borderRadius: 2, borderColor: blue, color: blue },
  date: texts.note,

  institutes: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  institute: { flexDirection: 'row', alignItems: 'center', width: '50%', gap: 8, paddingRight: 12 },
  logo: { width: 24, height: 24, borderRadius: 12 },
});
