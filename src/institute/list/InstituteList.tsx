/*
 * Lists institutes under three filters and either opens the page of the tapped one or hands it to
 * the caller. One InstituteFilters lives as long as the component: Filtered loads it, each choice
 * goes to its `follow`, which renews the dependent filters, and the list then requests with the
 * variables computed from them. The search in the bar gets matching parameters, so that an
 * institute found there opens on the same tab.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { InstituteItem } from '#/cards/InstituteItem';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { SearchItem } from '#/widgets/frame/barItems';
import { ListMenu } from '#/widgets/frame/ListMenu';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { Filtered } from '#/widgets/lists/FilteredList';
import type { OptionGroupClass, SingleOptionClass } from '#/widgets/pickers/options';
import { kindOf } from '../kinds';
import { InstituteFilters, type Preset } from './InstituteFilters';
import { listInstitutes } from './queries';

/**
 * Whatever the component doesn't take out by name goes on to the filters as their preset, so a new
 * property of the list itself has to be named there too.
 */
interface Props extends Preset {
  /**
   * An empty title counts as none and gives way to the default.
   */
  navTitle?: string;
  /** Codes of countries that are left out. */
  excludeCountry?: string[];
  /** The tab on which the pages of the institutes open. */
  institute_page_defaultTab?: string;
  /** Gets the chosen institute, whose page then stays closed. */
  onSelect?: (institute: Institute) => void;
}

/** In one piece where the title takes two lines. */
const BY_SUBJECT = [...'专业排名'].join('\u2060');

/** Without an area before it, a field of study says that it ranks by subject. */
const titleFor = (discipline: OptionGroupClass) => (choice: SingleOptionClass | undefined, place: number) => {
  // With the area hidden, the field of study stands at place 0, and 物理 would become 物理专业排名. The
  // option for institutes as a whole has an empty key and keeps its plain title.
  const title = choice?.title ?? '';
  return place === 0 && choice?.group === discipline && choice.key ? title + BY_SUBJECT : title;
};

/** Institutes by area, field of study and ranking. */
export const InstituteList = observer(
  ({ navTitle, excludeCountry, institute_page_defaultTab, onSelect, ...preset }: Props) => {
    const { accountInfo } = useAppState();
    // Made once, on the first render. Later changes of the props don't reach the filters, and the
    // user's choices survive each new render.
    const [filters] = useState(() => new InstituteFilters(preset));
    usePageView('institute_list');

    // Only this tab is passed on to the institute's page; with another value the page opens as
    // usual.
    const toEntrance = institute_page_defaultTab === 'entrance_channel';
    // Only the foreign kind has parts by aim: `graduate_abroad` gives `phdApplications`. Without
    // an account, or with an aim that the table lacks, this is undefined and the page decides.
    const entranceTab = kindOf('').entranceTabByAim[accountInfo?.account.orientation_aim ?? ''];

    const open = ({ slug }: Institute) =>
      NavigationService.navigate({
        routeName: 'institute',
        params: {
          slug,
          ...(toEntrance && { defaultTab: institute_page_defaultTab, entranceChannelTabKey: entranceTab }),
        },
      });
    // Without a callback the search page opens the institute itself, so for the entrance channel
    // it needs the tab and its part instead.
    const search = toEntrance
      ? { institute_page_defaultTab, institute_page_entrance_channel_tab_key: entranceTab }
      : { onSelectedInstitute: onSelect };

    // `load` is an arrow function and can be handed over as it is, while `follow` is a method and
    // needs the wrapper to keep its `this`.
    return (
      <NavigationView
        title={navTitle || I18n.t.home_grid_institutes}
        right={
          <>
            <SearchItem
              label={I18n.t.search_institute_you_are_interested_in}
              to={{ routeName: 'institute_search', params: search }}
            />
            <ListMenu
              share={{ title: '学校列表', link: `${settings.siteHost}ranking-cn/` }}
              statement={{ type: 'institute_list' }}
            />
          </>
        }
        options={{ shadow: false }}
      >
        <Filtered
          load={filters.load}
          menu={{ titleFor: titleFor(filters.discipline) }}
          onChoose={(_filter, _title, option) => filters.follow(option)}
        >
          {({ discipline, ranking }) => (
            <BaseFlatList
              // Each ranking is another field of the rows.
              key={`${discipline} ${ranking}`}
              request={listInstitutes}
              variables={{ ...filters.variables, exclude_country: excludeCountry }}
              keyExtractor={({ slug }) => slug}
              renderItem={({ item }) => (
                <InstituteItem
                  institute={item}
                  rankingKey={ranking}
                  fosKey={discipline}
                  whenTapped={onSelect ?? open}
                />
              )}
            />
          )}
        </Filtered>
      </NavigationView>
    );
  },
);
