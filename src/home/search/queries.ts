import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import type { Scene } from '#/core/UserState';
import { News } from '#/data/community/News';
import { Thread } from '#/data/community/Thread';
import { Course } from '#/data/content/Course';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Offer } from '#/data/content/cases/Offer';
import { offerCard } from '#/data/content/cases/offers';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { Institute } from '#/data/content/institute/Institute';
import { Program } from '#/data/content/program/Program';

class Suggestion extends RecordModel {
  get key() {
    return this.text('key');
  }
  get words() {
    return this.texts('words');
  }
}

class SearchWords extends RecordModel {
  /** What an empty field searches. */
  get defaultWord() {
    return this.text('get_app_search_default');
  }
  /** What a user who has typed this may be looking for. */
  suggestionsFor(typed: string) {
    const all = this.many('get_app_search_associational_word', () => Suggestion);
    return all.find(({ key }) => key === typed)?.words ?? [];
  }
}

export const getAssociationalWords = query(
  'dynamic_config',
  SearchWords,
  gql<{ scenario: Scene | undefined }>`
    query getAssociationalWords($scenario: String) {
      dynamic_config {
        get_app_search_associational_word { key words }
        get_app_search_default(scenario: $scenario)
      }
    }
  `,
);

/** The first matches of each kind. */
export class Preview extends RecordModel {
  get fieldsOfStudy() {
    return this.many('field_of_study', () => FieldOfStudy).filter(field => !field.hide_from_list);
  }
  /** Keys of the tool box. */
  get tools() {
    return this.texts('tools_key');
  }
  get institutes() {
    return this.many('institutes', () => Institute);
  }
  get threads() {
    return this.many('threads', () => Thread);
  }
  get opportunities() {
    return this.many('opportunities', () => Program);
  }
  get programs() {
    return this.many('programs', () => Program);
  }
  get kase() {
    return this.many('kase', () => CaseStudy);
  }
  get offer() {
    return this.many('offer', () => Offer);
  }
  get news() {
    return this.many('news', () => News);
  }
  get courses() {
    return this.many('course_cores?', () => Course);
  }
  /** How many there are of a kind in all. */
  count(kind: string) {
    return this.number(`count.${kind}_count`);
  }
}

type Search = { q: string; offset: number; size: number };

const name = gql`wikipedia { localized_name { cn en } }`;
const program = gql`id basic { name degree institute { slug name ${name} } }`;

const previewOf = (more = gql``) => gql<Search & { scenario?: Scene }>`
  query overallSearch($q: String!, $scenario: String, $size: Int, $offset: Int) {
    qa {
      preview_search(q: $q, scenario: $scenario, offset: $offset, size: $size, is_app: true) {
        field_of_study { key hide_from_list name { cn en } }
        institutes { id slug name ${name} }
        kase { title id }
        offer { ...offer }
        opportunities { ${program} }
        programs { ${program} opportunity { start_time } }
        news { title id }
        threads { title replies { id content { excerpt rendered } } id }
        count {
          institutes_count kase_count news_count offer_count opportunities_count programs_count threads_count
        }
        tools_key
        ${more}
      }
    }
  }
  ${offerCard}
`;

export const overallSearch = query('qa.preview_search', Preview, previewOf());
export const overallSearchWithCourses = query(
  'qa.preview_search',
  Preview,
  previewOf(gql`course_cores { slug name { cn en } }`),
);

export type SchoolKind = 'institute' | 'high_school';

export const searchInstitute = query(
  'institute.search.items',
  [Institute],
  gql<Search & { institute_kind: SchoolKind }>`
    query searchInstitute($q: String!, $size: Int, $offset: Int, $institute_kind: String) {
      institute {
        search(q: $q, offset: $offset, size: $size, institute_kind: $institute_kind) {
          items {
            id slug name logo_url country country_data state state_en city_data city
            wikipedia { localized_name { cn en } localized_description { cn en } }
          }
        }
      }
    }
  `,
);

export const overallSearchNews = query(
  'news.search_v2.items',
  [News],
  gql<Search & { scenario: (Scene | undefined)[]; order_by: 'matching' }>`
    query overallSearchNews($q: String!, $scenario: [String], $size: Int, $offset: Int, $order_by: String) {
      news {
        search_v2(q: $q, scenario: $scenario, offset: $offset, size: $size, order_by: $order_by) {
          items {
            author collected content crawled_time excerpt id published_time scenarios source source_name source_news_id
            source_url status tags thumbnails title
          }
        }
      }
    }
  `,
);
