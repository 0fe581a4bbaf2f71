/*
 * Builds the first tab of a Chinese institute's page: follow button on the cover, tiles to further
 * pages, questions, internships and rows of services. Most of it comes from the institute handed
 * in, while questions and internships are loaded by components of their own. The state of
 * following is held once, by `useTagFollow`, and shared by the button and the guide that points to
 * it. Links to more questions or opportunities go back to the caller.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import { InstituteHeader } from '#/cards/InstituteHeader';
import { openProgram, ProgramItem } from '#/cards/ProgramItem';
import { NavigationService } from '#/core/navigation';
import { checkPermissionsShowNotification } from '#/core/permissions';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import type { Tag } from '#/data/community/Tag';
import { searchQA } from '#/data/community/threads';
import type { Institute } from '#/data/content/institute/Institute';
import { searchProgram } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { reportFirstFollow } from '#/institute/firstFollow';
import { FollowGuide } from '#/institute/home/FollowGuide';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { FollowButton } from '#/widgets/buttons/buttons';
import { Loaded } from '#/widgets/frame/Loaded';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { EndeavorEmptyView } from '#/widgets/lists/emptyViews';
import { type Fact, rows } from '#/widgets/lists/Facts';
import { Section } from '#/widgets/lists/Section';
import { CardStrip, Preview } from './CardStrip';
import { DatabasePage } from './DatabasePage';
import { QuestionStrip } from './QuestionStrip';
import { useTagFollow } from './useTagFollow';

/**
 * Each tile is the key of its caption, its picture and the route it opens. `as const` keeps the
 * literal types, so that a caption can be looked up in the texts by its key.
 */
const tiles = [
  ['institute_info', 'tag_abroad', 'institute_in_jianjie'],
  ['institute_ncee', 'qa_institute_campus_info', 'institute_in_zhaosheng'],
  ['institute_academic', 'qa_institute_first_week', 'institute_in_shizi'],
  ['institute_graduation_new', 'tag_graduate', 'institute_in_biye'],
] as const;

/** Those who follow something are asked, until they decline, to let the app tell them of news. */
function offerNotices(appState: AppState) {
  // Nothing is asked once the prompt is marked as shown. Here only declining ends the prompt, so
  // someone who has not declined can come through this check again at the next follow.
  if (appState.alreadyShowPermissionPrompt) return;
  checkPermissionsShowNotification({ onCancel: () => appState.endPermissionPrompt() });
}

interface Props {
  institute: Institute;
  tag?: Tag;
  isFromC2C?: boolean;
  onMoreQuestions: () => void;
  onMoreOpportunities: () => void;
}

/** What is known of a Chinese institute. */
export const ChineseDatabase = observer(
  ({ institute, tag, isFromC2C, onMoreQuestions, onMoreOpportunities }: Props) => {
    const { t } = I18n;
    const { slug } = institute;
    const appState = useAppState();
    const { scene, isGuoNeiDuYan, isShuoBoLiuXue, isJiuYeChuangYe } = appState.userState;
    // Decides whether the tile `institute_ncee` is left out. Coming from C2C overrules the user's
    // own state: with `isFromC2C` and `isJiuYeChuangYe` both true the result is false and the tile
    // stays.
    const isPastGaokao = !isFromC2C && (isGuoNeiDuYan || isShuoBoLiuXue || isJiuYeChuangYe);

    // Handed to `FollowGuide` so that it can find the button. The wrapping view has
    // `collapsable={false}` because Android may otherwise drop a view that only lays out its
    // child, leaving nothing to refer to. The ref stays null while following is not offered.
    const followButton = useRef<ComponentRef<typeof View>>(null);
    // The account is renewed for following and unfollowing alike; notices are offered only when
    // `on` is true.
    const follow = useTagFollow(institute, tag, on => {
      appState.renewAccount();
      if (on) offerNotices(appState);
    });
    // Taps on the header's button are reported before the follow itself is started. `FollowGuide`
    // gets `follow` directly and does not pass through here.
    function pressFollow() {
      reportFirstFollow();
      follow.press();
    }

    // Turns services into rows that open the question with the service's id. The academic
    // resources below go through it too, so both must have the same shape; an empty list gives no
    // rows.
    const guides = (all: Institute['simpleCampusService']): Fact[] =>
      all.map(({ id, iconName, localizedTitle }) => ({
        label: localizedTitle,
        icon: iconName,
        onPress: () => InstituteRoute.question(id),
      }));
    // Kept in a variable because its length also decides on the heading: without services the
    // section has no title, though it may still show the map and the phone numbers.
    const services = guides(institute.simpleCampusService);
    const { campusMap } = institute;
    // Built in any case, but put among the rows only when `campusMap` is filled, so its handler
    // has an address to open.
    const map: Fact = {
      label: t.campus_map,
      icon: 'location-arrow',
      onPress: () => InstituteRoute.webviewWithSession(campusMap),
    };
    // The guide stands beside the page and not inside it, so that it does not scroll away with the
    // content.
    return (
      <>
        <DatabasePage
          institute={institute}
          onCover={
            <InstituteHeader institute={institute} style={styles.header} textStyle={styles.light}>
              {follow.isOffered && (
                <View ref={followButton} collapsable={false}>
                  <FollowButton followed={follow.on} loading={follow.busy} onPress={pressFollow} />
                </View>
              )}
            </InstituteHeader>
          }
        >
          <View style={styles.tiles}>
            {tiles.map(
              ([title, icon, routeName]) =>
                !(isPastGaokao && title === 'institute_ncee') && (
                  <QvTouchableOpacity
                    key={title}
                    style={styles.tile}
                    onPress={() => NavigationService.navigate({ routeName, params: { slug } })}
                    accessibilityRole="button"
                  >
                    <Image source={picture(icon)} style={styles.icon} />
                    <Text style={styles.caption}>{t[title]}</Text>
                  </QvTouchableOpacity>
                ),
            )}
          </View>
          <Preview title={t.institute_internalQA} more={{ text: t.institute_moreQA, onPress: onMoreQuestions }}>
            <Questions slug={slug} />
          </Preview>
          <Preview
            title={t.institute_resources}
            more={{ text: t.institute_moreResources, onPress: onMoreOpportunities }}
          >
            <Internships />
          </Preview>
          <Section title={t.academic_resources} look="icon" rows={guides(institute.getAcademicResources(scene))} />
          <Section
            title={services.length ? t.campus_service_information : undefined}
            look="icon"
            rows={[
              ...services,
              ...(campusMap ? [map] : []),
              ...rows(institute, [
                [t.campus_police, one => one.servicePhone, { icon: 'phone' }],
                [t.campus_hospital, one => one.hospitalPhone, { icon: 'phone' }],
              ]),
            ]}
          />
        </DatabasePage>
        <FollowGuide slug={slug} follow={follow} followButton={followButton} />
      </>
    );
  },
);

/**
 * A component of its own, so that loading the questions holds up only this part of the page. It
 * takes the ten hottest with the institute's slug as tag, and shows the empty view when there are
 * none.
 */
const Questions = ({ slug }: { slug: string }) => (
  <Loaded
    from={useLoad(searchQA, {
      offset: 0,
      size: 10,
      order_by: 'hot',
      num_top_replies: 1,
      include_pinned: true,
      with_content: true,
      tags: slug,
    })}
  >
    {questions => (questions.length ? <QuestionStrip questions={questions} /> : EndeavorEmptyView())}
  </Loaded>
);

/** The latest of all institutes. */
const Internships = () => (
  <Loaded
    from={useLoad(searchProgram, {
      degree: ['position'],
      experience_level: ['intern'],
      order_by: 'updated',
      offset: 0,
      size: 5,
    })}
  >
    {programs =>
      programs.length ? (
        <CardStrip width={240}>
          {programs.map(one => (
            <ProgramItem key={one.docId} program={one} withAddress={false} whenTapped={openProgram} />
          ))}
        </CardStrip>
      ) : (
        EndeavorEmptyView()
      )
    }
  </Loaded>
);

/**
 * Four tiles of 25% fill the row exactly; when one is left out, the other three keep their width
 * and the row ends with a gap. The dark, half transparent header keeps its white text readable on
 * a bright cover.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 20, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  light: { color: '#fff' },
  tiles: { flexDirection: 'row', marginBottom: 8, paddingVertical: 15, backgroundColor: '#fff' },
  tile: { width: '25%', alignItems: 'center', gap: 8 },
  icon: { width: 50, height: 50 },
  caption: { ...texts.text, textAlign: 'center' },
});
