import { gql } from '#/core/documents';
import { query, withAllVariables } from '#/core/requests';
import { Course } from '#/data/content/Course';
import { CourseRecord } from './CourseRecord';

const text = gql`{ cn en }`;
const field = gql`{ key name ${text} }`;
const threads = gql`{ title thread_id reply { content { excerpt } } }`;

export const getCourse = query(
  'course_core.get',
  CourseRecord,
  gql<{ slug: string }>`
    query getCourse($slug: String!) { course_core { get(slug: $slug) { ...course } } }
    ${gql`
      fragment course on CourseCore {
        name ${text} field_of_study_keys introduction ${text} other_names ${text} slug
        field_of_studies ${field}
        related_field_of_study_keys { field_of_study ${field} }
        prerequisite_course_cores { slug name ${text} }
        followed_course_cores { slug name ${text} }
        first_impressions { content image }
        homologies { common_word field_of_study_word }
        hot_topics { explanation title }
        misunderstandings ${threads}
        interviews ${threads}
        comments ${threads}
        syllabus ${text}
        related_courses { name ${text} websites { url } }
        related_books { kind image name ${text} author { name } }
        skills { content title }
      }
    `}
  `,
);

type CourseQuery = {
  q?: string | null;
  size?: number;
  field_of_study_keys?: string[] | null;
  kind?: string | null;
  offset?: number;
};

export const searchCourseCore = withAllVariables(
  query(
    'course_core.search.items',
    [Course],
    gql<CourseQuery>`
      query searchCourseCore($q: String, $size: Int, $field_of_study_keys: [String], $kind: String, $offset: Int) {
        course_core {
          search(q: $q, size: $size, field_of_study_keys: $field_of_study_keys, kind: $kind, offset: $offset) {
            ...courseCoreList
          }
        }
      }
      ${gql`fragment courseCoreList on PagedCourseCore { items { name ${text} introduction ${text} slug } }`}
    `,
  ),
);
