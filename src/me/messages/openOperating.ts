/*
 * Turns the key and value of a system message into a destination and opens it. The key picks a
 * function from a map, the function builds the destination from the value, and the navigation
 * service goes there. An unknown key, or a value that its function can't use, opens nothing.
 */
import type { Destination } from '#/app/routes';
import { NavigationService } from '#/core/navigation';
import { volunteerNotices } from '#/data/community/messages';

type Screen = (value: string, isVolunteer: boolean) => Destination | undefined;

/** What a tap on a system message opens, by the kind of its value. */
const screens = new Map<string, Screen>(
  Object.entries<Screen>({
    ...volunteerNotices,
    program_id: programId => ({ routeName: 'program', params: { programId } }),
    thread_id: threadID => ({ routeName: 'question', params: { threadID } }),
    case_id: caseId => ({ routeName: 'case_study', params: { caseId } }),
    fos_key: fosKey => ({ routeName: 'field_of_study', params: { fosKey } }),
    institute_id: slug => ({ routeName: 'institute', params: { slug } }),
    tag_key: tagKey => ({ routeName: 'tag', params: { tagKey } }),
    url: uri => ({ routeName: 'webview', params: { uri, session: true } }),
    opportunity_topic_slug: slug => ({ routeName: 'opportunity_topic', params: { slug } }),
    tutorial_id: tutorialId => ({ routeName: 'tutorial', params: { tutorialId } }),
    institute_admissions_detail(value) {
      // The value holds two parts: "abc:12" gives slug "abc" and id "12". With "abc" or ":12" a
      // part is missing, so nothing opens.
      const [slug, id] = value.split(':');
      return slug && id ? { routeName: 'institute_admissions_detail', params: { slug, id } } : undefined;
    },
  }),
);

export function openOperating(
  { type_key, type_value }: { type_key: string; type_value: string },
  isVolunteer: boolean,
) {
  // A Map has no inherited keys, so a `type_key` such as "constructor" finds nothing.
  const screen = screens.get(type_key)?.(type_value, isVolunteer);
  if (screen) NavigationService.navigate(screen);
}
