/*
 * Builds the requests for what the service configures per plan: the home page's banners, slots and
 * tags, the banners of one place, search suggestions and tools. The fields of a slide and of each
 * slot are written once and put together into the large home request, first for the plan alone and
 * then once more for each of two boards. The smaller requests turn their answers into plain
 * values, with an empty string or list where nothing usable came.
 */
import { composed, gql } from '#/core/documents';
import { query } from '#/core/requests';
import type { Scene } from '#/core/UserState';
import { programSummary } from '#/data/content/program/programs';
import { DynamicConfigCardsSlide, HomeConfigs } from './HomeConfigs';

/**
 * The plan may be undefined, and the queries declare `$scenario` as nullable to match.
 */
type Scenario = { scenario: Scene | undefined };

/** Where a picture may lead. */
const slide = gql`
  case_id entry fos_key image_url institute_id news_id opportunity_topic_slug program_id reply_id tag_key thread_id
  tutorial_id url
`;

/** What streams have at their top and between their items; each kind of list has its own. */
const placed = {
  app_hot_spot: gql`
    position
    banner { title ${slide} }
  `,
  stream_ads: gql`position is_sticky ${slide}`,
  recommended_opportunity: gql`position program { ${programSummary} }`,
  recommended_question: gql`
    position
    thread {
      id
      content { first_image first_paragraph }
      title
      replies(size: 1) {
        id
        author {
          id
          profile { account_user { name } avatar_key institute { wikipedia { localized_name { cn en } } } }
        }
        content { excerpt image_list }
        num_like liked
      }
      tag { tag_as_intro { key } }
    }
  `,
  home_top_banner: gql`title ${slide}`,
};
/**
 * Taken from the keys of `placed`, so a slot added there is asked for on both boards at once,
 * while its field without a board has to be added to the home request by hand.
 */
type Slot = keyof typeof placed;

/**
 * `plain('stream_ads')` stands for `get_stream_ads(scenario: $scenario)` followed by the fields
 * listed for that slot.
 */
const plain = (slot: Slot) => gql`${composed([`get_${slot}(scenario: $scenario)`])} { ${placed[slot]} }`;

/**
 * Gives one piece for each of the five slots. The cast is needed because `Object.keys` is typed as
 * plain strings.
 */
const ofBoard = (board: 'kanban' | 'tongcheng') =>
  (Object.keys(placed) as Slot[]).map(slot => {
    // GraphQL refuses one field with different arguments under the same name, so each board needs
    // an alias: `get_kanban_stream_ads` and `get_tongcheng_stream_ads` both ask for
    // `get_stream_ads`, next to the one without a board. The aliases are also the names under
    // which `HomeConfigs` receives the answers.
    const field = `get_${board}_${slot}: get_${slot}(scenario: $scenario, list_kind: "${board}")`;
    return gql`${composed([field])} { ${placed[slot]} }`;
  });

/**
 * One request brings everything, five slots without a board and ten with one, so it succeeds or
 * fails as a whole for its caller. `get_qa_banner` lists its fields itself because it leaves out
 * `news_id`, which `slide` would ask for.
 */
export const getHomeDynamicConfigs = query(
  'dynamic_config',
  HomeConfigs,
  gql<Scenario>`
    query getHomeDynamicConfigs($scenario: String) {
      dynamic_config {
        app_community_home_tags(scenario: $scenario) {
          title { cn en }
          tags { logo_url key name { cn en } num_participants }
        }
        ${plain('app_hot_spot')}
        ${plain('stream_ads')}
        ${plain('recommended_opportunity')}
        ${plain('recommended_question')}
        get_recommended_answer(scenario: $scenario) {
          id
          replies(size: 1) { id author { id profile { account_user { name } avatar_key is_followed_2 } } }
          title
        }
        get_qa_recommended_tags(scenario: $scenario) { key logo_url name { cn en } num_participants }
        get_qa_banner(scenario: $scenario) {
          case_id entry fos_key image_url institute_id opportunity_topic_slug program_id reply_id tag_key thread_id
          title tutorial_id url
        }
        ${plain('home_top_banner')}
        ${ofBoard('kanban')}
        ${ofBoard('tongcheng')}
      }
    }
  `,
);

/** Banners of one place in the app. */
export const getBanner = query(
  'dynamic_config.get_home_top_banner',
  [DynamicConfigCardsSlide],
  gql<Scenario & { kind: string }>`
    query getBanner($scenario: String, $kind: String) {
      dynamic_config { get_home_top_banner(scenario: $scenario, kind: $kind) { title ${slide} } }
    }
  `,
);

/** A word that searches suggest before the user types. */
export const getSearchPlaceholder = query(
  'dynamic_config.get_app_search_default',
  (word: unknown) => (typeof word === 'string' ? word : ''),
  gql<Scenario>`
    query getSearchPlaceholder($scenario: String) { dynamic_config { get_app_search_default(scenario: $scenario) } }
  `,
);

/** Tools that the service recommends, each with a few words. */
export const getToolbox = query(
  'dynamic_config.get_tool_box',
  (tools: unknown) => (tools ?? []) as { name: string; content: string }[],
  gql<Scenario>`
    query getToolbox($scenario: String) { dynamic_config { get_tool_box(scenario: $scenario) { content name } } }
  `,
);

/** What others search for. */
export const getTrendingTopic = query(
  'dynamic_config.get_trending_topic',
  (words: unknown) => (words ?? []) as string[],
  gql<Scenario>`
    query getTrendingTopic($scenario: String) { dynamic_config { get_trending_topic(scenario: $scenario) } }
  `,
);
