/*
 * Collects the basic facts and scores for a score assessment in one form, whose fields and checks
 * follow the rules of the province. The form starts from `store.info` and keeps its own values;
 * only a valid submit writes them back and moves on to the preferences. `Electives` works on the
 * current form values, so a change of batch or division shows at once in which electives are
 * offered and missing. The pages for extra points get the same store and don't pass through this
 * form.
 */
import { StyleSheet, View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { ChipsField } from '#/widgets/form/ChipsField';
import { LinkField } from '#/widgets/form/LinkField';
import { type FieldProps, required, useForm } from '#/widgets/form/useForm';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { Row } from '#/widgets/lists/Row';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { NextBar } from '../frame/Step';
import choices from '../options/gaokao-score.json';
import { PointsField } from './PointsField';
import type { BasicInfo, ScoreRun } from './run';
import { ScoreStep } from './ScoreStep';

const wrong = '分数填写错误';

/** The scores, as far as the province asks for them. */
export function ScoreBasicInfo({ store }: ScoreRun) {
  const { rules } = store;
  // An empty score passes, so a subject left out doesn't hold up the submit. With a highest of
  // 150, 150 and null pass and 151 is wrong.
  const isAbove = (highest: number) => (score: number | null) => (score && score > highest ? wrong : undefined);
  const form = useForm<BasicInfo>(
    store.info,
    {
      benke_or_zhuanke: rules.hasBatches ? [required('请选择批次')] : [],
      division: [required('请选择文理科')],
      score: [
        (score, info) => {
          // Depends on the batch in the form, so it is worked out at each check. While the batch
          // is open there is no highest and this rule stays silent, leaving the fault to the
          // batch. With a highest of 750, 750 passes, while 751 and an empty score fail.
          const highest = rules.highestTotal(info);
          if (!rules.hasTotal || highest === undefined || (score && score <= highest)) return undefined;
          return `必须小于${highest}大于0`;
        },
      ],
      ...Object.fromEntries(rules.subjects.map(({ name, highest }) => [name, [isAbove(highest)]])),
      xuankao: [(_, info) => (rules.hasElectives(info) && rules.missingElectives(info).length ? wrong : undefined)],
      kind: [required('请选择预估分或实际分')],
    },
    info => {
      // Has to come before the navigation, since the next screen is given nothing but the store.
      store.info = info;
      NavigationService.navigate({ routeName: 'assessment_fenshu_preference', params: { store } });
    },
  );
  return (
    <ScoreStep title="信息填写" bar={<NextBar onPress={form.submit} />}>
      <KeyboardAwareScrollView contentContainerStyle={styles.page}>
        <View style={styles.fields}>
          {rules.hasBatches && (
            <ChipsField label="批次" options={choices.batches} {...form.field('benke_or_zhuanke')} />
          )}
          {rules.hasDivisions && (
            <ChipsField label="选择文理生" options={choices.divisions} {...form.field('division')} />
          )}
          {rules.hasTotal && <PointsField label="高考分数" placeholder="请填写高考分数" {...form.field('score')} />}
          {rules.subjects.map(({ name, title }) => {
            // `fault` is taken out because `field` is spread last below and would otherwise
            // overwrite the fault worked out for a missing score.
            const { fault, ...field } = form.field(name);
            return (
              <PointsField
                key={name}
                label={title}
                placeholder="请填写高考分数"
                // A missing score is only pointed out.
                fault={fault ?? (form.hasFailed && !field.value ? wrong : undefined)}
                {...field}
              />
            );
          })}
          {rules.hasElectives(form.values) && <Electives rules={rules} info={form.values} {...form.field('xuankao')} />}
          <ChipsField label="分数类型" options={choices.scoreTypes} {...form.field('kind')} />
        </View>
        <Row
          title="自主招生"
          onPress={() =>
            NavigationService.navigate({ routeName: 'assessment_fenshu_zizhuzhaosheng', params: { store } })
          }
        />
        <Row
          title="加分项"
          onPress={() => NavigationService.navigate({ routeName: 'assessment_fenshu_jiafenxiang', params: { store } })}
        />
      </KeyboardAwareScrollView>
    </ScoreStep>
  );
}

/**
 * `info` has the type of the store's, but is handed the values of the form, which may not be
 * submitted yet.
 */
interface ElectivesProps extends FieldProps<BasicInfo['xuankao']>, Pick<ScoreRun['store'], 'rules' | 'info'> {}

/** The level reached in each elective. Once there are enough, one has to go before another can come. */
function Electives({ rules, info, value: chosen, onChange, fault }: ElectivesProps) {
  // Decides which rows show the fault. If the division demands one subject that isn't chosen, only
  // that row is marked; once the demanded ones are there but 2 of 3 are chosen, all the unchosen
  // rows are.
  const missing = rules.missingElectives(info);
  return rules.electives.map(({ key, name }) => {
    const own = chosen.find(one => one.xuankao_kemu_key === key);
    function setLevel(level: string) {
      const entry = { xuankao_kemu_ch: name, xuankao_kemu_key: key, xuankao_kemu_level: level };
      // A new level replaces the entry in its place, so the number of chosen electives grows only
      // for a subject without one.
      onChange(own ? chosen.map(one => (one === own ? entry : one)) : [...chosen, entry]);
    }
    const drop = () => onChange(chosen.filter(one => one !== own));
    const open = () =>
      ActionSheet.choose(
        [
          ...rules.electiveLevels.map(level => ({ text: level, run: () => setLevel(level) })),
          ...(own ? [{ text: '取消选择', destructive: true, run: drop }] : []),
        ],
        name,
      );
    return (
      <LinkField
        key={key}
        label={name}
        placeholder="请选择等级分"
        icon="angle-down"
        value={own?.xuankao_kemu_level}
        fault={missing.includes(key) ? fault : undefined}
        onPress={() => (own || chosen.length < rules.electiveCount) && open()}
      />
    );
  });
}

const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  fields: { paddingHorizontal: pageEdge, marginBottom: 20 },
});
