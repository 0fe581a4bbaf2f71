/*
 * Turns the payload that the shell stored for a tapped notification into a screen and opens it.
 * `openPush` reads and clears the text, makes its fields strings, reports the tap and picks a row
 * from `screens` by the payload's `kind`. The row then gives a destination or something falsy, in
 * which case nothing opens.
 */
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { logFailure } from '#/core/failures';
import { NavigationService } from '#/core/navigation';
import { QvNativeStorage } from '#/core/shell';
import type { UserState } from '#/core/UserState';
import { isHighSchoolScene } from '#/core/UserState';
import { volunteerNotices } from '#/data/community/messages';

/** What a notification says, field by field. */
type Payload = Partial<Record<string, string>>;

/** Gives no screen while a field is missing that it can't do without. */
type Row = (payload: Payload, isVolunteer: boolean) => Destination | '' | undefined;

/**
 * An absent id gives `undefined` and an empty one gives '', so both count as no screen.
 */
const question: Row = ({ thread_id: threadID }) => threadID && { routeName: 'question', params: { threadID } };

/**
 * A Map, so that a `kind` from outside such as `constructor` can't reach members of
 * `Object.prototype`. With equal keys the later one wins: a row from `volunteerNotices` replaces
 * one above it and gives way to one below it.
 */
const screens = new Map<string | undefined, Row>(
  Object.entries<Row>({
    question,
    showcase: question,
    smq: question,
    answer: ({ thread_id: threadID, reply_id: replyID }) =>
      threadID && replyID && { routeName: 'answer', params: { threadID, replyID } },
    program: ({ id: programId }) => programId && { routeName: 'program', params: { programId } },
    opportunity_topic: ({ slug }) => slug && { routeName: 'opportunity_topic', params: { slug } },
    opportunity_list: () => ({ routeName: 'opportunity_list' }),
    opportunity_detail: ({ id: opportunityId }) =>
      opportunityId && { routeName: 'opportunity_detail', params: { opportunityId } },
    news_details: ({ id }) => id && { routeName: 'news_details', params: { id } },
    institute_database: ({ slug }) => slug && { routeName: 'institute', params: { slug } },
    institute_in_jianjie: ({ slug }) => slug && { routeName: 'institute_in_jianjie', params: { slug } },
    institute_in_zhaosheng: ({ slug }) => slug && { routeName: 'institute_in_zhaosheng', params: { slug } },
    institute_in_shizi: ({ slug }) => slug && { routeName: 'institute_in_shizi', params: { slug } },
    institute_in_biye: ({ slug }) => slug && { routeName: 'institute_in_biye', params: { slug } },
    institute_admissions_detail: ({ slug, id }) =>
      slug && id && { routeName: 'institute_admissions_detail', params: { slug, id } },
    institute_list: () => ({ routeName: 'institute_list' }),
    case_study: ({ id: caseId }) => caseId && { routeName: 'case_study', params: { caseId } },
    case_study_list: () => ({ routeName: 'case_study_list' }),
    rankings: () => ({ routeName: 'rankings' }),
    ranking_list: ({ ranking_key: rankingKey }) => rankingKey && { routeName: 'ranking_list', params: { rankingKey } },
    scoreline: () => ({ routeName: 'scoreline_index' }),
    high_school_list: () => ({ routeName: 'high_school' }),
    high_school_database: ({ slug }) => slug && { routeName: 'high_school_database', params: { slug } },
    ...volunteerNotices,
    position_list: () => ({ routeName: 'position_list' }),
    freshmen_activity: () => ({ routeName: 'gaokao_activity_page' }),
  }),
);

/** Opens what the user has tapped on among the phone's notifications. The shell keeps it until it is read here. */
export async function openPush(userState: UserState) {
  try {
    const text = await QvNativeStorage.getItem('payload');
    // Cleared before anything is parsed, so an unreadable payload fails once and isn't tried again
    // at the next start.
    await QvNativeStorage.setItem('payload', '');
    if (!text) return;
    // Rows may rely on strings: 7 becomes '7', and `null` becomes '', which they treat as missing.
    // A payload that is just `null` gives no fields instead of throwing.
    const fields = Object.entries(JSON.parse(text) ?? {}).map(([name, value]) => [name, String(value ?? '')]);
    const payload: Payload = Object.fromEntries(fields);
    Analytics.sendGAIEvent('operation', 'click_getui', `task_id_${payload.task_id ?? ''}`);
    const status = await userState.getUserState();
    // Without a known state the user doesn't count as a volunteer. With the scene `career`,
    // `volunteer_dialog_apply` leads to the volunteer's application, with `undergraduate_abroad`
    // to the student's.
    const isVolunteer = status !== undefined && !isHighSchoolScene(status.scene);
    // An unknown or missing `kind` finds no row, and the optional call then gives `undefined`.
    const screen = screens.get(payload.kind)?.(payload, isVolunteer);
    if (screen) NavigationService.openFromOutside(screen);
  } catch (error) {
    // Failures of the storage, the user state or the navigation end up here too, so a caller isn't
    // told that nothing opened.
    logFailure('Unreadable notification', error);
  }
}
