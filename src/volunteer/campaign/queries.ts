import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { VolunteerProfile } from '../models';

/** The chat groups in which the pupils of a high school get advice. */
export const getGroups = query(
  'dynamic_config.get_qq_group',
  value => (Array.isArray(value) ? (value as string[]) : []),
  gql<{ slug: string }>`query qq($slug: String) { dynamic_config { get_qq_group(slug: $slug) } }`,
);

export const searchByPoints = query(
  'volunteer.search.items',
  [VolunteerProfile],
  gql<{
    sort_by: 'gaokaobaokao_2019_total_score';
    participation_label: '2019:gaokaobaokao';
    offset: number;
    size: number;
  }>`
    query accumulatedPointsQuery($size: Int, $sort_by: String, $offset: Int, $participation_label: String) {
      volunteer {
        search(size: $size, sort_by: $sort_by, offset: $offset, participation_label: $participation_label) {
          items {
            basic { id user_info { name } user_profile { avatar_key } }
            accumulated_points { gaokaobaokao_2019 { ranking total_score } }
          }
        }
      }
    }
  `,
);

/** For what volunteers get points, a paragraph a line. */
export const getPointsRule = query(
  'volunteer.config.text_msg.accumulated_points_rule_2019',
  value => (typeof value === 'string' ? value : ''),
  gql`
    query accumulatedPointsRule2019 {
      volunteer { config { text_msg { accumulated_points_rule_2019 } } }
    }
  `,
);
