/*
 * Turns tags of the world into the records that tag pages show, with follow marks, guides, related
 * people and neighbouring tags. Lists, search and the followed tags pass through one builder,
 * which combines stored figures with what the questions really contain. Guides and related records
 * are left as functions, so they are worked out only if something calls them. The guide tables
 * decide which links a tag can have, while the tag itself says which question stands behind each.
 */
import { drawing, folderOf } from '../drawing';
import { finds, type SampleRecord, type Samples, valuesOf } from '../samples';
import type { Service } from '../service';
import type { Person, Tag, World } from '../world';
import { author, content, introduction, thread } from './posts';

type Guide = { name: { cn: string; en: string } | null; entries: string[] };
/**
 * A name needs both languages; with one missing it is null. Entries are split at single spaces, so
 * a double space would make an empty one.
 */
const guide = (entries: string, cn?: string, en?: string): Guide => ({
  name: cn && en ? { cn, en } : null,
  entries: entries.split(' '),
});

/** The guides of each kind of tag. Entries without a name have one in the client. */
const guides: Record<string, Record<string, Guide>> = {
  institute: {
    freshman_guide: guide('preparation school_opening arrival first_week campus_info new_life'),
    xueba_guide: guide('course planning exam research'),
    life_guide: guide('basic service social fun'),
    graduation_guide: guide('graduate job abroad entrepreneurship'),
  },
  field_of_study: {
    gaokao: guide('major_rank baokao career_preview'),
    newbie_guide: guide('after_graduation how_to_study major_intro match_or_not interesting_news misunderstand'),
    expert_develop: guide('basic_work research skill resource'),
    career_choice: guide('job_hunting oversea_study graduate_study'),
  },
  gaokao: {
    gaokao_afterward: guide(
      'gaokao_entrance gaokao_other_selection gaokao_reread gaokao_transfer',
      '录取之后',
      'Later',
    ),
    gaokao_apply: guide('gaokao_adjust gaokao_institute gaokao_major gaokao_other_apply', '填报志愿', 'Applying'),
    gaokao_preparation: guide('gaokao_guideline gaokao_intro gaokao_prepare gaokao_strategy', '备考', 'Preparing'),
    gaokao_query: guide('gaokao_category gaokao_grade gaokao_rank gaokao_verify', '查询', 'Looking up'),
  },
};

/**
 * Entries that aren't listed here get null as their name in a link.
 */
const entryNames: Record<string, { cn: string; en: string }> = {
  gaokao_adjust: { cn: '服从调剂', en: 'Reassignment' },
  gaokao_institute: { cn: '选大学', en: 'Choosing a university' },
  gaokao_major: { cn: '选专业', en: 'Choosing a major' },
  gaokao_strategy: { cn: '选科策略', en: 'Choosing subjects' },
};

/**
 * The subject must be a key of guides. Every entry of that table appears in the result, null where
 * the tag leads to no question. Entries lie beside the section's own name, so none of them may be
 * called name.
 */
function resource(of: Tag, subject: string, { world }: Service): SampleRecord {
  const sections = Object.entries(guides[subject]!).map(([key, { name, entries }]) => {
    const links = entries.map(entry => {
      const question = world.question(of.guides?.[key]?.[entry]);
      const link = question && {
        id: question.id,
        icon_url: null,
        name: entryNames[entry] ?? null,
        thread: { id: question.id, title: question.title },
      };
      return [entry, link ?? null];
    });
    return [key, { name, ...Object.fromEntries(links) }];
  });
  return { name: of.name, ...Object.fromEntries(sections) };
}

/** Who has answered most under a tag. */
function answerers(of: Tag, { world }: Service): { person: Person; count: number }[] {
  // Tags and people are compared by identity, so these must be the world's own objects, not
  // copies.
  const answers = world.questions.filter(one => one.tags.includes(of)).flatMap(one => one.answers);
  const people = [...new Set(answers.map(one => one.author))];
  // The sort is stable: people with equal counts stay in the order of their first answer.
  return people
    .map(person => ({ person, count: answers.filter(one => one.author === person).length }))
    .sort((a, b) => b.count - a.count);
}

/** Tags around another one: for a school those about itself, not those of every school. */
const near = (of: Tag, { tags }: World) =>
  tags.filter(one => one !== of && (of.institute ? one.institute === of.institute : one.kind === of.kind));

export function tag(of: Tag, service: Service): SampleRecord {
  const { world } = service;
  const questions = world.questions.filter(one => one.tags.includes(of));
  // Askers and answerers share one Set, so somebody who asks once and answers twice counts once.
  const participants = new Set(questions.flatMap(one => [one, ...one.answers]).map(one => one.author));
  // The stored figure holds until the real questions outnumber it: 120 stored and 3 found give
  // 120, and thereby 360 replies.
  const num_threads = Math.max(of.num_threads, questions.length);
  // An undefined key means that the tag isn't about such a subject. The resource stays a function,
  // so the guides are looked up only when it is called.
  const subject = (name: string, key: string | undefined) =>
    key === undefined ? null : { key, name: of.name, resource: () => resource(of, name, service) };
  return {
    key: of.key,
    name: of.name,
    kind: of.kind,
    logo_url: of.institute ? drawing(folderOf(of.institute), 120, 120) : null,
    num_threads,
    num_replies: num_threads * 3,
    num_participants: Math.max(of.num_participants, participants.size),
    activity_rank: world.tags.indexOf(of) + 1,
    is_followed: service.isMarked('tag', of.key),
    is_followed_2: service.isMarked('tag', of.key),
    is_iama: false,
    auto_tags: [],
    description: of.intro.text,
    intro_thread: { ...thread(introduction(of, service), service), content: content(of.intro.text) },
    institute: subject('institute', of.institute?.slug),
    field_of_study: subject('field_of_study', of.field?.key),
    gaokao: subject('gaokao', of.gaokao ? of.key : undefined),
    recommended_tags: near(of, world).map(one => one.key),
    // This has to stay a function. Two tags of the same school are near each other, so building
    // their records here at once would recurse without end.
    related: () => ({
      replied_users: answerers(of, service).map(({ person, count }) => ({
        count,
        user: author(person, service),
        intro_thread_id: null,
      })),
      selected_gurus: answerers(of, service)
        .filter(({ person }) => person.role === 'adviser' || person.role === 'editor')
        .map(({ person, count }) => ({
          count,
          user: author(person, service),
          intro_html: `<p>${person.bio}</p>`,
          intro_html_short: person.bio,
          intro_thread_id: null,
        })),
      tags: near(of, world).map(one => tag(one, service)),
    }),
  };
}

export const tags: Samples = {
  'qa.tags': (_, { world }) =>
    world.tag_kinds.map(({ key, name, labels }) => ({
      key,
      name,
      display_name: name.cn,
      exclude_from_qa_home: false,
      labels: [{ labels, name: name.cn, localized_name: name }],
    })),
  'qa.home.tags': (_, service) => service.world.tags.slice(0, 6).map(of => tag(of, service)),
  'qa.tag_get': ({ tag: key }, service) => {
    const of = service.world.tag(key);
    return of ? tag(of, service) : null;
  },
  'qa.tag_search': ({ q, label, kind, exclude_tags, scene }, service) => {
    // With a scene the answer comes from the review topics, and q, label, kind and exclude_tags
    // have no effect.
    if (scene) {
      return service.world.review_topics
        .filter(one => one.scene === scene)
        .map(({ key, name }) => ({
          key,
          name,
          scene,
          is_followed: service.isMarked('tag', key),
          is_followed_2: service.isMarked('tag', key),
          num_participants: service.world.reviews.filter(one => one.topic.key === key).length,
          intro_thread: { content: content(name[service.language]) },
        }));
    }
    // No label means no restriction, not an empty result.
    const labels = valuesOf(label);
    return service.world.tags
      .filter(one => finds(q, Object.values(one.name)))
      .filter(one => labels.length === 0 || labels.includes(one.label))
      .filter(one => !kind || one.kind === kind)
      .filter(one => !valuesOf(exclude_tags).includes(one.key))
      .map(one => tag(one, service));
  },
  'profile.follow': ({ uuid }, service) => {
    // Marks under 'tag' are also looked up for review topics, so a key need not belong to a tag;
    // flatMap drops those that don't.
    const followed = service.marked('tag', uuid ?? undefined).flatMap(key => service.world.tag(key) ?? []);
    // A tag with both a school and a field goes into both lists; other_tags takes those with
    // neither.
    const records = (keep: (of: Tag) => unknown) => followed.filter(keep).map(of => tag(of, service));
    return {
      tags: records(() => true),
      institute_tags: records(of => of.institute),
      fos_tags: records(of => of.field),
      other_tags: records(of => !of.institute && !of.field),
    };
  },
};
