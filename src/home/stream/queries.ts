import { type Document, gql } from '#/core/documents';
import { logFailure } from '#/core/failures';
import { change, query } from '#/core/requests';
import type { Scene } from '#/core/UserState';
import { StreamContent } from '#/data/community/StreamContent';
import { fullProfile } from '#/data/community/selections';
import { opportunityFields } from '#/data/content/opportunity/opportunities';
import { programSummary } from '#/data/content/program/programs';

const intro = gql`title content { first_image first_paragraph }`;

const fieldOfStudy = gql`
  field_of_study {
    data {
      data {
        application { overview }
        career { overview salary_overview }
        studies { overview subfields_overview }
      }
      history key name { cn en } ratio_intro
    }
    section_key
  }
`;

const others = gql`
  id kind
  program { data { ${programSummary} info { contact { name } } } }
  news {
    data {
      author content crawled_time excerpt id published_time scenarios source source_name source_news_id source_url status
      tags thumbnails title
    }
  }
  institute {
    num_cases num_programs
    data {
      slug logo_url cover_url country_data state state_en city_data
      wikipedia { localized_name { cn en } }
      info { public_or_private }
      china { degree type }
      ranking_links {
        qs { number } times { number } usnews { number } usnews_global { number } arwu { number }
      }
    }
  }
  opportunity { data { ${opportunityFields} } }
  feed {
    data {
      data {
        id title
        content { body first_image }
        replies(size: 1) {
          id num_like liked
          author { id profile { ${fullProfile} } }
          content { excerpt body image_list }
        }
      }
      extra { source_tags { key } }
      id
    }
  }
  smq { data { key intro_thread { ${intro} } } }
  topic { data { id ${intro} } }
`;

/** The same request with fields of study among its items, and without. */
function streamQuery<V extends object>(path: string, write: (contents: Document<void>) => Document<V>) {
  const whole = query(path, [StreamContent], write(gql`contents { ${others} ${fieldOfStudy} }`));
  const short = query(path, [StreamContent], write(gql`contents { ${others} }`));
  return (variables: V, { withFields }: { withFields: boolean }) => (withFields ? whole : short)(variables);
}

/** The newest items for the user. */
export const homeStreamRefreshQuery = streamQuery(
  'stream.refresh.contents',
  contents => gql<{
    count: number;
    kinds: readonly string[];
    scenario: Scene | undefined;
    lat: number | undefined;
    lon: number | undefined;
    labels: string[];
    institute_slug: string;
  }>`
    query homeStreamRefreshQuery(
      $count: Int!, $kinds: [String], $ignore_duplicates: Boolean, $scenario: String, $lat: Float, $lon: Float,
      $labels: [String], $institute_slug: String
    ) {
      stream {
        refresh(
          count: $count, kinds: $kinds, ignore_duplicates: $ignore_duplicates, scenario: $scenario, lat: $lat, lon: $lon,
          labels: $labels, institute_slug: $institute_slug
        ) { ${contents} }
      }
    }
  `,
);

/** What the user has seen before: the items behind the one that is named. */
export const homeStreamHistoryQuery = streamQuery(
  'stream.history.contents',
  contents => gql<{
    kinds: readonly string[];
    last_id: string | undefined;
    last_kind: string | undefined;
    labels: string[];
  }>`
    query homeStreamHistoryQuery($kinds: [String], $last_id: String, $last_kind: String, $labels: [String]) {
      stream {
        history: history_v2(kinds: $kinds, last_id: $last_id, last_kind: $last_kind, labels: $labels) { ${contents} }
      }
    }
  `,
);

/** One page of what passes the filters. */
export const homeStreamRefreshV2Query = query(
  'stream.refresh_v2.contents',
  [StreamContent],
  gql<{
    count: number;
    offset: number;
    ignore_duplicates: boolean;
    kinds: readonly string[];
    field_of_study: string[] | null;
    country: string[] | null;
    degree: string[] | null;
  }>`
    query homeStreamRefreshV2Query(
      $count: Int!, $kinds: [String], $ignore_duplicates: Boolean, $scenario: String, $lat: Float, $lon: Float,
      $labels: [String], $institute_slug: String, $field_of_study: [String], $country: [String], $degree: [String],
      $offset: Int
    ) {
      stream {
        refresh_v2(
          count: $count, kinds: $kinds, ignore_duplicates: $ignore_duplicates, scenario: $scenario, lat: $lat, lon: $lon,
          labels: $labels, field_of_study: $field_of_study, institute_slug: $institute_slug, country: $country,
          degree: $degree, offset: $offset
        ) { contents { ${others} } }
      }
    }
  `,
);

const report = change(
  'stream',
  gql<{ content_id: string; content_kind: string; behavior: string }>`
    mutation reportUserBehavior($content_id: String!, $content_kind: String!, $behavior: String!) {
      stream { report_user_behavior(content_id: $content_id, content_kind: $content_kind, behavior: $behavior) }
    }
  `,
);

/** Nobody waits for it. */
export const reportUserBehavior = (content_id: string, content_kind: string, behavior = 'click') =>
  report({ content_id, content_kind, behavior }).catch(error => logFailure('report user behavior error', error));
