/*
 * Builds a feed that mixes programs, opportunities, discussions, tags and news for the current
 * user. The stream is computed anew on each request from the world and the arguments; the handlers
 * differ in how they cut a page from it: by count, by offset or after the last item seen. Paging
 * therefore relies on the same arguments giving the same order.
 */
import type { Arguments, SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Field } from '../world';
import { isPupil, recommendedOpportunities } from './home';
import { newsItem } from './news';
import { countryOf, opportunity } from './opportunities';
import { thread } from './posts';
import { program } from './programs';
import { tag } from './tags';

/**
 * The kind goes into the id, so that equal ids of different kinds stay apart, and also names the
 * field that holds the record: a tag x gets the id tag-x and a field called tag.
 */
const item = (kind: string, id: string, part: SampleRecord): SampleRecord => ({
  id: `${kind}-${id}`,
  kind,
  [kind]: part,
  '*': null,
});

/** One of each kind in turn. */
const mixed = (lists: SampleRecord[][]) =>
  Array.from({ length: Math.max(...lists.map(list => list.length)) }, (_, at) =>
    lists.flatMap(list => list.slice(at, at + 1)),
  ).flat();

/** All items of these kinds, the newest first; what is for other plans than the user's comes last. */
function stream({ kinds, degree, country, field_of_study }: Arguments, service: Service): SampleRecord[] {
  const { scene } = service.me;
  const { programs, opportunities, questions, tags, news } = service.world;
  // These ids must have the form that item makes, or the sort at the end finds no match.
  const forOthers = new Set<unknown>([
    ...programs
      .filter(one => (one.degree === 'undergrad' ? scene !== 'undergraduate_abroad' : isPupil(scene)))
      .map(one => `program-${one.id}`),
    ...opportunities.filter(one => (one.for === 'high_school') !== isPupil(scene)).map(one => `opportunity-${one.id}`),
  ]);
  const isIn = (place: string) => !country?.length || country.includes(place);
  const isAbout = (fields: Field[]) =>
    !field_of_study?.length || fields.some(({ key }) => field_of_study.includes(key));
  const answered = questions.filter(one => one.answers.length);
  // Each kind is built even if it wasn't asked for; the choice by kinds comes below. The degree
  // narrows only programs, country and field of study only programs and opportunities.
  const all: Record<string, SampleRecord[]> = {
    program: programs
      .filter(one => !degree || degree.includes(one.degree))
      .filter(one => isIn(one.institute.country) && isAbout(one.fields))
      .map(one => item('program', one.id, { data: { ...program(one, service), info: null } })),
    opportunity: opportunities
      .filter(one => isIn(countryOf(one)) && isAbout(one.fields))
      .map(one => item('opportunity', one.id, { data: opportunity(one, service) })),
    feed: answered.map(one =>
      item('feed', one.id, {
        data: { id: one.id, data: thread(one, service), extra: { source_tags: one.tags.map(({ key }) => ({ key })) } },
      }),
    ),
    topic: questions
      .filter(one => !one.answers.length)
      .map(one => item('topic', one.id, { data: thread(one, service) })),
    smq: tags.slice(0, 3).map(one => item('smq', one.key, { data: tag(one, service) })),
    tag: tags.map(one => item('tag', one.key, { data: tag(one, service) })),
    news: news.map(one => item('news', one.id, { data: newsItem(one, service) })),
  };
  // Without kinds every list is empty, and so is the stream. Lists of three and of one item come
  // out as a1, b1, a2, a3.
  const items = mixed(Object.keys(all).map(kind => (kinds?.includes(kind) ? all[kind]! : [])));
  // toSorted is stable, so the turns taken by the kinds survive within both halves.
  return items.toSorted((a, b) => Number(forOthers.has(a.id)) - Number(forOthers.has(b.id)));
}

export const streams: Samples = {
  'stream.refresh': (args, service) => ({ contents: stream(args, service).slice(0, args.count) }),
  'stream.refresh_v2': (args, service) => {
    // Recommended ones are removed before the page is cut, so the offset counts only items that
    // this stream can show.
    const recommended = recommendedOpportunities(service.me.scene, service.world).map(({ id }) => `opportunity-${id}`);
    const others = stream(args, service).filter(one => !recommended.includes(String(one.id)));
    return { contents: others.slice(args.offset, args.offset + args.count) };
  },
  'stream.history_v2': (args, service) => {
    const all = stream(args, service);
    // An unknown or absent last_id gives -1 + 1 = 0, so the page starts at the top.
    const start = all.findIndex(one => one.id === args.last_id) + 1;
    return { contents: all.slice(start, start + 15) };
  },
  'stream.tags_count_by_scenario': (_, { world }) => world.tags.length,
  'stream.report_user_behavior': null,
};
