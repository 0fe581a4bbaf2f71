/*
 * Presents an institute in three sections: buttons to its information pages, a list of basic facts
 * and its first three ranks. The page's kind decides which buttons appear and in what order, and
 * its location selects the function that builds the facts. Those functions return label and value
 * pairs and may leave values empty; the component drops the empty rows when it draws them.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { sponsorOf } from '#/institute/facts';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { type InformationTab, type InstituteLocation, ranksOf } from '#/institute/kinds';
import { useInstitutePage } from '#/institute/page';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Facts } from '#/widgets/lists/Facts';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section } from '#/widgets/lists/Section';
import { WebLink } from '../WebLink';

interface Entry {
  icon: PictureName;
  label: MessageKey;
  open: (location: InstituteLocation, slug: string, title: string) => void;
}

/**
 * The Record type demands an entry for every information tab, so a new tab fails to compile until
 * it has an icon, a label and a page here.
 */
const entries: Record<InformationTab, Entry> = {
  introduction: {
    icon: 'institute_introduction_icon',
    label: 'institute_v2_Description',
    open: InstituteRoute.institute_info_introction_page,
  },
  graduate: {
    icon: 'institute_graduate_icon',
    label: 'institute_v2_Graduation',
    open: InstituteRoute.institute_info_graduate_page,
  },
  teachers: {
    icon: 'institute_teachers_icon',
    label: 'institute_v2_Academic_Background',
    open: InstituteRoute.institute_info_teachers_page,
  },
  navigation: {
    icon: 'institute_navigation_icon',
    label: 'institute_v2_School_navigation',
    open: InstituteRoute.institute_info_navigation_page,
  },
};

/**
 * One table serves three different fields: the double first class type, the level and the league.
 * A code that is not listed gives undefined and is left out later.
 */
const classes: Record<string, string | undefined> = {
  A: 'A类一流高校',
  B: 'B类一流高校',
  211: '211高校',
  985: '985高校',
  c9: '中国九校联盟',
  e9: '卓越大学联盟',
};

/** By what a Chinese institute stands out. */
function featuresOf({ china, info }: Institute) {
  // Only the first league is looked up. Type 'A', level '985', leagues starting with 'c9' and a
  // graduate school give 'A类一流高校，985高校，中国九校联盟，研究生院'.
  const features = [
    classes[china.double_first_class.university_type],
    classes[china.level],
    classes[info.institute_leagues[0] ?? ''],
    china.has_graduate_school && '研究生院',
    china.is_independent_college && '独立学院',
    china.has_rec_undergraduate_for_postgraduate && '推免生资格',
  ];
  // Unknown codes are undefined and unmet conditions falsy, so they must go before the join or
  // they would leave stray commas. With no feature at all the result is empty and the row
  // disappears.
  return features.filter(Boolean).join('，');
}

/** What is known of an institute, by its name; all but the type only where it is known. */
const facts: Record<InstituteLocation, (institute: Institute) => [label: string, value: ReactNode][]> = {
  // The helpers used here are constants declared further down. That works because these functions
  // run only at render, when the whole module has been evaluated.
  chinese: institute => [
    ['主管部门', institute.china.belong_to_detail],
    ['类型', typeOf(institute, sponsorOf(institute))],
    ...contacts(institute),
    ['特色', featuresOf(institute)],
  ],
  // The messages are read within the function, at each call, rather than once when the module
  // loads.
  foreign: institute => [
    ['类型', typeOf(institute, sponsorOf(institute, I18n.t))],
    ['地理位置', institute.regionAndState.join('，')],
    ...contacts(institute),
  ],
};

/**
 * Missing parts leave no double spaces: a sponsor '公立' without a degree and with the type '综合'
 * gives '公立 综合'.
 */
const typeOf = ({ china }: Institute, sponsor: string) => [sponsor, china.degree, china.type].filter(Boolean).join(' ');

/**
 * The link is made only for a non-empty address. An element is truthy whatever its url, so without
 * the check the row would survive the filter with nothing to open.
 */
const contacts = ({ info, homepageUrl }: Institute): [string, ReactNode][] => [
  ['地址', info.address],
  ['邮箱', info.email],
  ['主页', homepageUrl && <WebLink key="link" url={homepageUrl} />],
];

/** Who the institute is, and how it ranks. */
export function Overview({ institute }: { institute: Institute }) {
  const { slug, kind } = useInstitutePage();
  const { location, informationTabs, introductionTitle } = kind;
  // Rows without a value are dropped, except '类型', which stays even when its text is empty. The
  // labels are the keys, so they must differ within one list.
  return (
    <>
      <Section style={styles.entries}>
        {informationTabs.map(key => {
          const { icon, label, open } = entries[key];
          return (
            <QvTouchableOpacity
              key={key}
              style={styles.entry}
              onPress={() => open(location, slug, institute.name)}
              accessibilityRole="button"
            >
              <Image source={picture(icon)} style={styles.icon} />
              <Text style={styles.label}>{I18n.t[label]}</Text>
            </QvTouchableOpacity>
          );
        })}
      </Section>
      <Section title={I18n.t.institute_v2_Basic_Info}>
        {facts[location](institute)
          .filter(([label, value]) => value || label === '类型')
          .map(([label, value]) => (
            <InfoRow key={label} label={label} value={value} />
          ))}
      </Section>
      <Section
        title={I18n.t.institute_v2_Ranking_home}
        more={{
          text: '更多排名',
          // The full rankings are reached through the introduction page, opened here with the
          // title that the kind gives it instead of the institute's name.
          onPress: () => InstituteRoute.institute_info_introction_page(location, slug, I18n.t[introductionTitle]),
        }}
      >
        <Facts look="rank" rows={ranksOf(institute, kind).slice(0, 3)} />
      </Section>
    </>
  );
}

/**
 * Four entries of 25% fill the row, and no wrapping is set here, so a fifth tab would need another
 * width.
 */
const styles = StyleSheet.create({
  entries: { flexDirection: 'row', paddingTop: 10 },
  entry: { width: '25%', alignItems: 'center', gap: 8 },
  icon: { width: 64, height: 64 },
  label: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
});
