/*
 * Starts the client with a service operation that answers by an error and checks what the user
 * sees: in the cases of the table the flow goes on as if there were no record, while a
 * questionnaire that fails from its first question offers to load again.
 */
import { pastLaunch } from '../simulator/phone';
import { type AppOptions, openApp } from './openApp';

const errors = { errors: [{}] };

/** Some services say "there is none" by an error: trying again would never help. */
const ways: Record<string, [AppOptions, presses: string[], RegExp]> = {
  'no agreement is set': [
    {
      account: { orientation_aim: 'career' },
      storage: { ...pastLaunch, UserState: '{"scene":"career"}' },
      answers: { get_user_agreement: errors },
    },
    ['4 跳过'],
    /首页/,
  ],
  'no question follows the last one': [
    {
      route: 'assessment_career_ability',
      params: { resultStore: { id: 'assessment-career', kind: 'career' } },
      answers: {
        // Index 0 is falsy and gets a question with one choice; a later index gets the error,
        // which has to count as the end of the questionnaire.
        getQuestion: ({ questionIndex }: { questionIndex: number }) =>
          questionIndex ? errors : { ceping: { question: { question: { key: 'q', title: '', choices: ['很会'] } } } },
      },
    },
    ['很会'],
    /个人职业规划/,
  ],
  'there is no profile of scores': [
    { route: 'assessment_fenshu_index', answers: { cepingList: errors } },
    [],
    /gaokao-score-m\/ceping\/introduction/,
  ],
};

test.each(Object.entries(ways))('an error says that %s', async (_, [options, presses, shown]) => {
  const app = await openApp(options);
  // With an empty list nothing is pressed: that case expects its text right after the start.
  for (const text of presses) await app.press(text);
  expect(app.text()).toMatch(shown);
});

test('questions that fail from the first on are no end', async () => {
  const resultStore = { id: 'assessment-career', kind: 'career' };
  const app = await openApp({
    route: 'assessment_career_ability',
    params: { resultStore },
    answers: { getQuestion: errors },
  });
  expect(app.text()).toContain('点击刷新');
});
