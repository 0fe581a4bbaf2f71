/*
 * Shows one company, loaded by its slug, under two tabs: openings and information. The openings
 * list is mounted before a tab is chosen, and its first result decides where the page starts: on
 * the openings if there are some, on the information if there are none or the request fails. Until
 * then the tab bar stays hidden. The feedback and share buttons need the company's name and slug,
 * so they wait for the loaded value.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CompanyItem } from '#/cards/CompanyItem';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { openLink } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useLoad } from '#/core/useLoad';
import { type Company, getCompany } from '#/data/content/institute/companies';
import { I18n } from '#/i18n/I18n';
import { OpportunityNavList } from '#/opportunity/list/OpportunityNavList';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { DeletedContentView, EmptyContentView } from '#/widgets/lists/emptyViews';
import { type FactOf, rows } from '#/widgets/lists/Facts';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { TextTabBar } from '#/widgets/tabs/TextTabBar';

async function load(variables: { slug: string }) {
  const company = await getCompany(variables);
  // A record without a slug counts as no company. Turned into null, it makes `Loaded` show the
  // deleted notice and not a page of blanks.
  return company?.slug ? company : null;
}

/** A company: what it offers now, and who it is. */
export const CompanyPage = observer(({ slug }: { slug: string }) => {
  const company = useLoad(load, { slug });
  return (
    <NavigationView title={I18n.t.company_details} right={company.value ? <BarItems company={company.value} /> : null}>
      <Loaded from={company} missing={<DeletedContentView />}>
        {one => <Tabs company={one} />}
      </Loaded>
    </NavigationView>
  );
});

/**
 * The name goes along to the feedback form as its default text, so that the report says which
 * company it is about.
 */
const BarItems = ({ company: { name, slug } }: { company: Company }) => (
  <>
    <RightItem
      titleContent={{ iconName: 'info-circle', iconSize: 22, label: I18n.t.profile_feedbacks }}
      handler={() => NavigationService.navigate({ routeName: 'feedback', params: { defaultValue: name } })}
    />
    <ShareItem
      icon="share-square-o"
      content={{ title: name, link: `${settings.siteHost}company/${slug}`, thumbImageUrl: 'QvLogo' }}
    />
  </>
);

/**
 * The order matters: a tab is known by its index here, and `Tabs` starts with 0 or 1 and compares
 * with 1 to show the information. `as const` keeps the titles literal, so that they can index
 * `I18n.t`.
 */
const tabs = [
  { title: 'openings_jobs', view: 'company_job' },
  { title: 'company_info', view: 'company_briefintro' },
] as const;

function Tabs({ company }: { company: Company }) {
  /** None until it is known whether there are openings. */
  const [tab, setTab] = useState<number>();
  // Takes effect only while no tab is chosen. The openings list is mounted anew on each return to
  // its tab and reports its result again; without `??` an empty list would throw the reader
  // straight back to the information. With `||` a chosen tab 0 would count as none.
  const startWith = (first: number) => setTab(chosen => chosen ?? first);
  // Counted once on mount, before the first tab is known. `startWith` sends nothing, so a page
  // that settles on the information still counts as one view of the openings.
  useEffect(() => {
    Analytics.sendGAIView(tabs[0].view);
  }, []);

  // Unlike `startWith`, this replaces an earlier choice and counts a view for each change.
  function turnTo(index: number) {
    setTab(index);
    Analytics.sendGAIView(tabs[index]?.view);
  }
  // While `tab` is undefined the second condition falls through to the openings list, which has to
  // be mounted for `onLoad` or `onFail` to settle the tab. The first condition compares with
  // undefined because tab 0 is falsy and needs the bar too.
  return (
    <>
      <CompanyItem company={company} />
      <View style={sharedStyles.separator} />
      {tab !== undefined && (
        <TextTabBar
          tabLabels={tabs.map(({ title }) => I18n.t[title])}
          defaultSelectedIndex={tab}
          onSelectedChanged={turnTo}
        />
      )}
      {tab === 1 ? (
        <Information company={company} />
      ) : (
        <OpportunityNavList
          needNav={false}
          opportunityKindKey="home"
          instituteSlug={company.slug}
          style={styles.ground}
          ItemSeparatorComponent={Gap}
          ListEmptyComponent={<EmptyContentView text={I18n.t.opportunity_v2_no_opportunity} style={styles.ground} />}
          onLoad={(_, openings) => startWith(openings ? 0 : 1)}
          onFail={() => startWith(1)}
        />
      )}
    </>
  );
}

const Gap = () => <View style={styles.gap} />;

/** The dialler knows the full-width brackets around an area code only in their narrow form. */
const call = (number: string) => openLink(`tel://${number.replace('（', '(').replace('）', ')')}`);

/**
 * Built on each call, so the labels are read in the language of the moment. A value is given as a
 * path into the company or as a function: industries named 软件 and 银行 become the single text "软件
 * 银行". The optional third element adds behaviour, here dialling on a press.
 */
const information = (): FactOf<Company>[] => [
  [I18n.t.company_full_name, 'native_name'],
  [I18n.t.company_website, 'official_website'],
  [I18n.t.company_headquarters, 'company.headquarters'],
  [I18n.t.company_founded, 'info.founding_year'],
  [I18n.t.company_size, ({ size }) => size],
  [I18n.t.company_industry, ({ industries }) => industries.map(({ name }) => name).join(' ')],
  [I18n.t.address, 'info.address'],
  [I18n.t.tel_no, 'info.phone', { onPress: call }],
  [I18n.t.email, 'info.email'],
];

/**
 * Each text is compared with the empty string before its card is built, so that no title stands
 * above nothing.
 */
const Information = ({ company }: { company: Company }) => (
  <ScrollView style={styles.ground}>
    <TitledCard rows={rows(company, information())} look="icon" />
    {company.introduction !== '' && (
      <TitledCard title={I18n.t.company_introduction}>
        <Text style={styles.text}>{company.introduction}</Text>
      </TitledCard>
    )}
    {company.culture !== '' && (
      <TitledCard title={I18n.t.company_culture}>
        <Text style={styles.text}>{company.culture}</Text>
      </TitledCard>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.ground },
  gap: { height: 8, backgroundColor: Colors.ground },
  text: { ...texts.text, color: Colors.text_lv2 },
});
