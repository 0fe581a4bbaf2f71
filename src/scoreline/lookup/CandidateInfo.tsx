/*
 * A form for the candidate's subject group and home province, which starts from what the store
 * holds and writes back on submit. Where it leads depends on the visit: the first time it is
 * replaced by the score tabs, later it just closes and uncovers the page beneath.
 */
import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { provinces } from '#/data/content/regions';
import { FormButton } from '#/widgets/buttons/FormButton';
import { byTitle, ChipsField } from '#/widgets/form/ChipsField';
import { PickField } from '#/widgets/form/PickField';
import { useForm } from '#/widgets/form/useForm';
import { NavigationView } from '#/widgets/frame/NavigationView';
import type { Candidate, ScorelineStore, TabKey } from './ScorelineStore';

/**
 * The Chinese titles are the options themselves.
 */
const kinds = byTitle('文科', '理科');
const places = byTitle(...provinces.map(({ name }) => name));

interface Props {
  store: ScorelineStore;
  /** Opens after a first visit's form. */
  tab?: TabKey;
}

/** Asks for what every look-up needs. Leaving it without "完成" changes nothing. It is Chinese in both languages. */
export function CandidateInfo({ store, tab }: Props) {
  usePageView('fenshuxian_home');
  const { key } = useRoute();
  // A copy of the store's values, so edits stay in the form until they are submitted.
  const start: Candidate = { kind: store.kind, originPlace: store.originPlace };
  const { values, field, submit } = useForm(start, {}, async candidate => {
    // Read before `remember`, while the store still shows whether a place was known; afterwards a
    // first visit could no longer be told from a change.
    const isFirst = !store.originPlace;
    await store.remember(candidate);
    if (isFirst) NavigationService.replace({ routeName: 'scoreline_tab', params: { store, tab } }, 'main', key);
    else NavigationService.close(key);
  });
  return (
    <NavigationView title="高考分数线查询">
      <View style={{ paddingHorizontal: 20 }}>
        <ChipsField label="选择文理分科" options={kinds} {...field('kind')} />
        <PickField label="生源地" options={places} placeholder="选择你的生源地" {...field('originPlace')} />
        <FormButton title="完成" disabled={!values.kind || !values.originPlace} onPress={submit} />
      </View>
    </NavigationView>
  );
}
