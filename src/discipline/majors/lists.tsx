/*
 * Leads from the disciplines to the majors of one of them and on to the page of a major. Each list
 * does its own navigation unless it is given onSelectItem, which then takes its place.
 * FosCategoryList uses this itself: it opens the list of majors with a callback of its own.
 */
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { FieldOfStudyBasicInfo } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { type FosCategoryKey, fosCategoryKeys, getCategories } from '#/data/content/fos/majors';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { EntryList } from '../EntryList';

const { navigate } = NavigationService;

interface CategoryProps {
  /** The majors' pages then tell examinees more. */
  isFromC2C?: boolean;
  /** Gets the chosen category, whose majors then stay closed. */
  onSelectItem?: (categoryKey: FosCategoryKey) => void;
}

/** The disciplines into which all majors are sorted. */
export function FosCategoryList({ isFromC2C, onSelectItem }: CategoryProps) {
  // The list below takes its entries from fosCategoryKeys and their translations, not from the
  // loaded value, so the order of the keys is the order on screen.
  const majors = useLoad(getCategories);
  usePageView('fos_home');

  // Passed on to the list of majors as its onSelectItem, because that list knows nothing of
  // isFromC2C and could not hand it to the major's page.
  const openMajor = ({ key: fosKey, name: fosName }: FieldOfStudyBasicInfo) =>
    navigate({ routeName: 'field_of_study', params: { fosKey, fosName, isFromC2C } });
  const openCategory = (fosCategoryKey: FosCategoryKey) =>
    navigate({ routeName: 'fos_list', params: { fosCategoryKey, onSelectItem: openMajor } });
  return (
    <NavigationView title={I18n.t.fos_discipline}>
      <Loaded from={majors}>
        {() => (
          <EntryList
            entries={fosCategoryKeys.map(key => ({ key, name: I18n.t[`fos_category_${key}`] }))}
            iconOf={({ key }) => key}
            onPress={({ key }) => (onSelectItem ?? openCategory)(key)}
          />
        )}
      </Loaded>
    </NavigationView>
  );
}

interface ListProps {
  fosCategoryKey: FosCategoryKey;
  /** Gets the chosen major, whose page then stays closed. */
  onSelectItem?: (major: FieldOfStudyBasicInfo) => void;
}

/** The majors of a discipline. */
export function FosList({ fosCategoryKey, onSelectItem }: ListProps) {
  const majors = useLoad(getCategories);
  // Takes the Chinese name whatever the language, so that a discipline is reported under one name.
  // The key is used whole: medicine_category looks up fos_category_medicine_category.
  usePageView(`fos_${I18n.tcn[`fos_category_${fosCategoryKey}`]}`);

  // Runs when the list was opened without onSelectItem. The view is reported under the keys of
  // discipline and major before the page changes.
  function open({ key: fosKey, name: fosName }: FieldOfStudyBasicInfo) {
    Analytics.sendGAIView(`fos_${fosCategoryKey}_${fosKey}`);
    navigate({ routeName: 'field_of_study', params: { fosKey, fosName } });
  }
  // A discipline that the loaded majors do not contain shows an empty list.
  return (
    <NavigationView title={I18n.t.fos_major}>
      <Loaded from={majors}>
        {all => (
          <EntryList
            entries={all[fosCategoryKey] ?? []}
            iconOf={({ iconURL }) => iconURL}
            onPress={onSelectItem ?? open}
          />
        )}
      </Loaded>
    </NavigationView>
  );
}
