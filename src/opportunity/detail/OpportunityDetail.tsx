import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { OpportunityItemnew } from '#/cards/OpportunityItem';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { Analytics } from '#/core/Analytics';
import { logFailure } from '#/core/failures';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { useToggle } from '#/core/useToggle';
import { withAccount } from '#/core/withAccount';
import { HistoryType, saveBrowsingHistory } from '#/data/community/browsingHistory';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { addCollect, getOpportunity, removeCollect, seeOpportunity } from '#/data/content/opportunity/opportunities';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { ShareItem } from '#/widgets/buttons/ShareItem';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SVG_ICONS, SvgIcon } from '#/widgets/icons/SvgIcon';
import { DeletedContentView } from '#/widgets/lists/emptyViews';
import { shareActions } from '../shareActions';
import { FactBlock, factsOf, openWebsite } from './facts';
import { Fields, SchoolCard, Similar } from './related';

function remember({ basic: { id: key, organizer: sponsor, name: title, kind_type: kind } }: Opportunity) {
  saveBrowsingHistory({ key, sponsor, title, kind }, HistoryType.Opportunity);
}

/** An opportunity of any kind: what it is, how to take part, and what is related to it. */
export const OpportunityDetail = observer(({ opportunityId }: { opportunityId: string }) => {
  const { userState } = useAppState();
  const opportunity = useLoad(
    async ({ id }: { id: string }) => {
      const found = await getOpportunity({ id, stage: (await userState.getUserState())?.stage });
      if (found) remember(found);
      return found;
    },
    { id: opportunityId },
  );
  useAfterLogIn(opportunity.refresh);
  const { value } = opportunity;
  usePageView(() => (value ? labelOf(value) : undefined), { opportunity_type_v2: value?.basic.kind });

  useEffect(() => {
    const seen = () =>
      seeOpportunity({ doc_type: 'opportunity', doc_id: opportunityId }).catch(error =>
        logFailure('View not counted', error),
      );
    const timer = setTimeout(seen, 5000);
    return () => clearTimeout(timer);
  }, [opportunityId]);

  return (
    <NavigationView
      title={value?.basic.detail_title}
      right={
        value !== null && (
          <>
            <BookmarkItem id={opportunityId} opportunity={value} />
            <ShareItem content={value && shareOf(value)} style={[styles.item, styles.last]} />
          </>
        )
      }
      options={{ forceInset: { bottom: 'always' } }}
    >
      <Loaded
        from={opportunity}
        missing={
          <>
            <DeletedContentView style={styles.page} />
            <Actions website="" />
          </>
        }
      >
        {one => (
          <>
            <View style={styles.page}>
              <Sections opportunity={one} />
              <Service opportunity={one} />
            </View>
            <Actions website={one.registration.method_website} />
          </>
        )}
      </Loaded>
    </NavigationView>
  );
});

const labelOf = ({ basic }: Opportunity) => `opportunity_${basic.id}`;

/** A guest can log in while the opportunity is still to load. */
const BookmarkItem = observer(({ id, opportunity }: { id: string; opportunity?: Opportunity }) => {
  const appState = useAppState();
  const { on, toggle } = useToggle('opportunity', id, opportunity?.basic.bookmarked ?? false, wanted => {
    const user_id = appState.accountInfo?.account.uuid ?? '';
    return (wanted ? addCollect : removeCollect)({ doc_id: id, user_id, doc_type: 'opportunity' });
  });
  return (
    <SvgIcon
      icon={on ? SVG_ICONS.likeCollect : SVG_ICONS.notLikeCollect}
      size={{ width: 20, height: 20 }}
      label={on ? I18n.t.already_archive : I18n.t.archive}
      style={styles.item}
      onPress={() => withAccount(appState, () => opportunity && toggle())}
    />
  );
});

function shareOf(opportunity: Opportunity) {
  const { id, name, description } = opportunity.basic;
  return {
    title: name && `[Quorvane]${name}`,
    text: description && `[Quorvane]${description}`,
    link: `${settings.siteHost}opportunity-cn/detail/${id}`,
    callback: (target: keyof typeof shareActions) =>
      Analytics.sendGAIEvent('social', shareActions[target] ?? '', labelOf(opportunity)),
  };
}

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

const Service = observer(({ opportunity }: { opportunity: Opportunity }) => {
  const { isGuoNeiShengXue } = useAppState().userState;
  const { id, kind } = opportunity.basic;
  return (
    <ServiceReservationButton
      label={prompts[kind]}
      isGuoNei={kind === 'camp' || kind === 'summer_course' || (kind === 'research_internship' && isGuoNeiShengXue)}
      from={`opportunity_${kind}_${id}`}
      onPress={() => Analytics.sendGAIEvent('operation', 'redirect_intercom', labelOf(opportunity))}
      style={styles.service}
    />
  );
});

function Actions({ website }: { website: string }) {
  const address = webAddress(website);
  return (
    <View style={styles.bar}>
      <Action
        icon="program_apply"
        title={I18n.t.advisor}
        color="#fff"
        ground="#eb5449"
        onPress={() => NavigationService.navigate({ routeName: 'guanjia_info' })}
      />
      {address && (
        <Action
          icon="program_bookmark"
          title={I18n.t.apply}
          color="#333"
          ground="#f2f2f2"
          onPress={() => openWebsite(address)}
        />
      )}
    </View>
  );
}

interface ActionProps {
  icon: PictureName;
  title: string;
  color: string;
  ground: string;
  onPress: () => void;
}

const Action = ({ icon, title, color, ground, onPress }: ActionProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.action, { backgroundColor: ground }]}>
    <Image source={picture(icon)} />
    <Text style={[styles.actionTitle, { color }]}>{title}</Text>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f3f5f7' },
  item: { minHeight: 44, paddingHorizontal: 10, justifyContent: 'center' },
  last: { paddingRight: 15 },
  sections: { paddingTop: 8, paddingBottom: 80, gap: 8 },
  service: { bottom: 16 },
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
    borderTopWidth: 1,
    borderColor: 'rgba(0, 0, 0, 0.06)',
  },
  action: {
    flexShrink: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
  actionTitle: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
});
