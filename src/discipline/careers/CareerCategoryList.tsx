import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { EntryList } from '../EntryList';
import type { CareerItem } from './Career';
import { searchAllCategories, searchCareers, searchCategories } from './queries';

const { navigate } = NavigationService;

/** From the top categories down to the careers. */
const levels = {
  LocalCategories: { load: () => searchAllCategories(), next: 'Categories' },
  Categories: { load: searchCategories, next: 'Careers' },
  Careers: { load: searchCareers, next: undefined },
} as const;

interface Props {
  /** The level; the top one without it. */
  pageType?: keyof typeof levels;
  /** What was chosen on the level above. */
  categoryKey?: string;
  title?: string;
  /** The names on the way here, as page views have them. */
  gaKey?: string;
  /** The same for the header of the career's page. */
  path?: string;
}

/** One level of the catalogue of careers. */
export function CareerCategoryList({ pageType = 'LocalCategories', categoryKey = '', title, gaKey, path }: Props) {
  const { load, next } = levels[pageType];
  const isTop = pageType === 'LocalCategories';
  const items = useLoad<{ category: string }, CareerItem[]>(load, { category: categoryKey });
  usePageView(isTop ? 'career_home' : `career_${gaKey}`);

  function open({ key, name, cnName }: CareerItem) {
    const way = {
      gaKey: isTop ? cnName : `${gaKey}_${name}`,
      path: path ? `${path}/${title}` : title,
    };
    if (next)
      navigate({ routeName: 'career_categories', params: { categoryKey: key, title: name, pageType: next, ...way } });
    else
      navigate({
        routeName: 'career_home',
        params: { careerKey: key, careerName: name, careerCnName: cnName, ...way },
      });
  }
  return (
    <NavigationView title={title || I18n.t.career}>
      <Loaded from={items}>
        {all => (
          <EntryList
            entries={all}
            iconOf={next ? undefined : ({ logoUrl }) => logoUrl}
            onPress={open}
            emptyText="该职位还没数据，正在建设中..."
          />
        )}
      </Loaded>
    </NavigationView>
  );
}
