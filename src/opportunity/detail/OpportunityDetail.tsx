/*
 * Loads one opportunity and lays it out with header buttons, cards of facts, related items and a
 * bar to apply. What is shown hangs on the loaded value: null takes the header buttons away, and a
 * missing record brings the deleted notice. An id that turns out to belong to a program replaces
 * this screen with that program's. Logging in fetches the record again, while the count of views
 * runs on its own timer, whatever the load does.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OpportunityItemnew } from '#/cards/OpportunityItem';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { countShare, type ShareContent } from '#/core/UMShare';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { HistoryType, saveBrowsingHistory } from '#/data/community/browsingHistory';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { addCollect, getOpportunity, removeCollect, seeOpportunity } from '#/data/content/opportunity/opportunities';
import { getProgram } from '#/data/content/program/programs';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { AdviserBar } from '../AdviserBar';
import { BookmarkStar } from '../BookmarkStar';
import { FactBlock, factsOf, openWebsite } from './facts';
import { Fields, SchoolCard, Similar } from './related';

/**
 * Renames the fields to those of the history. `kind` takes the readable `kind_type`, such as 高校营,
 * and not the raw `camp`.
 */
function remember({ basic: { id: key, organizer: sponsor, name: title, kind_type: kind } }: Opportunity) {
  saveBrowsingHistory({ key, sponsor, title, kind }, HistoryType.Opportunity);
}

/** An opportunity of any kind: what it is, how to take part, and what is related to it. */
export const OpportunityDetail = observer(({ opportunityId }: { opportunityId: string }) => {
  const { userState, uuid: user_id } = useAppState();
  // Identifies this very screen for `replace` below. The load takes time, and another screen may
  // be on top when it ends.
  const { key: screen } = useRoute();
  const opportunity = useLoad(
    async ({ id }: { id: string }) => {
      // The request carries the user's stage, so the state has to be awaited first. Without a
      // state the stage is simply undefined.
      const found = await getOpportunity({ id, stage: (await userState.getUserState())?.stage });
      // Only an opportunity that was found enters the history. The program is looked up when there
      // is none, so an ordinary page makes no such request.
      if (found) remember(found);
      // Links to either look the same.
      else if (await getProgram({ id })) {
        // Replacing, rather than navigating, keeps the page of a missing opportunity out of the
        // way back.
        NavigationService.replace({ routeName: 'program', params: { programId: id } }, 'main', screen);
      }
      return found;
    },
    { id: opportunityId },
  );
  // Whether the opportunity is bookmarked depends on the account, so what a guest loaded is out of
  // date after logging in.
  useAfterLogIn(opportunity.refresh);
  const { value } = opportunity;
  // Label and kind come from the record, so the label is undefined until it has arrived.
  usePageView(() => (value ? labelOf(value) : undefined), { opportunity_type_v2: value?.basic.kind });

  // Counts a view after five seconds on the page: leaving after 4.9 seconds sends nothing. The
  // effect depends on the id alone, so a refresh neither restarts the timer nor counts a second
  // time. A failure is logged and doesn't disturb the reader.
  useEffect(() => {
    const seen = () =>
      seeOpportunity({ doc_type: 'opportunity', doc_id: opportunityId }).catch(error =>
        logFailure('View not counted', error),
      );
    const timer = setTimeout(seen, 5000);
    // Runs on leaving and on a change of id. Without it a page already closed would still be
    // counted.
    return () => clearTimeout(timer);
  }, [opportunityId]);

  // The buttons are hidden for null alone, so they stand in the header during the load as well.
  // Until the record arrives the star has no `marked` state and the share button no content.
  return (
    <NavigationView
      title={value?.basic.detail_title}
      right={
        value !== null && (
          <>
            <BookmarkStar
              kind="opportunity"
              id={opportunityId}
              marked={value?.basic.bookmarked}
              send={on =>
                (on ? addCollect : removeCollect)({ doc_id: opportunityId, user_id, doc_type: 'opportunity' })
              }
            />
            <ShareItem content={value && shareOf(value)} />
          </>
        )
      }
    >
      <Loaded
        from={opportunity}
        missing={
          <>
            <DeletedContentView style={styles.page} />
            <AdviserBar />
          </>
        }
      >
        {one => (
          <>
            <View style={styles.page}>
              <Sections opportunity={one} />
              <Service opportunity={one} />
            </View>
            <AdviserBar onApply={applicationOf(one)} />
          </>
        )}
      </Loaded>
    </NavigationView>
  );
});

/**
 * Page views, shares and reservations use this one label, `opportunity_o1` for the id `o1`, so
 * that their counts can be matched.
 */
const labelOf = ({ basic }: Opportunity) => `opportunity_${basic.id}`;

function applicationOf({ registration }: Opportunity) {
  const address = webAddress(registration.method_website);
  return address ? () => openWebsite(address) : undefined;
}

/**
 * An empty name or description stays empty. Without the `&&` it would be shared as the bare
 * prefix.
 */
function shareOf(opportunity: Opportunity): ShareContent {
  const { id, name, description } = opportunity.basic;
  return {
    title: name && `[Quorvane]${name}`,
    text: description && `[Quorvane]${description}`,
    link: `${settings.siteHost}opportunity-cn/detail/${id}`,
    callback: target => countShare(target, labelOf(opportunity)),
  };
}

/**
 * A block has no id of its own, so the heading of its first fact serves as its key. `factsOf`
 * returns no empty blocks, so that first fact exists.
 */
const Sections = ({ opportunity }: { opportunity: Opportunity }) => {
  const { basic, auxiliary, similar_opportunities } = opportunity;
  return (
    // The last card ends above the floating button.
    <ScrollView contentContainerStyle={styles.sections}>
      <OpportunityItemnew data={opportunity} />
      {factsOf(opportunity).map(facts => (
        <FactBlock key={facts[0]?.[0]} facts={facts} />
      ))}
      <Similar opportunities={similar_opportunities} />
      <SchoolCard school={auxiliary.exchange_program.exchange_institute} isTarget />
      <SchoolCard school={basic.related_institute} />
      <Fields fields={basic.related_field_of_studies} />
    </ScrollView>
  );
};

/** For what the consulting service helps with. It is Chinese in both languages. */
const prompts: Partial<Record<string, string>> = {
  phd_open_position: '想套磁这个教授？',
  summer_school: '想申请这个学校的暑期项目？',
  conference: '想参加这个学术会议？',
  research_internship: '想获得更多科研机会？',
  camp: '想要报名参加这个高校营？',
  summer_course: '想要报名参加这个暑期课堂？',
};

/**
 * A camp or a summer course counts as `isGuoNei` for everyone, a research internship only if the
 * user's state says so, and other kinds don't. A kind missing from `prompts` passes an undefined
 * label. Being an observer, the button follows a change in the user's state.
 */
const Service = observer(({ opportunity }: { opportunity: Opportunity }) => {
  const { isGuoNeiShengXue } = useAppState().userState;
  const { id, kind } = opportunity.basic;
  return (
    <ServiceReservationButton
      label={prompts[kind]}
      isGuoNei={kind === 'camp' || kind === 'summer_course' || (kind === 'research_internship' && isGuoNeiShengXue)}
      from={`opportunity_${kind}_${id}`}
      event={labelOf(opportunity)}
      style={styles.service}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.ground },
  sections: { paddingTop: 8, paddingBottom: 80, gap: 8 },
  service: { bottom: 16 },
});
