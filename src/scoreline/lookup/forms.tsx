/*
 * Panels in which the filters of a tab are edited, with the fields they are made of. `FieldsForm`
 * keeps a draft and gives it to its fields together with one `change`; a field turns a choice into
 * search values and into what is shown for it. Nothing reaches `onDone` before 完成 is pressed.
 * `CandidateForm` keeps just a kind and a text, and makes new filters from them at the end.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { NativeGateway } from '#/core/shell';
import { FormButton } from '#/widgets/buttons/FormButton';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTextInput } from '#/widgets/inputs/QvTextInput';
import { OptionChips } from '#/widgets/pickers/OptionChips';
import type { Batch, ScoreSearch } from './queries';
import { changed, type Filters, type ScorelineStore } from './ScorelineStore';

export interface PanelProps {
  store: ScorelineStore;
  filters: Filters;
  /**
   * Gets the complete filters, not only what was changed.
   */
  onDone: (filters: Filters) => void;
}

export interface FieldProps {
  store: ScorelineStore;
  draft: Filters;
  /**
   * `ask` is for the search, `choice` for display. Both are merged over the draft, so a field
   * names only its own keys.
   */
  change: (ask: ScoreSearch, choice: Filters['chosen']) => void;
}

/** Four stand in a row. */
const chipWidth = (screen.width - 80) / 4;

/**
 * Null stands for no restriction, in the search as well as in the chip.
 */
const every: Batch = { key: '', title: '全部', bkcc: null, batch: null };

export const BatchField = observer(
  ({ title = '批次', store, draft: { asked }, change }: FieldProps & { title?: string }) => {
    // 全部 is there even while nothing has loaded. It is also the fallback for the mark: an
    // untouched search has `undefined` for both keys, which equals neither null nor an offered
    // batch.
    const batches = [every, ...(store.offered.value?.batches ?? [])];
    return (
      <OptionChips
        title={title}
        options={batches}
        selected={batches.find(one => one.bkcc === asked.bkcc && one.batch === asked.batch) ?? batches[0]}
        chipWidth={chipWidth}
        onSelect={({ title, bkcc, batch }) => change({ bkcc, batch }, { batch: title })}
      />
    );
  },
);

/**
 * With `needed` there is no 全部, so a year has to be picked. A search without a year is treated as
 * null, which marks 全部 or, if that is left out, no chip.
 */
export const YearField = observer(({ needed, store, draft: { asked }, change }: FieldProps & { needed?: boolean }) => {
  const known = store.offered.value?.years ?? [];
  const years = [
    ...(needed ? [] : [{ key: '', title: '全部', year: null }]),
    ...known.map(year => ({ key: String(year), title: String(year), year })),
  ];
  return (
    <OptionChips
      title="年份"
      options={years}
      selected={years.find(({ year }) => year === (asked.year ?? null))}
      chipWidth={chipWidth}
      onSelect={({ year }) => change({ year }, { year })}
    />
  );
});

/**
 * '650-' splits into '650' and an empty text and is titled 650以上; '550-650' keeps its key as
 * title. The bounds stay text because the inputs show them.
 */
const bands = ['650-', '550-650', '450-550', '350-450', '250-350', '150-250'].map(key => {
  const [lowest = '', highest = ''] = key.split('-');
  return { key, title: highest ? key : `${lowest}以上`, lowest, highest };
});

/**
 * Blank text means no bound; `Number` alone would make it 0. Text that isn't a number becomes NaN,
 * which `isRange` turns down.
 */
const numberOf = (text: string) => (text.trim() ? Number(text) : null);

/** Between which scores the last one was admitted. */
export function ScoresField({ draft, change }: FieldProps) {
  const [band, setBand] = useState<(typeof bands)[number]>();
  const { lowest = '', highest = '' } = draft.chosen;
  // Sets both bounds at once, as numbers for the search and as typed for the inputs. A half-typed
  // '55.' thus stays on the screen while 55 is in the draft.
  const set = (range: { lowest: string; highest: string }) =>
    change({ low_score: numberOf(range.lowest), high_score: numberOf(range.highest) }, range);
  const input = { keyboardType: 'numeric', maxLength: 7, style: styles.bound } as const;
  return (
    <>
      <Text style={styles.title}>学校录取最低分</Text>
      <Text style={styles.hint}>输入分数区间</Text>
      <View style={styles.range}>
        <QvTextInput
          {...input}
          placeholder="最低分"
          value={lowest}
          onChangeText={text => set({ lowest: text, highest })}
        />
        <View style={styles.dash} />
        <QvTextInput
          {...input}
          placeholder="最高分"
          value={highest}
          onChangeText={text => set({ lowest, highest: text })}
        />
      </View>
      <Text style={styles.hint}>或选择分数段</Text>
      <OptionChips
        options={bands}
        selected={band}
        chipWidth={chipWidth}
        onSelect={one => {
          setBand(one);
          set({ lowest: one.lowest, highest: one.highest });
        }}
      />
    </>
  );
}

/**
 * A bound that wasn't given counts as 0 or as infinity, so 650 without an upper bound passes, and
 * so does a form without scores. Equal bounds pass too; 600 to 500 doesn't.
 */
const isRange = ({ low_score, high_score }: ScoreSearch) =>
  ![low_score, high_score].some(Number.isNaN) && (low_score ?? 0) <= (high_score ?? Number.POSITIVE_INFINITY);

/** Several filters that count together. */
export function FieldsForm({ store, filters, onDone, fields }: PanelProps & { fields: ComponentType<FieldProps>[] }) {
  // Starts from the confirmed filters and leaves them untouched, since `changed` makes new
  // objects.
  const [draft, setDraft] = useState(filters);
  const change: FieldProps['change'] = (ask, choice) => setDraft(changed(draft, ask, choice));
  return (
    <View style={styles.panel}>
      <ScrollView style={styles.fields} keyboardShouldPersistTaps="handled">
        {fields.map((Field, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the fields of a form stay
          <Field key={index} store={store} draft={draft} change={change} />
        ))}
      </ScrollView>
      <FormButton
        title="完成"
        style={styles.done}
        onPress={() => (isRange(draft.asked) ? onDone(draft) : NativeGateway.toast('请输入正确的分数段'))}
      />
    </View>
  );
}

/**
 * `key` is also the name of the search field. On finishing both fields are first set to null and
 * then the one is filled: a rank of 2000 gives a `score` of null and a `wc` of 2000.
 */
const kinds = [
  { key: 'score', title: '分数', tip: '请输入成绩', placeholder: '请输入高考分数' },
  { key: 'wc', title: '位次', tip: '请输入高考位次', placeholder: '请输入高考位次' },
] as const;

/** The candidate's score or rank: one of the two. */
export function CandidateForm({ filters, onDone }: PanelProps) {
  const { score, wc } = filters.asked;
  // An earlier rank opens the form on 位次, anything else on 分数.
  const [kind, setKind] = useState<(typeof kinds)[number]>(wc ? kinds[1] : kinds[0]);
  const [text, setText] = useState(String(score || wc || ''));
  // Blank text gives 0 and other text NaN. Neither is above 0, so the button stays disabled. The
  // text outlives a change of kind: 550.5 is sound as a score but no longer once 位次 is selected.
  const value = Number(text);
  // A rank is a count.
  const isSound = value > 0 && (kind.key === 'score' || Number.isInteger(value));
  return (
    <View style={styles.panel}>
      <OptionChips title="请选择查询类型" options={kinds} selected={kind} chipWidth={chipWidth} onSelect={setKind} />
      <Text style={styles.hint}>{kind.tip}</Text>
      <QvTextInput
        placeholder={kind.placeholder}
        keyboardType="numeric"
        maxLength={7}
        value={text}
        onChangeText={setText}
        style={styles.value}
      />
      <FormButton
        title="完成"
        style={styles.done}
        disabled={!isSound}
        onPress={() => onDone(changed(filters, { score: null, wc: null, [kind.key]: value }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, padding: 20, backgroundColor: '#fff' },
  fields: { flexGrow: 0, maxHeight: 400 },
  title: { ...texts.text, color: Colors.text_lv2 },
  hint: { ...texts.note, marginVertical: 10 },
  range: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bound: {
    minWidth: 0,
    flex: 1,
    height: 36,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.separatorGray,
    textAlign: 'center',
  },
  dash: { width: 10, height: 1, backgroundColor: Colors.text_lv3 },
  value: { height: 40, fontSize: 16, borderBottomWidth: 1, borderColor: Colors.text_lv1 },
  done: { marginTop: 16 },
});
