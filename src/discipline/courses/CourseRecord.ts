/*
 * Reads the answer of getCourse through getters, so that the parts of the course page need not
 * know how the data is nested. CourseRecord stands for the course itself, and the small classes
 * before it wrap the entries of its lists. The paths and keys follow the fields that getCourse
 * asks for in queries.ts, so a field renamed or added has to change in both places.
 */
import { RecordModel } from '#/core/records';
import { Course } from '#/data/content/Course';
import { FirstImpression, Homology, HotTopic, Skill } from '#/data/content/fos/FieldOfStudy';
import { FieldOfStudyBasicInfo, fieldIconUrl } from '#/data/content/fos/FieldOfStudyBasicInfo';
import { I18n, localized } from '#/i18n/I18n';

/** A thread of the community with the beginning of an answer. */
class CourseThread extends RecordModel {
  get title() {
    return this.text('title');
  }
  get reply() {
    return this.text('reply.content.excerpt');
  }
  get threadId() {
    return this.text('thread_id');
  }
}

class OnlineCourse extends RecordModel {
  get name() {
    return this.inEitherLanguage('name');
  }
  get url() {
    // Only the first website counts. A course whose list of websites is empty has no url, and the
    // course page leaves its row out.
    return this.text('websites.0.url');
  }
}

class Name extends RecordModel {
  get name() {
    // The entry is itself the pair of cn and en, so the whole record is localized and not a field
    // of it.
    return localized(this.dict);
  }
}

class RelatedField extends RecordModel {
  get field() {
    return this.part('field_of_study', () => FieldOfStudyBasicInfo);
  }
}

class Book extends RecordModel {
  get kind() {
    return this.text('kind');
  }
  get name() {
    return this.localized('name');
  }
  get author() {
    return this.text('author.0.name');
  }
  get imageURL() {
    return this.text('image');
  }
}

export type BookKind = 'chinese_textbook' | 'english_textbook' | 'exercise' | 'journal';

/** A course with all that its page tells. */
export class CourseRecord extends Course {
  get enName() {
    return this.text('name.en');
  }
  get iconURL() {
    // The first key picks the icon; a course with no keys asks for the icon of an empty key.
    return fieldIconUrl(this.texts('field_of_study_keys')[0] ?? '');
  }
  /** In one line. */
  get otherNames() {
    // Names that come out empty are dropped before the join, so that no separator is left over: 甲
    // and 乙 give 甲、乙 in Chinese.
    return this.many('other_names', () => Name)
      .map(({ name }) => name)
      .filter(Boolean)
      .join(I18n.isChinese ? '、' : ', ');
  }
  get fieldsOfStudy() {
    return this.many('field_of_studies', () => FieldOfStudyBasicInfo);
  }
  get relatedFieldsOfStudy() {
    // Each entry holds its field one level down, under field_of_study; the map takes it out, so
    // callers get the same type as from fieldsOfStudy.
    return this.many('related_field_of_study_keys', () => RelatedField).map(({ field }) => field);
  }
  get prerequisites() {
    // The query asks for no more than slug and name of these courses, which is why they are plain
    // courses and not records like this one.
    return this.many('prerequisite_course_cores', () => Course);
  }
  get followers() {
    return this.many('followed_course_cores', () => Course);
  }
  get firstImpressions() {
    return this.many('first_impressions', () => FirstImpression);
  }
  get homologies() {
    return this.many('homologies', () => Homology);
  }
  get hotTopics() {
    return this.many('hot_topics', () => HotTopic);
  }
  get misunderstandings() {
    return this.many('misunderstandings', () => CourseThread);
  }
  get interviews() {
    return this.many('interviews', () => CourseThread);
  }
  get comments() {
    return this.many('comments', () => CourseThread);
  }
  get syllabus() {
    return this.localized('syllabus');
  }
  get onlineCourses() {
    return this.many('related_courses', () => OnlineCourse);
  }
  /** Those of a kind of which name, author and cover are known. */
  books(kind: BookKind) {
    return this.many('related_books', () => Book).filter(
      book => book.kind === kind && book.name && book.author && book.imageURL,
    );
  }
  get skills() {
    return this.many('skills', () => Skill);
  }
}
