/*
 * Shows what a foreign institute asks of applicants, what it costs, and the cases and offers of
 * others. Everything comes from the institute handed in; nothing is loaded here. The figures
 * become pairs of a title and a content for `TitledSections`, while cases and offers become strips
 * of cards whose links report an event and then open the full list for the same institute.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CaseCard, openCase } from '#/cards/CaseCard';
import { OfferItem, openOffer } from '#/cards/OfferItem';
import { StewardButton } from '#/cards/StewardButton';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { percent } from '#/core/figures';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { RingChart } from '#/widgets/charts/RingChart';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { Icon } from '#/widgets/icons/Icon';
import { Facts } from '#/widgets/lists/Facts';
import { shareBar, TitledSections } from '#/widgets/lists/TitledSections';
import { AskAndShare } from './AskAndShare';
import { CardStrip, Preview } from './CardStrip';
import { ForeignHeader } from './ForeignHeader';

type Fact = { title: string; value: string | number };
/**
 * `Facts` takes a `label` where the institute's data has a `title`; tests and costs are both
 * renamed here.
 */
const toRows = (facts: Fact[]) => facts.map(({ title: label, value }) => ({ label, value }));

/** What it takes and costs to study at a foreign institute, and how others came there. */
export const ForeignApplication = observer(({ institute }: { institute: Institute }) => {
  const { t } = I18n;
  // These users are shown neither cases nor offers, however many the institute has.
  const { isBenKeLiuXue } = useAppState().userState;
  const { docId, slug, cases, offers } = institute;
  // Shared by both lists, so that each opens narrowed to this institute by id and slug.
  const ofInstitute = { instituteID: docId, instituteSlug: slug };
  // `goAbroadInfo` must be present, and its lists must be arrays even when empty, since their
  // lengths are read below without a check.
  const { selectivity, sat, act, acceptanceRate, percentAdmittedWhoEnroll, highschoolClass, cost } =
    institute.goAbroadInfo;

  // The label is the optional prefix followed by the institute. For the slug `us.x`, opening the
  // cases reports `case_filter_institute_ex_us.x`, and the steward's button `institute_ex_us.x`.
  const report = (action: string, before = '') =>
    Analytics.sendGAIEvent('operation', action, `${before}institute_ex_${slug}`);
  // Reported before the page changes, as in `openOffers`.
  function openCases() {
    report('redirect', 'case_filter_');
    NavigationService.navigate({ routeName: 'case_study_list', params: ofInstitute });
  }
  function openOffers() {
    report('redirect', 'offer_filter_');
    NavigationService.navigate({
      routeName: 'offer_list',
      params: { ...ofInstitute, withAddOffer: true, gaPrefix: `institute_ex_${slug}_oversea` },
    });
  }
  // A section without data gets `false` as its content. The comparisons with 0 matter: a bare
  // length would leave the number 0, which React Native cannot draw outside a `Text`. Tests and
  // costs add two lengths, so one filled list is enough to show the section. The steward's button
  // stands after the scroll view and so stays in place while the page scrolls.
  return (
    <NavigationView title={t.institute_abroad_application} right={<AskAndShare institute={institute} />}>
      <ScrollView style={styles.page}>
        <ForeignHeader institute={institute} />
        <TitledSections
          sections={[
            ['institute_selectivity', selectivity > 0 && <Stars count={selectivity} />],
            [
              'institute_standard_test',
              sat.length + act.length > 0 && <Facts look="chip" rows={toRows([...sat, ...act])} />,
            ],
            ['institute_acceptance_rate', shareBar(acceptanceRate)],
            ['institute_percent_admitted_who_enroll', shareBar(percentAdmittedWhoEnroll)],
            ['institute_about_applicants', highschoolClass.length > 0 && <Rings shares={highschoolClass} />],
            [
              'institute_tuition_and_cost',
              cost.inState.length + cost.outOfState.length > 0 && (
                <>
                  <Costs label={t.institute_in_state} costs={cost.inState} />
                  <Costs label={t.institute_out_of_state} costs={cost.outOfState} />
                </>
              ),
            ],
          ]}
        />
        {!isBenKeLiuXue && cases.length > 0 && (
          <Preview title={t.cases} more={{ text: t.institute_more_cases, onPress: openCases }}>
            <CardStrip>
              {cases.map(one => (
                <CaseCard key={one.id} caseStudy={one} onPress={openCase} />
              ))}
            </CardStrip>
          </Preview>
        )}
        {!isBenKeLiuXue && offers.length > 0 && (
          <Preview title="Offer" more={{ text: t.institute_more_offers, onPress: openOffers }}>
            <CardStrip>
              {offers.map(one => (
                <OfferItem key={one.offerID} offer={one} onPress={openOffer} />
              ))}
            </CardStrip>
          </Preview>
        )}
      </ScrollView>
      <StewardButton label="需要更多资源？" onPress={() => report('redirect_intercom')} />
    </NavigationView>
  );
});

/**
 * Always draws five stars and fills those whose place, counted from 0, is below `count`. A count
 * of 3 fills places 0, 1 and 2; 3.5 fills four, and anything above 5 still fills five.
 */
const Stars = ({ count }: { count: number }) => (
  <View style={styles.stars}>
    {[0, 1, 2, 3, 4].map(place => (
      <Icon key={place} name={place < count ? 'star' : 'star-o'} size={24} color={Colors.globalYellow} />
    ))}
  </View>
);

/**
 * Each value is a share between 0 and 1, as the rest of the ring is `1 - value`: 0.25 gives a
 * slice of 0.25 and a pale one of 0.75. Titles serve as keys and so must differ within the list.
 */
const Rings = ({ shares }: { shares: { title: string; value: number }[] }) => (
  <View style={styles.row}>
    {shares.map(({ title, value }) => (
      <View key={title} style={styles.ring}>
        <RingChart
          size={60}
          slices={[
            { value, color: '#24a8ff' },
            { value: 1 - value, color: '#D3EEFF' },
          ]}
        />
        <Text style={styles.text}>{percent(value)}</Text>
        <Text style={styles.text}>{title}</Text>
      </View>
    ))}
  </View>
);

/**
 * Checks its own list again, because the section is shown when only one of the two has costs; the
 * label of the empty one must not appear.
 */
const Costs = ({ label, costs }: { label: string; costs: Fact[] }) =>
  costs.length > 0 && (
    <View style={styles.row}>
      <Text style={[styles.text, styles.label]}>{label}:</Text>
      <View style={{ flex: 1 }}>
        <Facts look="tile" rows={toRows(costs)} />
      </View>
    </View>
  );

/**
 * `flex: 1` gives all rings in the row the same width. The fixed width of `label` lines up the
 * costs of both groups.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Colors.ground },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  row: { flexDirection: 'row' },
  ring: { flex: 1, alignItems: 'center', gap: 4 },
  text: { ...texts.text, textAlign: 'center', color: Colors.text_lv2 },
  label: { width: 44, marginTop: 6, textAlign: 'left' },
});
