import { composed, gql } from '#/core/documents';
import { Refusal } from '#/core/failures';
import { orEmpty, type Raw } from '#/core/records';
import { ApiClient, change, query } from '#/core/requests';
import { addOnce } from '#/data/community/addOnce';
import { person, schoolName } from '#/data/community/selections';
import { Rating, Thread } from '#/data/community/Thread';
import { getMyDianping, togglePostLike } from '#/data/community/threads';
import { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { RankedSchool, ReviewTopic } from './models';

/** The key of a scene stands for all its topics. */
export type ReviewScene = 'dianping:institute' | 'dianping:highschool';

const scores = gql`{ overall_rating first_class_rating second_class_rating campus_life_rating }`;

interface ReviewSearch {
  /** Of a scene or a topic. */
  key?: string;
  institute_slug?: string;
  user_id?: string;
  order_by: 'likes' | 'created';
  offset?: number;
  size: number;
  /** Also those without a text. */
  show_none_dianping?: boolean;
}

const list = gql<ReviewSearch>`
  query dianpingList(
    $size: Int!, $offset: Int, $order_by: String!, $institute_slug: String, $key: String, $user_id: String,
    $show_none_dianping: Boolean
  ) {
    dianping {
      list(
        size: $size, offset: $offset, order_by: $order_by, institute_slug: $institute_slug, key: $key,
        user_id: $user_id, show_none_dianping: $show_none_dianping
      ) {
        items {
          id created num_like liked
          author { id profile { ${person} institute { ${schoolName} } } }
          content { full_excerpt image_list }
          dianping { reviewer rating_v2 ${scores} }
        }
        page_info { count }
      }
    }
  }
`;

export const getDianPingList = query('dianping.list.items', [Thread], list);

const countOf = (count: unknown) => (typeof count === 'number' ? count : undefined);

const countReviews = query('dianping.list.page_info.count', countOf, list);

/** How many have reviewed a school, with or without a text. */
export const getReviewCount = (of: { institute_slug: string; key: string }) =>
  countReviews({ ...of, order_by: 'likes', offset: 0, size: 0, show_none_dianping: true });

/** How many have reviewed something of a topic. */
export const getPartiocipant = query(
  'dianping.list.page_info.count',
  countOf,
  gql<{ key: string }>`
    query getPartiocipant($key: String) {
      dianping { list(size: 1, order_by: "likes", key: $key) { page_info { count } } }
    }
  `,
);

/** The school whose reviews are shown. */
export const getReviewedSchool = query(
  'institute.getBySlug',
  Institute,
  gql<{ slug: string }>`
    query getSchoolInfoBySlug($slug: String!) { institute { getBySlug(slug: $slug) { logo_url ${schoolName} } } }
  `,
);

/** Averages. */
export const getSchoolRating = query(
  'dianping.getRating',
  orEmpty(Rating),
  gql<{ key: string; institute_slug: string }>`
    query getRating($key: String!, $institute_slug: String!) {
      dianping { getRating(key: $key, institute_slug: $institute_slug) ${scores} }
    }
  `,
);

/** A school's averages in several topics, by the topics' keys. */
export async function getDianPingRating(topics: Pick<ReviewTopic, 'key' | 'fakeKey'>[], institute_slug: string) {
  const document = gql<Record<string, string>>`
    query DianpingRating($institute_slug: String!, ${composed(topics.map((_, i) => `$key${i}: String!`))}) {
      dianping {
        ${topics.map(
          ({ fakeKey }, i) =>
            gql`${composed([fakeKey])}: getRating(key: $key${i}, institute_slug: $institute_slug) ${scores}`,
        )}
      }
    }
  `;
  const keys = Object.fromEntries(topics.map(({ key }, i) => [`key${i}`, key]));
  const { dianping } = await ApiClient.graphql(document, { institute_slug, ...keys });
  const answer = (dianping ?? {}) as Record<string, Raw | null>;
  return new Map(topics.map(({ key, fakeKey }) => [key, new Rating(answer[fakeKey] ?? {})]));
}

export const getDianping = query(
  'dianping.get',
  Thread,
  gql<{ id: string }>`
    query getPartiocipant($id: String!) {
      dianping {
        get(id: $id) {
          id created num_like liked
          author { id profile { ${person} bio institute { ${schoolName} } } }
          content { full_excerpt image_list }
          dianping { reviewer institute_slug institute { slug kind ${schoolName} } rating_v2 ${scores} }
        }
      }
    }
  `,
);

type Scores = Record<'overall_rating' | 'first_class_rating' | 'second_class_rating' | 'campus_life_rating', number>;
/** `content` is HTML. */
export type ReviewText = Scores & { content: string };

const sendReview = change(
  'dianping.add',
  gql<ReviewText & { key: string; institute_slug?: string; other_highschool_name?: string }>`
    mutation addDianping(
      $key: String!, $content: String!, $institute_slug: String, $other_highschool_name: String,
      $overall_rating: Float!, $first_class_rating: Float!, $second_class_rating: Float!, $campus_life_rating: Float!
    ) {
      dianping {
        add(
          key: $key, content: $content, institute_slug: $institute_slug, other_highschool_name: $other_highschool_name,
          overall_rating: $overall_rating, first_class_rating: $first_class_rating,
          second_class_rating: $second_class_rating, campus_life_rating: $campus_life_rating
        )
      }
    }
  `,
  (id: unknown) => {
    if (!id) throw new Refusal('');
    return { id: String(id) };
  },
);

/**
 * Resolves with the id of the new review, which `uuid` has written. A high school that the service doesn't know goes by
 * its name.
 */
export async function addDianping(review: Parameters<typeof sendReview>[0], uuid: string) {
  async function search() {
    const own = await getMyDianping({ uuid, offset: 0, size: 20 });
    return own.filter(({ dianping }) => dianping.institute_slug === (review.institute_slug ?? ''));
  }
  return (await addOnce(review, sendReview, search, I18n.t['My Creations'])).id;
}

export const editDianping = change(
  'dianping.edit',
  gql<ReviewText & { id: string }>`
    mutation editDianping(
      $id: String!, $content: String, $overall_rating: Float, $first_class_rating: Float, $second_class_rating: Float,
      $campus_life_rating: Float
    ) {
      dianping {
        edit(
          id: $id, content: $content, overall_rating: $overall_rating, first_class_rating: $first_class_rating,
          second_class_rating: $second_class_rating, campus_life_rating: $campus_life_rating
        ) { status }
      }
    }
  `,
);

/** Without asking first. */
export const deleteDingping = change(
  'dianping.edit',
  gql<{
    id: string;
  }>`mutation dianping($id: String!) { dianping { edit(id: $id, delete: true) { error_msg status } } }`,
);

/** Counts a reader. */
export const browseDianping = change(
  'dianping.browse',
  gql<{ id: string }>`mutation browseDianping($id: String!) { dianping { browse(id: $id) } }`,
);

export const postDianpingToggleLike = (thread_id: string) => togglePostLike('thread', { thread_id }, false);

/** Schools ranked by what users think of one topic there. */
export const getDianPingListRating = query(
  'dianping.listRating.items',
  [RankedSchool],
  gql<{ key: string; offset?: number; size: number }>`
    query cardGatDianPing($offset: Int, $size: Int!, $key: String!) {
      dianping {
        listRating(offset: $offset, size: $size, key: $key) {
          items { name { cn en } rank rating slug count institute { name state city_data } }
        }
      }
    }
  `,
);

/** The topics of a scene. */
export const getTagSearch = query(
  'qa.tag_search.items',
  [ReviewTopic],
  gql<{ scene: string }>`
    query highSchoolTagSearch($scene: String) {
      qa { tag_search(size: 100, scene: $scene) { items { key name { cn en } scene intro_thread { content { excerpt } } } } }
    }
  `,
);

/** Schools of a kind by their name. */
export const getSchoolSlug = query(
  'institute.search.items',
  [Institute],
  gql<{ q: string; kind: string }>`
    query getSchoolSlug($q: String, $kind: String) {
      institute { search(q: $q, offset: 0, size: 20, institute_kind: $kind) { items { id slug ${schoolName} } } }
    }
  `,
);
