/*
 * Panels for choosing a major or a place. Their options are loaded through the store's `getMajors`
 * and `getPlaces`, while schools are searched for as the user types. There is no draft and no 完成:
 * a choice goes to `onDone` at once, as filters in which the search values and the title to show
 * are changed together.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { useLoad } from '#/core/useLoad';
import type { CatalogueMajor } from '#/data/content/fos/majors';
import { searchForScoreline } from '#/data/content/institute/institutes';
import { byTitle } from '#/widgets/form/ChipsField';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { OptionColumn } from '#/widgets/pickers/OptionColumn';
import type { OptionRecord } from '#/widgets/pickers/options';
import { HistoryKind } from '#/widgets/search/history';
import { Search } from '#/widgets/search/SearchPage';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import type { PanelProps } from './forms';
import { changed, type ScorelineStore } from './ScorelineStore';

const HEIGHT = 400;
/**
 * Taken off the height of the provinces, which share the panel with the tab bar.
 */
const TAB_BAR = 44;

interface Major extends OptionRecord {
  /**
   * What the search takes for this option; 全部 has none.
   */
  fos_slugs?: string[];
  /**
   * The options of the next level, missing on the last level and on 全部.
   */
  next?: Major[];
}

/** The national catalogue in its three levels. What leads to no major can't be chosen. */
async function getCatalogue(store: ScorelineStore): Promise<Major[]> {
  // `level1` is a list; the other two are looked up by the code of the entry above.
  const { level1, level2, level3 } = await store.getMajors();
  const optionOf = ({ code, name, fos_slugs }: CatalogueMajor): Major => ({ key: code, title: name, fos_slugs });
  // An entry with nothing below it is shown but can't be touched.
  const above = (next: Major[], major: CatalogueMajor) => ({ ...optionOf(major), next, noTouchable: !next.length });
  // Built from below: the majors of the third level become the `next` of their group. A code
  // without entries gives an empty list instead of failing.
  const groupsOf = (code: string) =>
    (level2[code] ?? []).map(group => above((level3[group.code] ?? []).map(optionOf), group));
  return [{ key: 'all', title: '全部' }, ...level1.map(area => above(groupsOf(area.code), area))];
}

/**
 * Without slugs, as for 全部, `fos_list` becomes null and no longer restricts the search. `major` is
 * set to null as well, or a title given on opening would go on narrowing the result. Key and title
 * are kept in `chosen`, the key to mark the option next time.
 */
export function MajorPanel({ store, filters, onDone }: PanelProps) {
  const catalogue = useLoad(() => getCatalogue(store));
  return (
    <View style={styles.panel}>
      <Loaded from={catalogue}>
        {majors => (
          <OptionColumn
            options={majors}
            chosen={filters.chosen.major?.key}
            height={HEIGHT}
            onChoose={({ key, title, fos_slugs = null }) =>
              onDone(changed(filters, { fos_list: fos_slugs, major: null }, { major: { key, title } }))
            }
          />
        )}
      </Loaded>
    </View>
  );
}

/**
 * Its empty key is sent as `province_school`. Filters opened without a school start with the same
 * value, so 全国 is marked from the beginning.
 */
const country = { key: '', title: '全国' };
/** The whole country can always be chosen. */
const loadPlaces = async (store: ScorelineStore) => {
  // A failed request counts as an empty list, which leaves 全国 as the only option in place of an
  // error.
  const places = await store.getPlaces().catch(() => []);
  return [country, ...byTitle(...places)];
};

/** Schools of a province, or one school. */
export function PlacePicker({ store, filters, onDone }: PanelProps) {
  const places = useLoad(() => loadPlaces(store));
  // A province and a school exclude each other, so each choice sets the other one to null. 浙江
  // gives its key and a null slug, a school its slug and a null `province_school`. Left in place,
  // the old value would go out with the new one.
  const choose = (province_school: string | null, slug: string | null, place: string) =>
    onDone(changed(filters, { province_school, slug }, { place }));
  return (
    <View style={styles.panel}>
      <CustomScrollableTabView
        noTabBarShadow
        tabStyle={styles.tab}
        tabBarTextStyle={styles.tabTitle}
        tabBarActiveTextStyle={{ color: Colors.themeRed }}
        tabs={[
          {
            key: 'province',
            title: '按省份查询',
            // While a school is chosen `province_school` is null, which is no option's key, so no
            // province is marked.
            render: () => (
              <Loaded from={places}>
                {all => (
                  <OptionColumn
                    options={all}
                    chosen={filters.asked.province_school}
                    height={HEIGHT - TAB_BAR}
                    style={{ backgroundColor: '#fff' }}
                    onChoose={({ key, title }) => choose(key, null, title)}
                  />
                )}
              </Loaded>
            ),
          },
          {
            key: 'school',
            title: '按院校查询',
            render: () => <SchoolSearch onChoose={(slug, name) => choose(null, slug, name)} />,
          },
        ]}
      />
    </View>
  );
}

/**
 * The slug identifies the school in the search; the name goes along for the filter to show. A new
 * `q` changes the variables of the list.
 */
const SchoolSearch = ({ onChoose }: { onChoose: (slug: string, name: string) => void }) => (
  <Search kind={HistoryKind.ScorelineInstitute} placeholder="搜索你感兴趣的学校" autoFocus={false} withBlanks>
    {q => (
      <BaseFlatList
        request={searchForScoreline}
        variables={{ country: 'cn', q }}
        size={10}
        keyExtractor={({ slug }) => slug}
        ItemSeparatorComponent={null}
        ListEmptyComponent={<NoMatch />}
        renderItem={({ item: { slug, name, placeName } }) => (
          <QvTouchableHighlight underlayColor={Colors.tapEffectColor} onPress={() => onChoose(slug, name)}>
            <View style={styles.school}>
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.location}>{placeName}</Text>
            </View>
          </QvTouchableHighlight>
        )}
      />
    )}
  </Search>
);

/** Leaves the user a second to type on. */
function NoMatch() {
  // Counted from when the message is mounted, not from the last letter. Until then `false` is
  // rendered, which shows nothing.
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), 1000);
    // If the message is removed within the second, its timer must not set state any more.
    return () => clearTimeout(timer);
  }, []);
  return (
    isDue && (
      <View style={styles.noMatch}>
        <SvgIcon icon={SVG_ICONS.you_will_get} size={{ width: 14, height: 14 }} color={Colors.text_lv3} />
        <Text style={styles.noMatchText}>请输入正确院校名字</Text>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  panel: { height: HEIGHT, flexShrink: 1, backgroundColor: '#fff' },
  tab: { paddingHorizontal: 10 },
  tabTitle: { fontSize: 14 },
  school: { gap: 4, paddingVertical: 10, marginHorizontal: pageEdge, borderBottomWidth: 1, borderColor: '#d8d8d8' },
  name: texts.text,
  location: texts.note,
  noMatch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, marginTop: 40 },
  noMatchText: { ...texts.text, color: Colors.text_lv3 },
});
