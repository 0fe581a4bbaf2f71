/*
 * Lays out the examination route into a Chinese institute. EntrancePage loads the data with
 * getAdmissions and passes on the office and the policies, which fill the contact rows and the
 * brochure. The tools and the assessments beneath need nothing from that answer: they lead to
 * other screens, some of them with the slug that useInstitutePage provides.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { useInstitutePage } from '#/institute/page';
import { Tile } from '#/institute/ToolTiles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section, Separator, SubSection } from '#/widgets/lists/Section';
import { WebLink } from '../WebLink';
import { EntrancePage } from './EntrancePage';
import { getAdmissions } from './queries';
import { PolicyBrochure, ToolResources } from './sections';

/** How one enters a Chinese institute by the college entrance examination. */
export function Admissions() {
  // The tool list is built inside the component because one of its actions needs this slug. Routes
  // that take an argument are wrapped in arrows, so that they run on a press and not while
  // rendering; assessment_fenshu_index is passed as it is. The last five tools are pairs without
  // an action of their own.
  const { slug } = useInstitutePage();
  return (
    <EntrancePage view="gaokao" request={getAdmissions}>
      {({ office, policies }) => (
        <>
          <Section title={I18n.t.institute_v2_Key_information_ncee}>
            <InfoRow label="招生办联系方式" value={office.admission_office_phone} labelWidth={120} />
            <InfoRow label="招生办公官网" value={<WebLink url={office.admission_office_website} />} labelWidth={120} />
            <InfoRow label="招生办地址" value={office.admission_office_address} labelWidth={120} />
          </Section>
          <ToolResources
            tools={[
              ['测报考把握', 'institute_navigation_pen', InstituteRoute.assessment_fenshu_index],
              ['查历年分数线', 'institute_navigation_line', () => InstituteRoute.scoreline_index_school(slug)],
              ['报考讨论', 'institute_navigation_msg', () => InstituteRoute.tag('高考报考案例')],
              ['如何选专业', 'institute_navigation_learn'],
              ['高考升学夏令营', 'institute_navigation_hat'],
              ['科研训练', 'institute_navigation_key'],
              ['更多降分升学通道', 'institute_navigation_house'],
              ['学长学姐一对一', 'institute_navigation_people'],
            ]}
          />
          <PolicyBrochure policies={policies} />
          <Assessments />
        </>
      )}
    </EntrancePage>
  );
}

/**
 * Holds keys instead of finished texts and images, so the constant can be made once at load while
 * the title is still looked up in I18n.t at each render. The title also serves as React key, so it
 * must not occur twice.
 */
const assessments: [title: MessageKey, ground: PictureName, open: () => void][] = [
  ['institute_v2_NCEE_Accessment', 'gaokao_baokao_bg', InstituteRoute.assessment_fenshu_index],
  ['institute_v2_ncee_major_assessment', 'gaokao_fos_bg', InstituteRoute.assessment_gaokaofos_introduction],
  ['institute_v2_ncee_career_assessment', 'gaokao_career_bg', InstituteRoute.assessment_gaokaocareer_introduction],
];

/**
 * Reads the slug from the page itself, so Admissions has nothing to pass down. The slug goes to
 * the two score line tiles; the assessment cards open without it.
 */
function Assessments() {
  const { slug } = useInstitutePage();
  return (
    <Section title={I18n.t.institute_v2_survey}>
      {assessments.map(([title, ground, open]) => (
        <QvTouchableOpacity key={title} style={styles.card} onPress={open} accessibilityRole="button">
          <Image source={picture(ground)} style={styles.ground} />
          <Text style={styles.title}>{I18n.t[title]}</Text>
        </QvTouchableOpacity>
      ))}
      <Separator />
      <SubSection title={I18n.t.institute_v2_NCEE_Scoreline}>
        <View style={styles.tiles}>
          <Tile
            label="各省市历年录取分数线"
            icon="institute_navigation_ruler"
            style={styles.tile}
            onPress={() => InstituteRoute.scoreline_index_school(slug)}
          />
          <Tile
            label="各专业历年录取分数线"
            icon="institute_navigation_learn"
            style={styles.tile}
            onPress={() => InstituteRoute.scoreline_index_major(slug)}
          />
        </View>
      </SubSection>
    </Section>
  );
}

/**
 * The picture is positioned absolutely and takes no room in the card, so flex-end brings the title
 * to the bottom edge, over the picture because it is drawn later. Hidden overflow clips the
 * picture to the rounded corners. Two tiles of 180 with a gap of 12 need a width of 372; on less,
 * the second wraps below the first.
 */
const styles = StyleSheet.create({
  card: { height: 88, marginBottom: 12, borderRadius: 4, overflow: 'hidden', justifyContent: 'flex-end' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  title: {
    minHeight: 31,
    paddingHorizontal: 12,
    lineHeight: 31,
    fontSize: 14,
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { width: 180 },
});
