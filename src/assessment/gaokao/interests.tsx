/*
 * Asks what the pupil has in mind: careers, liked and disliked courses, and certificates.
 * Declaration puts the yes or no question before careers, skills and certificates, and its answer
 * decides the next route. The pages behind it write their keys into the store's answers and
 * navigate on. Courses serves two pages in a row, and the second depends on what the first has
 * stored.
 */
import { useState } from 'react';
import type { Destination } from '#/app/routes';
import { NavigationService } from '#/core/navigation';
import { Choice } from '../choice/Choice';
import { ChoosingPage } from '../choice/ChoosingPage';
import { OptionTree } from '../choice/OptionTree';
import { grow, keysOf, type Option } from '../choice/options';
import { careers } from '../choice/trees';
import { Fork } from '../frame/Fork';
import { showHint, unsure } from '../frame/hint';
import { NextBar, Step } from '../frame/Step';
import awardTable from '../options/gaokao-awards.json';
import questions from '../options/gaokao-questions.json';
import subjectTable from '../options/gaokao-subjects.json';
import { type Answers, frameOf, type GaokaoRun } from './run';

/** What an answer of "no" takes back. */
const empty: Record<string, (answers: Answers['fos']) => void> = {
  // Clears just the careers; courses and tendencies live in the same interest object and have to
  // stay.
  career: ({ interest }) => Object.assign(interest, { career_path_keys: [], career_keys: [] }),
  skill: answers => Object.assign(answers, { skill: [] }),
  certification: answers => Object.assign(answers, { certification: [] }),
};

/** Asks whether the pupil has something to tell: careers in mind, skills or certificates. */
export function Declaration({ kind, store }: GaokaoRun & { kind: string }) {
  // Needs a kind that occurs in yesNo, else the destructuring throws. The order of the options
  // matters below: index 0 is yes and changes nothing, index 1 is no and empties the kind's
  // answers.
  const { options, ...question } = questions.yesNo.find(({ key }) => key === kind)!;
  return (
    <Fork
      {...frameOf(store, `${kind}_yesno`)}
      progress={question.progress}
      header={question.header}
      title={question.title}
      ways={options.map(({ title, next, kind: about }, isNo) => ({
        text: title,
        change: isNo ? () => empty[kind]!(store.answers.fos) : undefined,
        to: { routeName: next, params: { store, kind: about } } as Destination,
      }))}
    />
  );
}

export const InterestingCareers = ({ store }: GaokaoRun) => (
  <ChoosingPage
    {...frameOf(store, 'career_interested')}
    title="请选择感兴趣的职业："
    options={careers}
    ifNone={unsure('职业')}
    onDone={chosen => {
      // One choice gives two lists: whole groups go to career_path_keys, single careers to
      // career_keys, as in physical_science_occupations and actuary.
      Object.assign(store.answers.fos.interest, {
        career_path_keys: keysOf(chosen, true),
        career_keys: keysOf(chosen),
      });
      NavigationService.navigate({ routeName: 'assessment_gaokaofos_course_select', params: { store } });
    }}
  />
);

const likable = grow({ options: [...subjectTable.subjects, ...subjectTable.liked] });
const dislikable = grow({ options: [...subjectTable.subjects, ...subjectTable.disliked] });

/** Up to three school subjects that the pupil likes, then as many others that they don't. */
export function Courses({ store, isLike = true }: GaokaoRun & { isLike?: boolean }) {
  // This is the store's own object, so writing to it in next changes the run.
  const { interest } = store.answers.fos;
  // The initializer runs once per mounted page, so the ticks survive rendering again.
  const [choice] = useState(() => new Choice(isLike ? likable : dislikable));
  const not = isLike ? '' : '不';

  // At three ticks the unticked courses go off, while ticked ones stay on so that they can be
  // taken back. On the second page liked courses are off too; course is null until the first page
  // has stored it.
  const isOff = (course: Option) =>
    (choice.chosen.length >= 3 && !choice.isTicked(course)) || (!isLike && !!interest.course?.includes(course.key));

  function next() {
    const courses = keysOf(choice.chosen);
    // Stored before the check below, so a page that shows the hint has already written an empty
    // list.
    interest[isLike ? 'course' : 'dislike_courses'] = courses;
    if (!courses.length && !choice.isNone) {
      showHint({
        title: `不确定自己${not}感兴趣的课程？`,
        message: `请选择“我不能确定自己${not}感兴趣的课程”， 再点击“完成”继续测评哦~~`,
      });
    } else if (isLike) {
      // Opens the same screen again for the dislikes, which has to come after course is stored.
      NavigationService.navigate({
        routeName: 'assessment_gaokaofos_course_select',
        params: { store, isLike: false },
      });
    } else {
      NavigationService.navigate({ routeName: 'assessment_gaokaofos_knowledge_select', params: { store } });
    }
  }
  return (
    <Step
      {...frameOf(store, `course_${isLike ? 'like' : 'dislike'}`)}
      progress={0.1}
      header="课程兴趣测试"
      title={`高中课程中，你${not}喜欢学哪些课？（最多选三项）`}
      bar={<NextBar onPress={next} />}
    >
      <OptionTree choice={choice} isOff={isOff} />
    </Step>
  );
}

const awards = grow(awardTable);

export const Awards = ({ store }: GaokaoRun) => (
  <ChoosingPage
    {...frameOf(store, 'certification_obtained')}
    title="请选择你已获得的资格证书"
    options={awards}
    onDone={chosen => {
      // Replaces the list as a whole, so certificates unticked after coming back are gone.
      store.answers.fos.certification = keysOf(chosen);
      NavigationService.navigate({ routeName: 'assessment_gaokaofos_abilities_introduction', params: { store } });
    }}
  />
);
