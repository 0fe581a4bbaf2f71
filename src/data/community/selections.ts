/*
 * Builds the GraphQL text that several query documents share, with small pieces nested into larger
 * ones by interpolation. Most pieces are bare field lists, valid only between the braces of a
 * record that has those fields. Those that open with `fragment` go after the query instead and are
 * spread by name. A piece must be declared above the ones that use it, because the templates are
 * evaluated as the module loads. A field dropped here disappears from each document that includes
 * its piece.
 */
import { gql } from '#/core/documents';

// What several documents select of the same records.

export const schoolName = gql`name wikipedia { localized_name { cn en } }`;

/** Enough to show who it is. */
export const person = gql`uuid avatar_key account_user { name }`;

export const shortProfile = gql`${person} bio institute { ${schoolName} }`;

export const fullProfile = gql`
  ${shortProfile}
  orientation_degree
  tags { degree institute { wikipedia { localized_name { cn en } } } institute_slug }
`;

/**
 * A document may select more of `content` beside this piece, as `getQuestion` does with
 * `image_list`: GraphQL merges repeated selections of one field.
 */
export const comment = gql`
  id
  author { id profile { ${shortProfile} } }
  content { first_paragraph rendered body excerpt first_image }
  created num_like liked
  flag { invited_users { uuid } }
`;

const content = gql`content { body excerpt first_image first_paragraph format rendered }`;
const author = gql`author { id profile { ${shortProfile} } }`;

/**
 * The question and its replies take the same `content` and `author` pieces, so a field added to
 * either is fetched again for each reply.
 */
export const thread = gql`
  id title created modified
  ${content}
  ${author}
  tag { tag_as_intro { key } }
  latest_activity { time post_kind post_key user { profile { account_user { name } } } }
  replies { id num_like modified liked ${content} ${author} }
`;

/**
 * A document that spreads `...tagCardSummary` must also append this definition, or the query is
 * invalid.
 */
export const tagCard = gql`
  fragment tagCardSummary on TagSummary {
    key name { cn en } logo_url kind num_threads num_participants activity_rank is_followed_2
  }
`;

const title = gql`name { cn en }`;
/**
 * Brings its own braces, so it follows a field name directly: `arrival ${link}` becomes `arrival {
 * icon_url id name { cn en } thread { id title } }`.
 */
const link = gql`{ icon_url id ${title} thread { id title } }`;

const instituteGuides = gql`
  institute {
    key
    resource {
      freshman_guide {
        ${title} preparation ${link} school_opening ${link} arrival ${link} first_week ${link} campus_info ${link}
        new_life ${link}
      }
      xueba_guide { ${title} course ${link} planning ${link} exam ${link} research ${link} }
      life_guide { ${title} basic ${link} service ${link} social ${link} fun ${link} }
      graduation_guide { ${title} graduate ${link} job ${link} abroad ${link} entrepreneurship ${link} }
    }
  }
`;

const fieldGuides = gql`
  field_of_study {
    key
    resource {
      gaokao { ${title} major_rank ${link} baokao ${link} career_preview ${link} }
      newbie_guide {
        ${title} after_graduation ${link} how_to_study ${link} major_intro ${link} match_or_not ${link}
        interesting_news ${link} misunderstand ${link}
      }
      expert_develop { ${title} basic_work ${link} research ${link} skill ${link} resource ${link} }
      career_choice { ${title} job_hunting ${link} oversea_study ${link} graduate_study ${link} }
    }
  }
`;

const gaokaoGuides = gql`
  gaokao {
    key
    resource {
      gaokao_afterward {
        ${title} gaokao_entrance ${link} gaokao_other_selection ${link} gaokao_reread ${link} gaokao_transfer ${link}
      }
      gaokao_apply {
        ${title} gaokao_adjust ${link} gaokao_institute ${link} gaokao_major ${link} gaokao_other_apply ${link}
      }
      gaokao_preparation {
        ${title} gaokao_guideline ${link} gaokao_intro ${link} gaokao_prepare ${link} gaokao_strategy ${link}
      }
      gaokao_query {
        ${title} gaokao_category ${link} gaokao_grade ${link} gaokao_rank ${link} gaokao_verify ${link}
      }
    }
  }
`;

/**
 * `institute` is selected twice, here and within `shortProfile`; the merged result has both the
 * slug and the names.
 */
const expert = gql`
  user { id profile { ${shortProfile} opportunity_institute_slug institute { slug } } }
`;

/**
 * The arguments of `related` are literals, so documents that include this need not declare
 * variables for them.
 */
const tagBasics = gql`
  key name { cn en } logo_url kind num_threads num_participants activity_rank
  intro_thread { content { body first_image first_paragraph } }
  recommended_tags is_followed_2 is_iama
  related(size: 5, order_by: "hot") {
    replied_users { count ${expert} }
    selected_gurus { intro_html intro_html_short ${expert} }
  }
`;

/** All of a tag that its page shows. */
export const tagSummary = gql`
  fragment tagSummary on TagSummary { ${tagBasics} auto_tags ${instituteGuides} ${fieldGuides} ${gaokaoGuides} }
`;

/** The same for the tag of an institute, which has no other guides. */
export const instituteTagSummary = gql`
  fragment tagSummary on TagSummary { ${tagBasics} ${instituteGuides} field_of_study { key } gaokao { key } }
`;
