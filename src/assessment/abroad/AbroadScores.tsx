/*
 * Asks for the exam results, section by section, and passes them on with the rest of the run. The
 * sections, their tabs and the rules for a score come from `./run`. The form keeps one `Entry` per
 * section, and `scoresIn` turns it into scores both for the check and for the result, so what is
 * checked is also what is sent. A valid form leads to the next screen, which gets the submission
 * as `finish`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { FieldFrame } from '#/widgets/form/FieldFrame';
import { TextField } from '#/widgets/form/TextField';
import { type FieldProps, useForm } from '#/widgets/form/useForm';
import { texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { SegmentedControl } from '#/widgets/tabs/SegmentedControl';
import { blue, NextBar, Step } from '../frame/Step';
import { type AbroadRun, flowOf, type Scores, scoreOf, scoreSections, submission } from './run';

/** What stands in one section: the chosen tab, and the texts typed there. */
interface Entry {
  /**
   * An index into the section's `tabs`.
   */
  tab: number;
  /**
   * Texts by the item's key. A field not yet touched has no entry and is read as an empty text.
   */
  typed: Record<string, string>;
}

type Section = ReturnType<typeof scoreSections>[number];

/** The results of exams, of which each section takes one. */
export function AbroadScores({ kind, resultStore }: AbroadRun) {
  const sections = scoreSections(kind);
  // Only the items of the chosen tab count. A score of undefined marks a text that isn't valid, so
  // an item with nothing to type must get another value from `scoreOf`.
  const scoresIn = ({ tabs }: Section, { tab, typed }: Entry) =>
    tabs[tab]!.items.map(item => [item.key, scoreOf(item, typed[item.key] ?? '', kind)] as const);

  // The arguments are the first values, the checks and the step after a valid submission. Each
  // section begins on its first tab with nothing typed. One wrong score is enough for the
  // section's warning, which appears once however many of its fields are wrong.
  const form = useForm<Record<string, Entry>>(
    Object.fromEntries(sections.map(({ key }) => [key, { tab: 0, typed: {} }])),
    Object.fromEntries(
      sections.map(section => [
        section.key,
        [
          (entry: Entry) =>
            scoresIn(section, entry).some(([, score]) => score === undefined) ? section.warning : undefined,
        ],
      ]),
    ),
    entries => {
      // The checks have passed by now, which is what the cast relies on. The pairs of all sections
      // land in one flat object, so an item's key must not occur in two sections that can be
      // filled in together.
      const score = Object.fromEntries(sections.flatMap(section => scoresIn(section, entries[section.key]!))) as Scores;
      // `resultStore` is copied and not changed, so the user can come back, correct a score and
      // submit again.
      NavigationService.navigate({
        routeName: 'assessment_overseas_achievement',
        params: {
          flow: flowOf(kind),
          parts: ['个人背景分析', '最适学校推荐', '选校方案列表', '个性申请规划', '相关项目资源'],
          finish: submission({ ...resultStore, score }),
        },
      });
    },
  );
  return (
    <Step
      flow={flowOf(kind)}
      left={null}
      progress={0.9}
      header="请填写你的背景信息"
      bar={<NextBar onPress={form.submit} onPrevious={() => NavigationService.goBack()} />}
    >
      <KeyboardAwareScrollView
        distance={180}
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.form}
      >
        {sections.map(section => (
          <ScoreSection key={section.key} section={section} {...form.field(section.key)} />
        ))}
      </KeyboardAwareScrollView>
    </Step>
  );
}

/**
 * Choosing another tab drops what was typed, so no score of one exam is carried into another;
 * pressing the open tab again keeps it. An item with `text` is a note and not a field. The tabs
 * share the width within the form's padding: on a screen 360 wide, three tabs get (360 - 60) / 3 =
 * 100 each.
 */
const ScoreSection = ({ section, value, onChange, fault }: FieldProps<Entry> & { section: Section }) => (
  <FieldFrame label={section.title} fault={fault}>
    <SegmentedControl
      values={section.tabs.map(({ title }) => title)}
      selectedIndex={value.tab}
      tintColor={blue}
      onChange={tab => tab !== value.tab && onChange({ tab, typed: {} })}
      style={styles.tabs}
      itemStyle={[styles.tab, { width: (screen.width - 60) / section.tabs.length }]}
    />
    {section.tabs[value.tab]!.items.map(({ key, title, placeholder, text }) =>
      text ? (
        <View key={key} style={styles.note}>
          <Icon name="question-circle" size={18} color={Colors.text_lv3} />
          <Text style={styles.text}>{text.join('\n')}</Text>
        </View>
      ) : (
        <TextField
          key={key}
          decimal
          accessibilityLabel={title}
          left={<Text style={texts.rowTitle}>{title}</Text>}
          placeholder={placeholder}
          value={value.typed[key] ?? ''}
          onChange={typed => onChange({ ...value, typed: { ...value.typed, [key]: typed } })}
          style={styles.score}
        />
      ),
    )}
  </FieldFrame>
);

/**
 * The form's padding of 30 on either side is the 60 subtracted for the tabs' width, so the two
 * have to change together.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: 30, paddingBottom: 30 },
  tabs: { marginTop: 10 },
  tab: { paddingVertical: 6 },
  score: { textAlign: 'right' },
  note: { flexDirection: 'row', gap: 8, marginTop: 16 },
  text: { ...texts.text, flex: 1, color: Colors.text_lv3 },
});
