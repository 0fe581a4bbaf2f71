/*
 * Fills the shared Centre for the examinee and shows the two lists that its counters lead to. The
 * home maps the loaded profile to counters, tools and cards; both counters open the same route and
 * differ only in `kind`. That `kind` comes back as the prop of the list page, where it picks the
 * texts from `kept` and goes to the request as its variable. A kind therefore has to be spelled
 * alike in the counters, in `kept` and in what searchKept accepts.
 */
import { useRef } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList, type BaseFlatListRef, ofCards } from '#/widgets/lists/BaseFlatList';
import { Section } from '#/widgets/lists/Section';
import { useSwitches } from '#/widgets/lists/useSwitches';
import { ExperienceCard, NoInfoCard } from '../cards';
import type { VolunteerProfile } from '../models';
import { searchKept } from '../queries';
import { leaveProgramme } from '../wayOut';
import { Centre, CommunityCard, HighSchoolCard, LinkCard } from './Centre';

/** The examinee's home in the programme. */
export function C2cGKStudent(_: { setBack?: boolean }) {
  // Read while rendering, not once when the module loads, so the page uses the texts that I18n
  // holds at that moment.
  const { t } = I18n;
  // Taken off its object and called on its own below, so it has to work without `this`.
  const { navigate } = NavigationService;
  return (
    <Centre
      page="examinee_center"
      title={t.c2c_gk_candidate_management_center}
      side="recipient"
      onBack={leaveProgramme}
      basics={{ routeName: 'c2c_gk_student_back' }}
      content={own => ({
        counters: [
          {
            title: t.c2c_gk_my_collection,
            value: own.collection_num,
            to: { routeName: 'c2c_gk_student_collection_view', params: { kind: 'collection' } },
          },
          {
            title: t.c2c_gk_browse_record,
            value: own.see_num,
            to: { routeName: 'c2c_gk_student_collection_view', params: { kind: 'see' } },
          },
        ],
        tools: [
          { name: t.c2c_gk_QA_application, icon: 'toolbox_cases', to: { routeName: 'c2c_gk_student_application' } },
          {
            name: t.c2c_gk_my_QA,
            icon: 'toolbox_job_fair',
            hasNews: own.has_unread,
            to: { routeName: 'c2c_gk_student_qa' },
          },
          { name: t.c2c_gk_my_comment, icon: 'toolbox_tag_gaokao', to: { routeName: 'c2c_gk_student_comment' } },
        ],
        cards: (
          <>
            <Section title={t.c2c_gk_receive_help}>
              <LinkCard
                title={t.c2c_gk_experience_base}
                text={t.c2c_gk_experience_base_desc}
                image="c2c_img_3"
                color="#fff4e9"
                onPress={() => navigate({ routeName: 'c2c_gk_library', params: { kind: 'experience' } })}
              />
              <LinkCard
                title={t.c2c_gk_see_more_volunteer}
                text={t.c2c_gk_see_more_volunteer_desc}
                image="c2c_img_2"
                color="#eaf5ff"
                onPress={() => navigate({ routeName: 'c2c_gk_library', params: { kind: 'volunteer' } })}
              />
            </Section>
            <Section title={t.c2c_gk_go_here_see}>
              <CommunityCard text={t.c2c_gk_academic_QA_community_desc} />
              <HighSchoolCard own={own} />
            </Section>
            <Admission />
          </>
        ),
      })}
    />
  );
}

/** Says what is still to come. */
export const Admission = () => (
  <Section title={I18n.t.c2c_gk_my_admission}>
    <View style={styles.admission}>
      <Image source={picture('c2c_img_4')} style={styles.letter} />
      <Text style={texts.rowTitle}>{I18n.t.c2c_gk_my_admission_desc}</Text>
      <Text style={texts.note}>coming soon…</Text>
    </View>
  </Section>
);

/**
 * What differs between the two lists, by the `kind` in the route's params. `title` and `empty` are
 * keys of I18n.t rather than texts, so they are looked up at render; `as const` keeps them
 * literal, without which the compiler would see plain strings and couldn't check the lookups.
 */
const kept = {
  collection: { page: 'follow', title: 'c2c_gk_my_collection', empty: 'c2c_gk_no_collect_message' },
  see: { page: 'recent', title: 'c2c_gk_browse_record', empty: 'c2c_gk_no_view_message' },
} as const;

/** The experiences that the examinee has bookmarked, or read. */
export function C2cGKStudentCollectionOrViewed({ kind }: { kind: keyof typeof kept }) {
  // A kind that isn't a key of `kept` would make this destructuring throw, so whoever navigates
  // here has to pass 'collection' or 'see'.
  const { page, title, empty } = kept[kind];
  // Shared by the list, which fills it when it mounts, and by useSwitches; null until then.
  const list = useRef<BaseFlatListRef<VolunteerProfile>>(null);
  // Only the bookmarks name 'experience' here; the list of what was read passes undefined. The
  // condition sits in the argument and not around the call, because hooks have to run in the same
  // order at every render. The last argument picks the id, the same value that keyExtractor uses,
  // so both identify a row alike.
  useSwitches(list, kind === 'collection' ? 'experience' : undefined, ({ id }) => id);
  // For 'see' this is 'examinee_my_recent', for 'collection' 'examinee_my_follow': the name
  // follows `page`, not the kind itself.
  usePageView(`examinee_my_${page}`);
  return (
    <NavigationView title={I18n.t[title]}>
      <BaseFlatList
        {...ofCards}
        ref={list}
        request={searchKept}
        variables={{ kind }}
        size={6}
        pullToRefresh
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <ExperienceCard
            person={item}
            onPress={() =>
              NavigationService.navigate({ routeName: 'c2c_gk_experience_detail', params: { id: item.id } })
            }
          />
        )}
        ListEmptyComponent={<NoInfoCard text={I18n.t[empty]} />}
      />
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  admission: { alignItems: 'center', gap: 8 },
  letter: { width: 100, height: 100 },
});
