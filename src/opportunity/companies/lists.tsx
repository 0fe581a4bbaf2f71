/*
 * Leads from industries to companies and on to a single company, with a search in the header of
 * the lists. Pressing a top industry either opens `industry_list` again with its key, to fetch its
 * parts, or goes straight to `company_list` if it has none. `CompanyList` and `CompanySearch`
 * share the same result list and differ in the filter they give it: an industry key or a text. The
 * search also hands its text to `remember` for the history.
 */
import { ScrollView } from 'react-native';
import { CompanyItem } from '#/cards/CompanyItem';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { testLabel } from '#/core/platform';
import { usePageView } from '#/core/usePageView';
import { getIndustries, searchCompany } from '#/data/content/institute/companies';
import { I18n, type MessageKey } from '#/i18n/I18n';
import type { PictureName } from '#/images/picture';
import { SearchItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { Row } from '#/widgets/lists/Row';
import { HistoryKind, setHistory } from '#/widgets/search/history';
import { SearchPage } from '#/widgets/search/SearchPage';

/**
 * An entry of the built-in first level. Its name is a message key and not a text, so that it is
 * translated when drawn.
 */
interface TopIndustry {
  /**
   * Sent as the `categoryKey` that asks for the parts. An entry with `whole` uses this only to
   * tell the rows apart.
   */
  key: string;
  name: MessageKey;
  icon: PictureName;
  /** It has no parts: its companies go by this key. */
  whole?: string;
}

/**
 * Shown in this order. `key` and `name` are spelled independently, as in `industry_lightindustry`
 * and `industry_light_industry`, so neither can be derived from the other. Without `whole`, a
 * press on 农业 asks `getIndustries` for the parts of `industry_agriculture`; with it, the first
 * entry searches companies by `integrated_enterprise_groups` directly.
 */
const topIndustries: TopIndustry[] = [
  {
    key: 'industry_integratedenterprisegroups',
    name: 'industry_integrated_enterprise_groups',
    icon: 'ic_company_integrated_groups',
    whole: 'integrated_enterprise_groups',
  },
  { key: 'industry_agriculture', name: 'industry_agriculture', icon: 'ic_company_agriculture' },
  { key: 'industry_mining', name: 'industry_mining', icon: 'ic_company_mining' },
  { key: 'industry_lightindustry', name: 'industry_light_industry', icon: 'ic_company_lightindustry' },
  {
    key: 'industry_rawmaterialsprocessing',
    name: 'industry_raw_materials_processing',
    icon: 'ic_company_rawmaterialsprocessing',
  },
  {
    key: 'industry_equipmentproduction',
    name: 'industry_manufacturer_of_equipments',
    icon: 'ic_company_equipmentproduction',
  },
  {
    key: 'industry_resourceprovider',
    name: 'industry_electricity_gas_steam_and_water_supply',
    icon: 'ic_company_resourceprovider',
  },
  {
    key: 'industry_constructionindustry',
    name: 'industry_construction_industry',
    icon: 'ic_company_constructionindustry',
  },
  { key: 'industry_transportation', name: 'industry_transportation', icon: 'ic_company_transportation' },
  {
    key: 'industry_informationtechnology',
    name: 'industry_information_technology',
    icon: 'ic_company_informationtechnology',
  },
  { key: 'industry_services', name: 'industry_services', icon: 'ic_company_services' },
  { key: 'industry_finance', name: 'industry_finance', icon: 'ic_company_finance' },
  { key: 'industry_culture', name: 'industry_culture', icon: 'ic_company_culture' },
  { key: 'industry_others', name: 'industry_others', icon: 'ic_company_others', whole: 'others' },
];

const SearchCompanies = () => (
  <SearchItem label={I18n.t.company_search_placehoder} to={{ routeName: 'company_search' }} />
);

/**
 * Used from both levels. The name travels with the key because `CompanyList` doesn't look it up
 * and needs it for its title.
 */
const openCompanies = (categoryKey: string, categoryName: string) =>
  NavigationService.navigate({ routeName: 'company_list', params: { categoryKey, categoryName } });

/** All industries, or the parts of one. */
export function IndustryList({ categoryKey, name }: { categoryKey?: string; name?: string }) {
  // Both levels count under the same view name.
  usePageView('company');
  // At the top level there is no `name`, so the pressed industry gives the next screen its title:
  // 农业 opens with `industry_agriculture` and the name 农业. A name already given wins over it.
  const open = (key: string, industry: string) =>
    NavigationService.navigate({ routeName: 'industry_list', params: { categoryKey: key, name: name || industry } });
  // Without a key the built-in table is drawn and nothing is requested. With one, the parts are
  // fetched in a single answer: `more` returns false, so reaching the end of the list asks for no
  // further page.
  return (
    <NavigationView title={name || I18n.t.industry} right={<SearchCompanies />}>
      {categoryKey ? (
        <BaseFlatList
          request={getIndustries}
          variables={{ categoryKey }}
          more={() => false}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => (
            <Row title={item.name} separator={false} onPress={() => openCompanies(item.key, item.name)} />
          )}
        />
      ) : (
        <ScrollView contentInsetAdjustmentBehavior="automatic">
          {topIndustries.map(({ key, name: text, icon, whole }) => (
            <Row
              key={key}
              icon={icon}
              title={I18n.t[text]}
              onPress={() => (whole ? openCompanies(whole, I18n.t[text]) : open(key, I18n.t[text]))}
            />
          ))}
        </ScrollView>
      )}
    </NavigationView>
  );
}

/**
 * Either filter may be absent, and the request then carries null for it: a search for 云渚 goes out
 * with `industries: null`. The slug serves both as the key of a row and as the address of the
 * company page, so a company without one is still listed but can't be pressed.
 */
const Companies = (search: { industries?: string[]; q?: string }) => (
  <BaseFlatList
    request={searchCompany}
    variables={search}
    keyExtractor={({ slug }) => slug}
    renderItem={({ item }) => (
      <QvTouchableHighlight
        {...testLabel(item.name)}
        disabled={!item.slug}
        underlayColor={Colors.tapEffectColor}
        onPress={() => NavigationService.navigate({ routeName: 'company_detail', params: { slug: item.slug } })}
      >
        <CompanyItem company={item} />
      </QvTouchableHighlight>
    )}
  />
);

/** The companies of one industry. */
export const CompanyList = ({ categoryKey, categoryName }: { categoryKey: string; categoryName: string }) => (
  <NavigationView
    title={I18n.formatString(I18n.t.company_in_industry_format, categoryName)}
    right={<SearchCompanies />}
  >
    <Companies industries={[categoryKey]} />
  </NavigationView>
);

/**
 * Nobody waits for the history to be stored. A failure costs one history entry and goes to the
 * log; without the catch it would surface as an unhandled rejection, though the search itself is
 * unaffected.
 */
function remember(text: string) {
  setHistory({ kind: HistoryKind.Company, text }).catch(error => logFailure('The search was not remembered', error));
}

/** Searches the companies of all industries. */
export const CompanySearch = () => (
  <SearchPage kind={HistoryKind.Company} placeholder={I18n.t.company_search_placehoder} emptyTip onSearch={remember}>
    {q => <Companies q={q} />}
  </SearchPage>
);
