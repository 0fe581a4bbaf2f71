/*
 * Shows the tiles through which a reader enters the entrance_channel tab, in one of two forms
 * picked by the location of the page's kind. A Chinese institute gets a fixed list of admission
 * ways that needs no loaded data, while the others get figures taken from the loaded activity and
 * the institute. Both forms end in the same call, changeTab with 'entrance_channel' and the part
 * to open, so a tile's only effect is to switch the page's tab.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';
import type { EntranceTabKey } from '#/institute/kinds';
import { useInstitutePage } from '#/institute/page';
import { Tile } from '#/institute/ToolTiles';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { StarRating } from '#/widgets/inputs/StarRating';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section } from '#/widgets/lists/Section';
import type { InstituteActivity } from './InstituteActivity';

/**
 * Only the figures read these; the Chinese tiles are drawn without them.
 */
interface Props {
  activity: InstituteActivity;
  institute: Institute;
}

/** The ways into the institute. Its contents are Chinese in both languages. */
export function EntranceSection(props: Props) {
  const { kind } = useInstitutePage();
  return (
    <Section title={I18n.t.institute_v2_Progression_Channel}>
      {kind.location === 'chinese' ? <Ways /> : <Figures {...props} />}
    </Section>
  );
}

/**
 * Several labels may lead to the same part, as five of them do with 'selection'. The label
 * therefore serves as the React key and has to stay unique.
 */
const ways: [label: string, icon: PictureName, part: EntranceTabKey][] = [
  ['高考报考', 'institute_navigation_pen', 'admissions'],
  ['综合评价录取', 'institute_navigation_book', 'selection'],
  ['高校专项计划', 'institute_navigation_house', 'selection'],
  ['自主招生', 'institute_navigation_hat', 'selection'],
  ['领军计划', 'institute_navigation_whiteboard', 'selection'],
  ['领军人才', 'institute_navigation_photo', 'selection'],
];

function Ways() {
  const { changeTab } = useInstitutePage();
  return (
    <View style={styles.ways}>
      {ways.map(([label, icon, part]) => (
        <Tile key={label} label={label} icon={icon} onPress={() => changeTab('entrance_channel', part)} />
      ))}
    </View>
  );
}

function Figures({ activity, institute }: Props) {
  const { changeTab } = useInstitutePage();
  // Without a name to look for, the service has counted all cases and offers.
  const { caseCount, offerCount } = institute.cnName ? activity : { caseCount: 0, offerCount: 0 };
  // The counts are totals that the service reports in page_info, not the number of items received,
  // so they stay right although the queries ask for a single item.
  const tiles: [label: string, count: number, part: EntranceTabKey][] = [
    ['本科项目', activity.programCounts.undergraduate, 'undergradApplications'],
    ['硕博项目', activity.programCounts.graduate, 'phdApplications'],
    ['留学经验', caseCount, 'case'],
    ['最新录取', offerCount, 'admissionInformation'],
  ];
  // Selectivity may be a fraction, and rounding turns it into whole stars: 3.6 shows four and 3.4
  // shows three.
  return (
    <>
      <InfoRow label="本科招生录取人数" value={activity.undergraduates} labelWidth={150} />
      <InfoRow
        label="本科录取难度"
        value={<StarRating star={Math.round(activity.selectivity)} hollow />}
        labelWidth={150}
        separator
      />
      <View style={styles.tiles}>
        {tiles.map(([label, count, part]) => (
          <QvTouchableOpacity key={label} style={styles.tile} onPress={() => changeTab('entrance_channel', part)}>
            <Text style={styles.count} numberOfLines={1}>
              {count}
            </Text>
            <View style={styles.caption}>
              <Text style={styles.label}>{label}</Text>
              <Icon name="angle-right" size={14} color={Colors.text_lv3} />
            </View>
          </QvTouchableOpacity>
        ))}
      </View>
    </>
  );
}

/**
 * The ways wrap onto further rows, 12 apart, while the figures share a single row in equal widths
 * through flex: 1.
 */
const styles = StyleSheet.create({
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tiles: { flexDirection: 'row' },
  tile: { flex: 1, alignItems: 'center' },
  count: texts.figure,
  caption: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  label: texts.note,
});
