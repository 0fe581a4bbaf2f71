/*
 * Lays out the two parts of a course page, one on what the course is about and one on how to learn
 * it. Both take a course that has already loaded and list their sections as pairs of a title key
 * and a content, which the builders from sections make out of plain values. Nothing is fetched or
 * kept here; presses lead on to majors and web pages.
 */
import { NavigationService } from '#/core/navigation';
import type { FieldOfStudyBasicInfo } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { TitledSections } from '#/widgets/lists/TitledSections';
import {
  books,
  courseRows,
  entrances,
  homologies,
  impressions,
  LinkRow,
  rows,
  terms,
  text,
  threads,
} from '../sections';
import type { BookKind, CourseRecord } from './CourseRecord';

/**
 * Called without its object from here on, so it must not depend on `this`.
 */
const { navigate } = NavigationService;

interface Props {
  course: CourseRecord;
}

/**
 * Shared by the lists that can grow long. Entries that yield no row count too: of six online
 * courses, the second without a url, four show at first and the fifth after unfolding.
 */
const folded = { first: 5 };

/**
 * The name goes along with the key because the major's page uses it as its title until the major
 * has loaded.
 */
const openField = ({ key, name }: FieldOfStudyBasicInfo) =>
  navigate({ routeName: 'field_of_study', params: { fosKey: key, fosName: name } });

/** What a course is about. */
export const About = ({ course }: Props) => (
  <TitledSections
    sections={[
      ['course_know_overview', text(course.introduction)],
      ['course_know_othername', text(course.otherNames)],
      [
        'course_know_fos',
        entrances(
          course.fieldsOfStudy.map(field => ({
            key: field.key,
            name: field.name,
            icon: field.iconURL,
            onPress: () => openField(field),
          })),
        ),
      ],
      [
        'course_know_related_fos',
        rows(
          course.relatedFieldsOfStudy.map(
            field => field.name && <LinkRow key={field.key} title={field.name} onPress={() => openField(field)} />,
          ),
          folded,
        ),
      ],
      ['course_know_pre', courseRows(course.prerequisites, folded)],
      ['course_know_followed', courseRows(course.followers, folded)],
      ['course_know_first', impressions(course.firstImpressions)],
      ['course_know_daily', homologies(course.homologies)],
      ['course_know_hot', terms(course.hotTopics.map(({ title, explanation }) => ({ title, text: explanation })))],
      ['course_know_analysis', threads(course.misunderstandings)],
      ['course_know_interviews', threads(course.interviews)],
      ['course_know_comments', threads(course.comments)],
    ]}
  />
);

/**
 * Renames the fields to those that the builder takes. CourseRecord has already dropped books that
 * lack a name, an author or a cover, so these three are filled here; a kind without such books
 * gives an empty list.
 */
const booksOf = (course: CourseRecord, kind: BookKind) =>
  books(course.books(kind).map(({ imageURL: imageUrl, name: title, author }) => ({ imageUrl, title, author })));

/** With what one learns a course. */
export const Resources = ({ course }: Props) => (
  <TitledSections
    sections={[
      ['course_learn_syllabus', text(course.syllabus)],
      [
        'course_learn_online',
        rows(
          course.onlineCourses.map(
            ({ name, url: uri }) =>
              uri && (
                <LinkRow
                  key={uri}
                  title={name}
                  onPress={() => navigate({ routeName: 'webview', params: { uri, session: true } })}
                />
              ),
          ),
          folded,
        ),
      ],
      ['course_learn_books_cn', booksOf(course, 'chinese_textbook')],
      ['course_learn_books_en', booksOf(course, 'english_textbook')],
      ['course_learn_books_ex', booksOf(course, 'exercise')],
      ['course_learn_books_jo', booksOf(course, 'journal')],
      [
        'course_learn_skills',
        terms(course.skills.map(({ title, content }) => ({ title: `${title}：`, text: content }))),
      ],
    ]}
  />
);
