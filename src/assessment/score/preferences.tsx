/*
 * Collects the optional preferences of a run and sends the run for analysis. The main form links
 * to three pages, each of which gets the same store object and writes its answer straight into it,
 * so nothing has to be passed back. Sending reads whatever the store holds by then, puts the id
 * from the service into it and opens the report under that id.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useLoad } from '#/core/useLoad';
import { fosCategoryKeys, getCategories } from '#/data/content/fos/majors';
import { regions } from '#/data/content/regions';
import { I18n } from '#/i18n/I18n';
import { ChipsField } from '#/widgets/form/ChipsField';
import { Loaded } from '#/widgets/frame/Loaded';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { Row } from '#/widgets/lists/Row';
import { ChoosingPage } from '../choice/ChoosingPage';
import { grow, keysOf } from '../choice/options';
import { NextBar } from '../frame/Step';
import choices from '../options/gaokao-score.json';
import { type ScoreRun, send } from './run';
import { ScoreStep, scoreFlow } from './ScoreStep';

/**
 * Titles with their route names. The names must match the keys of the route table, since a press
 * navigates by them.
 */
const pages = [
  ['地域偏好', 'assessment_fenshu_preferred_province'],
  ['专业偏好', 'assessment_fenshu_preferred_fos'],
  ['优先选择', 'assessment_fenshu_preferred_kind'],
] as const;

/** The last form: it sends the whole run, once. */
export function ScorePreferences({ store }: ScoreRun) {
  // Set only after a successful send. A failed one leaves it false, so the button works again;
  // after success, coming back from the report finds the button without a handler.
  const [isSent, setSent] = useState(false);
  const { run, busy } = useAction(async () => {
    // Must finish before the address is built, because it fills store.id: an id of s1 gives a
    // report address ending in ?id=s1.
    await send(store);
    setSent(true);
    const urlConfig = { type: 'pre_build', url: `/ceping/gaokao-score-m/volunteer-form?id=${store.id}` };
    NavigationService.navigate({ routeName: 'assessment_fenshu_report', params: { urlConfig } });
  });
  return (
    <ScoreStep
      title="偏好设置"
      busy={busy}
      bar={<NextBar title="开始分析" onPress={isSent ? undefined : () => run()} />}
    >
      {pages.map(([title, routeName]) => (
        <Row
          key={routeName}
          title={title}
          onPress={() => NavigationService.navigate({ routeName, params: { store } })}
        />
      ))}
    </ScoreStep>
  );
}

/**
 * Two levels, regions above their provinces. Only the region titles are translated by key;
 * provinces bring their own names.
 */
const getProvinces = () =>
  grow({
    options: regions.map(region => ({
      key: region.key,
      title: I18n.t[region.key],
      options: region.provinces.map(({ key, name }) => ({ key, title: name })),
    })),
  });

export const PreferredProvinces = ({ store }: ScoreRun) => (
  <ChoosingPage
    flow={scoreFlow('地域偏好')}
    title="请选择你的省份（可多选）"
    options={getProvinces()}
    ticked={store.provinces ?? []}
    ifNone
    onDone={chosen => {
      // The store starts with null here, so null means the page was never completed, whatever the
      // keys are afterwards.
      store.provinces = keysOf(chosen);
      NavigationService.goBack();
    }}
  />
);

async function getMajorTree() {
  const majors = await getCategories();
  // Turns an empty result into a failure, so that the page's loader has an error to deal with
  // instead of a tree without majors.
  if (!majors) throw new Error('No majors');
  return grow({
    options: fosCategoryKeys.map(key => ({
      key,
      title: I18n.t[`fos_category_${key}`],
      options: majors[key].map(major => ({ key: major.key, title: major.name })),
    })),
  });
}

export const PreferredMajors = observer(({ store }: ScoreRun) => {
  const majors = useLoad(getMajorTree);
  const title = '专业偏好';
  // The choosing page needs its options from the start, so until the tree is there the plain frame
  // shows the state of loading.
  if (!majors.value) {
    return (
      <ScoreStep title={title}>
        <Loaded from={majors}>{() => null}</Loaded>
      </ScoreStep>
    );
  }
  return (
    <ChoosingPage
      flow={scoreFlow(title)}
      title="请选择你的兴趣专业（可多选）"
      options={majors.value}
      ticked={store.majors}
      ifNone
      onDone={chosen => {
        store.majors = keysOf(chosen);
        NavigationService.goBack();
      }}
    />
  );
});

/** Whether the school or the major counts more. */
export function PreferredKind({ store }: ScoreRun) {
  // The store is a plain object, and writing to it draws nothing. This copy makes the chosen chip
  // show.
  const [preference, prefer] = useState(store.preference);
  return (
    <ScoreStep title="优先选择" bar={<NextBar title="完成" onPress={() => NavigationService.goBack()} />}>
      <ScrollView contentContainerStyle={styles.page}>
        <ChipsField
          label="哪项是你报考志愿的优先标准？"
          options={choices.priorities}
          value={preference}
          onChange={key => {
            // Saved at once, not on 完成: leaving by the back button keeps the choice too.
            store.preference = key;
            prefer(key);
          }}
        />
      </ScrollView>
    </ScoreStep>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: pageEdge } });
