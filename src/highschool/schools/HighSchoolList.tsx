/*
 * Shows high schools in a list under a bar of filters. Two states work together: `choice` is what
 * the bar shows as picked, and `filter` is what the list requests. Choosing a type or a place
 * changes both at once, whereas marking an attribute changes `choice` alone until the panel is
 * finished or another choice is made. Tapping a row opens the school's page by its slug.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { settings } from '#/core/settings';
import { getCNProvinces } from '#/data/content/regions';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { SearchItem } from '#/widgets/frame/barItems';
import { ListMenu } from '#/widgets/frame/ListMenu';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { Chip } from '#/widgets/pickers/OptionChips';
import { OptionColumn } from '#/widgets/pickers/OptionColumn';
import { PanelBar } from '#/widgets/pickers/PanelBar';
import { boarding, levels } from './HighSchool';
import { getHighSchools, type HighSchoolFilter } from './queries';
import { SchoolRow } from './SchoolRow';

/** Four stand in a row. */
const gap = 8;
/**
 * Takes the two page edges and the three gaps from the screen's width. With a width of 375 and an
 * edge of 16 it would be (375 - 32 - 24) / 4 = 79.75, so 79. Rounding up instead could push the
 * fourth chip onto the next row.
 */
const chipWidth = Math.floor((screen.width - 2 * pageEdge - 3 * gap) / 4);

/**
 * The type chosen at the start, and the only one for which attributes are offered and sent.
 */
const GENERAL = 'normal_high_school';

/**
 * A function, like `places`, so that the titles are read from I18n at each call and not once when
 * the module loads.
 */
const types = () => [
  { key: GENERAL, title: I18n.t.high_school_china_school },
  { key: 'trade_school', title: I18n.t.high_school_vocational_skill_school },
];

/**
 * The empty key stands for the whole country. It is a real choice, unlike a `state` that is still
 * undefined.
 */
const places = () => [{ key: '', title: I18n.t.high_school_kind_nation }, ...getCNProvinces()];

/**
 * These names are at once keys of `Choice`, fields of the request and entries of `attributes`, so
 * they have to change together.
 */
type Attribute = 'high_school_level' | 'campus_school_type' | 'public_or_private';

/** Their options read the same in both languages. */
const attributes: { key: Attribute; title: MessageKey; options: Record<string, string> }[] = [
  { key: 'high_school_level', title: 'high_school_levels', options: levels },
  { key: 'campus_school_type', title: 'high_school_accommodation_situation', options: boarding },
  { key: 'public_or_private', title: 'high_school_kind', options: { public: '公办', private: '民办' } },
];

/**
 * An attribute holds the keys of its marked options, several at a time, and an empty list when
 * none is marked.
 */
interface Choice extends Record<Attribute, string[]> {
  high_school_type: string;
  /** None before the first choice. */
  state?: string;
}

/**
 * `finish` compares with this very object to learn whether anything was touched, so it must be
 * neither copied as the initial state nor changed in place.
 */
const nothing: Choice = {
  high_school_type: GENERAL,
  high_school_level: [],
  campus_school_type: [],
  public_or_private: [],
};

/** Vocational schools have no attributes. */
const filterOf = ({ high_school_type, state = '', ...chosen }: Choice): HighSchoolFilter => ({
  high_school_type,
  state,
  ...(high_school_type === GENERAL && chosen),
});

/** The high schools of China under their filters. Before the first choice it has those of all types. */
export function HighSchoolList() {
  const [choice, setChoice] = useState(nothing);
  // Starts empty and not as `filterOf(nothing)`, which would already ask for the general type,
  // although the bar shows that type as chosen.
  const [filter, setFilter] = useState<HighSchoolFilter>({});
  const choose = (change: Partial<Choice>) => {
    // The merged choice is kept in a variable because `choice` still holds the old value until the
    // next render, and the filter has to be built from the new one.
    const next = { ...choice, ...change };
    setChoice(next);
    // Attributes marked under the general type stay in `choice` when the trade type is chosen;
    // only the filter omits them. They count again once the general type is back.
    setFilter(filterOf(next));
  };
  return (
    <NavigationView
      title={I18n.t.high_school_list}
      right={
        <>
          <SearchItem label={I18n.t.high_school_search} to={{ routeName: 'high_school_search_view' }} />
          <ListMenu
            share={{ title: '高中列表', link: `${settings.siteHost}ranking-cn/?institute_kind=high_school` }}
            statement={{ type: 'institute_list' }}
          />
        </>
      }
      options={{ shadow: false }}
    >
      <FilterBar choice={choice} onMark={setChoice} onChoose={choose} />
      <BaseFlatList
        request={getHighSchools}
        variables={filter}
        keyExtractor={({ slug }) => slug}
        renderItem={({ item }) => (
          <SchoolRow
            school={item}
            onPress={() =>
              NavigationService.navigate({ routeName: 'high_school_database', params: { slug: item.slug } })
            }
          />
        )}
      />
    </NavigationView>
  );
}

interface BarProps {
  choice: Choice;
  /** Attributes are marked first; they count with the next choice. */
  onMark: (choice: Choice) => void;
  /**
   * Takes only the fields that change. An empty change is valid too and applies the choice as it
   * stands.
   */
  onChoose: (change: Partial<Choice>) => void;
}

function FilterBar({ choice, onMark, onChoose }: BarProps) {
  const isGeneral = choice.high_school_type === GENERAL;
  // Before the first choice `state` is undefined and matches no key, so the panel's title falls
  // back to a text of its own. After choosing the whole country, "" matches the first entry.
  const place = places().find(({ key }) => key === choice.state);
  const choosePlace = (state: string) => {
    const type = isGeneral ? '中国高中' : '职业学校';
    // Choosing the whole country under the general type reports
    // "highschool_filter_中国高中_location_全国", since an empty key would leave the end of the name
    // blank.
    Analytics.sendGAIEvent('button', 'select', `highschool_filter_${type}_location_${state || '全国'}`);
    onChoose({ state });
  };
  // The marks are already in `choice`, so an empty change is enough to bring them into the filter.
  // Marking an option and unmarking it again leaves a new object that is no longer `nothing`, and
  // the general type is then requested.
  const finish = () => {
    // Options are joined by commas and attributes by underscores. Two marked levels and nothing
    // else give "provincial_key_school,other_key_school__", where the trailing underscores keep
    // the places of the two empty attributes.
    const keys = attributes.map(({ key }) => choice[key].join());
    Analytics.sendGAIEvent('button', 'select', `highschool_filter_attr_${keys.join('_')}`);
    // Without any choice the list stays unfiltered.
    if (choice !== nothing) onChoose({});
  };
  return (
    <PanelBar
      panels={[
        {
          title: place?.title ?? I18n.t.institute_kind_nation,
          isUsed: !!choice.state,
          render: (close, room) => {
            // Both columns share this height: 400 where there is room for 520, but 300 where there
            // is room for 300.
            const height = Math.min(400, room);
            return (
              <View style={styles.columns}>
                <OptionColumn
                  options={types()}
                  chosen={choice.high_school_type}
                  height={height}
                  style={styles.types}
                  onChoose={({ key }) => onChoose({ high_school_type: key })}
                />
                <OptionColumn
                  options={places()}
                  chosen={choice.state ?? ''}
                  height={height}
                  style={styles.places}
                  onChoose={({ key }) => {
                    // Only a place closes the panel. Choosing a type leaves it open, so that a
                    // place can be picked next.
                    close();
                    choosePlace(key);
                  }}
                />
              </View>
            );
          },
        },
        ...(isGeneral
          ? [
              {
                title: I18n.t.high_school_filter,
                isUsed: attributes.some(({ key }) => choice[key].length > 0),
                // This panel exists for the general type only, as the filter would drop its marks
                // for any other.
                render: (close: () => void) => (
                  <View style={styles.panel}>
                    <ScrollView style={styles.attributes}>
                      {attributes.map(({ key, title, options }) => (
                        <View key={key} style={styles.group}>
                          <Text style={texts.note}>{I18n.t[title]}</Text>
                          <View style={styles.chips}>
                            {Object.entries(options).map(([option, name]) => {
                              const chosen = choice[key];
                              const selected = chosen.includes(option);
                              // A new list each time, never a change of the one held in state.
                              // With "public" marked, a tap on "private" gives both, and a second
                              // tap leaves "public" alone.
                              const next = selected ? chosen.filter(one => one !== option) : [...chosen, option];
                              return (
                                <Chip
                                  key={option}
                                  title={name}
                                  selected={selected}
                                  width={chipWidth}
                                  color={Colors.themeRed}
                                  onPress={() => onMark({ ...choice, [key]: next })}
                                />
                              );
                            })}
                          </View>
                        </View>
                      ))}
                    </ScrollView>
                    <FormButton
                      title="完成"
                      onPress={() => {
                        // Closing doesn't affect what is applied: `finish` works with the `choice`
                        // of this render, which includes every mark shown.
                        close();
                        finish();
                      }}
                      style={styles.done}
                    />
                  </View>
                ),
              },
            ]
          : []),
      ]}
    />
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  types: { flex: 1, backgroundColor: Colors.ground },
  places: { flex: 1, backgroundColor: '#fff' },
  panel: { padding: pageEdge, backgroundColor: '#fff' },
  attributes: { flexGrow: 0, maxHeight: 320 },
  group: { gap: 10, marginBottom: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap },
  done: { marginTop: 12 },
});
