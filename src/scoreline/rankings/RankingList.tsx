/*
 * Shows one ranking at a time and lets the user switch to others without leaving the page. The
 * ranking shown is local state: the props choose the first, and each choice in `Filter` replaces
 * it. Title, search, sharing and statement follow that state. `RankedList` is keyed by the entry
 * key, so a switch mounts it anew and forgets the year chosen before.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { SearchItem } from '#/widgets/frame/barItems';
import { ListMenu } from '#/widgets/frame/ListMenu';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { OptionGroupClass } from '#/widgets/pickers/options';
import { type ConfiguredRanking, categoriesOf } from './configuration';
import { RankedList } from './RankedList';
import { rankingOf } from './rankingTable';

interface Props {
  /** Either of a ranking's keys. */
  rankingKey: string;
  kind?: string;
}

/** One ranking, under a filter that leads to the user's others. */
export const RankingList = observer(({ rankingKey, kind }: Props) => {
  const { t } = I18n;
  const { rankingStore, userState } = useAppState();
  // The props count only at mount; new ones don't change the ranking on a mounted page.
  const [ranking, show] = useState(() => rankingOf(rankingKey, kind));
  // Named after the key with which the page was opened, whichever ranking is chosen later.
  usePageView(`rank_${rankingKey}`);

  // Without a value until the store has loaded; the page shows its list meanwhile, just without
  // the filter.
  const categories = rankingStore.value && categoriesOf(rankingStore.value, userState.scene);
  // Undefined when the ranking isn't among those for the user's scene. The share title then lacks
  // its first part and the dash, and the filter starts with nothing selected.
  const name = categories?.flatMap(({ next }) => next).find(one => one.key === ranking.entryKey)?.title;
  const shown = { rankingKey: ranking.entryKey, kind: ranking.kind };
  return (
    <NavigationView
      title={t.rankings}
      right={
        <>
          {ranking.kind === 'institute' && (
            <SearchItem
              label={t.search_institute_you_are_interested_in}
              to={{ routeName: 'ranking_search', params: shown }}
            />
          )}
          <ListMenu
            share={{
              title: [name, t.rankings_share_title].filter(Boolean).join('-'),
              link: `${settings.siteHost}school-cn/list/${ranking.key}?kind=${ranking.kind}`,
            }}
            statement={{
              type: 'ranking_list',
              rankingKey: ranking.entryKey,
              rankingKind: ranking.kind,
              gaKey: `rank_${rankingKey}_info`,
            }}
          />
        </>
      }
      options={{ shadow: false }}
    >
      {categories && categories.length > 0 && (
        <Filter
          categories={categories}
          selected={name && ranking.entryKey}
          onChoose={one => show(rankingOf(one.key, one.kind))}
        />
      )}
      <RankedList key={ranking.entryKey} ranking={ranking} />
    </NavigationView>
  );
});

interface FilterProps {
  categories: ReturnType<typeof categoriesOf>;
  /** Absent while a ranking shows that isn't among them. */
  selected?: string;
  onChoose: (ranking: ConfiguredRanking) => void;
}

/** Its options stay as they are when the service's come again. */
function Filter({ categories, selected, onChoose }: FilterProps) {
  // Built once, because the group holds the selection. Later `categories` and `selected` therefore
  // don't reach it.
  const [group] = useState(() => {
    const rankings = new OptionGroupClass(categories);
    if (selected) rankings.setSelectedByLastKey(selected);
    return rankings;
  });
  // With a ranking selected no default title is given; otherwise the menu is headed by the general
  // word for categories. The cast relies on the chosen option's record being a ranking from a
  // category's `next`, since `onChoose` reads its `key` and `kind`.
  return (
    <FilterMenu
      options={[group]}
      defaultOptionsTitle={selected ? [] : [I18n.t.ranking_category]}
      onSelectedChanged={option => onChoose(option.record as ConfiguredRanking & typeof option.record)}
    />
  );
}
