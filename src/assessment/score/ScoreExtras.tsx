/*
 * Lets the user edit a list of extra points, for bonuses by law and for recruitment by schools,
 * with one shared form. `Extras` copies the stored list into rows of its own, and another page
 * fills in a row's source through the callback given to `find`. The store changes only when the
 * user finishes; leaving by another way drops the edits. The two exports supply the texts, the
 * page to search and the test for a complete row.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { picture } from '#/images/picture';
import { TextButton } from '#/widgets/buttons/TextButton';
import { LinkField } from '#/widgets/form/LinkField';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { NextBar } from '../frame/Step';
import { PointsField } from './PointsField';
import type { Extra, ScoreRun } from './run';
import { ScoreStep } from './ScoreStep';

interface Props {
  title: string;
  /** What gives the points. */
  source: { label: string; placeholder: string };
  pointsLabel: string;
  /**
   * Left out, it arrives as undefined in `PointsField`, whose default of 9 then holds.
   */
  digits?: number;
  add: string;
  start: Extra[];
  /** Lets the user find the source on another page. */
  find: (take: (source: Pick<Extra, 'key' | 'name'>) => void) => void;
  /**
   * Rows that fail this are dropped silently at the end. A bonus needs only its source, so its
   * points may stay null; a recruitment needs both.
   */
  isWhole: (extra: Extra) => boolean;
  onDone: (extras: Extra[]) => void;
}

const blank: Extra = { key: '', name: '', points: null };

/** Any number of extra points. They count once the user is done: each source once, and none that is half filled in. */
function Extras({ title, source, pointsLabel, digits, add, start, find, isWhole, onDone }: Props) {
  // There is at least one row: an empty list starts with a blank one, and removal is offered only
  // among several. Adding relies on this when it takes the last row's id plus one. The id comes
  // after the spread so that it replaces one left from an earlier visit.
  const [rows, setRows] = useState(() => (start.length ? start : [blank]).map((extra, id) => ({ ...extra, id })));
  // Works from the latest rows, not those of the render that made it, because `find` may call back
  // from another page after further changes.
  const change = (id: number, changes: Partial<Extra>) =>
    setRows(before => before.map(row => (row.id === id ? { ...row, ...changes } : row)));
  function finish() {
    const whole = rows.filter(isWhole);
    // Keeps the first row of each key. From A with 10, B with 5 and A with 20, A with 10 and B
    // remain. Incomplete rows are gone by now, so a half-filled A can't push out a complete one
    // further down.
    onDone(whole.filter(({ key }, index) => whole.findIndex(one => one.key === key) === index));
    NavigationService.goBack();
  }
  return (
    <ScoreStep title={title} right={null} bar={<NextBar title="完成" onPress={finish} />}>
      <KeyboardAwareScrollView style={sharedStyles.ground} contentContainerStyle={styles.page}>
        {rows.map(({ id, name, points }) => (
          <View key={id} style={[sharedStyles.card, styles.row]}>
            <LinkField {...source} value={name} onPress={() => find(found => change(id, found))} />
            <PointsField
              label={pointsLabel}
              placeholder="请填写加分分值"
              digits={digits}
              value={points}
              onChange={value => change(id, { points: value })}
            />
            {rows.length > 1 && (
              <TextButton
                title="删除"
                color={Colors.themeRed}
                style={styles.remove}
                onPress={() => setRows(rows.filter(row => row.id !== id))}
              />
            )}
          </View>
        ))}
        <QvTouchableOpacity
          accessibilityRole="button"
          onPress={() => setRows([...rows, { ...blank, id: rows.at(-1)!.id + 1 }])}
          style={styles.add}
        >
          <Image source={picture('opportunity_add')} />
          <Text style={styles.addText}>{add}</Text>
        </QvTouchableOpacity>
      </KeyboardAwareScrollView>
    </ScoreStep>
  );
}

/** What the law grants. */
export const ScoreBonuses = ({ store }: ScoreRun) => (
  <Extras
    title="加分项目"
    source={{ label: '类别', placeholder: '选择加分项' }}
    pointsLabel="分数"
    digits={3}
    add="添加多个加分项目"
    start={store.bonuses}
    find={take =>
      NavigationService.navigate({
        routeName: 'assessment_fenshu_jiafen_items',
        params: { onSelect: (key, name) => take({ key, name }) },
      })
    }
    isWhole={({ key }) => key !== ''}
    onDone={bonuses => {
      // An empty list is stored as well, which is how earlier bonuses are cleared.
      store.bonuses = bonuses;
    }}
  />
);

/** What single schools grant to examinees whom they have tested themselves. */
export const ScoreRecruitments = ({ store }: ScoreRun) => (
  <Extras
    title="自主招生"
    source={{ label: '学校', placeholder: '请填写自主招生学校' }}
    pointsLabel="加分分值"
    add="添加多个自主招生的学校"
    start={store.recruitments}
    find={take =>
      NavigationService.navigate({
        routeName: 'institute_search',
        params: {
          inputPlaceholder: '搜索学校',
          // The school's slug serves as the key by which repeated rows are found. This callback
          // also has to leave the search page, whereas the one for bonuses only takes the choice.
          onSelectedInstitute: ({ slug, name }) => {
            take({ key: slug, name });
            NavigationService.goBack();
          },
        },
      })
    }
    isWhole={({ key, points }) => key !== '' && points !== null}
    onDone={recruitments => {
      store.recruitments = recruitments;
    }}
  />
);

const styles = StyleSheet.create({
  page: { paddingTop: 8, paddingBottom: 40 },
  row: { paddingTop: 0 },
  remove: { alignSelf: 'flex-start' },
  add: { alignItems: 'center', gap: 8, padding: pageEdge },
  addText: { ...texts.text, color: Colors.text_lv3 },
});
