/*
 * Turns the marks that a service keeps into the bookmark list and the activity counts of a person.
 * A mark holds just a kind and an id, so the thing behind it is looked up in the world each time
 * the list is read. Without a uuid the calls are about the current user.
 */
import type { SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import { newsItem } from './news';
import { profile } from './people';
import { thread } from './posts';
import { opportunityProgram, program } from './programs';
import { tag } from './tags';

/** What a bookmark points at, under the name that its kind has in the list. */
function target(kind: string, id: string, service: Service): SampleRecord {
  const { world } = service;
  // The id of an answer starts with that of its question, so "q7_2" leads to question "q7". An id
  // without an underscore is used whole.
  const question = world.question(id.split('_')[0]);
  const [ofProgram, opportunity, of] = [world.program(id), world.opportunity(id), world.tag(id)];
  const news = world.news_item(id);
  const person = world.person(id);
  // The id is tried in each lookup, and what is not found becomes null. Only thread and tag depend
  // on the kind as well. A program wins over an opportunity with the same id.
  return {
    program: ofProgram ? program(ofProgram, service) : opportunity ? opportunityProgram(opportunity, service) : null,
    thread: /^(question|answer|topic)$/.test(kind) && question ? thread(question, service) : null,
    tag: kind === 'tag' && of ? tag(of, service) : null,
    news: news ? newsItem(news, service) : null,
    user: person ? profile(person, service) : null,
  };
}

/**
 * Shown when no kind is asked for. Other marks, such as 'like', come out only when the caller
 * names their kind.
 */
const kinds = ['answer', 'topic', 'question', 'program', 'opportunity', 'news', 'tag', 'user'];

export const bookmarks: Samples = {
  'profile.bookmark': ({ kind, uuid }, service) =>
    service.marks
      .filter(mark => mark.by === (uuid ?? service.me.uuid) && (kind ? mark.kind === kind : kinds.includes(mark.kind)))
      .map(mark => ({
        kind: mark.kind,
        source_id: mark.id,
        created: mark.created,
        ...target(mark.kind, mark.id, service),
      })),
  'profile.add_bookmark_2': ({ kind, source_id }, service) => service.mark(kind, source_id),
  'profile.remove_bookmark_2': ({ kind, source_id }, service) => service.mark(kind, source_id, false),
  'profile.action_summary': ({ uuid }, service) => {
    const { marks, world } = service;
    const of = uuid ?? service.me.uuid;
    const mine = world.questions.filter(one => one.author.uuid === of);
    const answers = world.questions.flatMap(one => one.answers).filter(one => one.author.uuid === of);
    // Likes of threads are stored as marks of kind 'question', likes of answers as 'like'.
    // num_all_liked adds up the likes received: questions with 4 and 6 and an answer with 5 give
    // 15. Followers are counted the other way round, by marks that point at the person.
    return {
      create_thread: mine.length,
      create_response: answers.length,
      like_thread: service.marked('question', of).length,
      like_response: service.marked('like', of).length,
      num_all_liked: [...mine, ...answers].reduce((sum, one) => sum + one.likes, 0),
      num_create_opportunities: world.opportunities.filter(one => one.creator?.uuid === of).length,
      num_followed_opportunities: service.marked('opportunity', of).length,
      num_followed_programs: service.marked('program', of).length,
      num_followed_smqs: 0,
      num_followed_users: service.marked('user', of).length,
      num_followers: marks.filter(mark => mark.kind === 'user' && mark.id === of).length,
    };
  },
};
