/*
 * Checks how the status kept on the phone and the account's own are merged.
 */
import { UserState } from './UserState';

const none = { orientation_degree: '', orientation_grade: '', orientation_aim: '' };
const worker = { ...none, orientation_degree: 'postgraduate', orientation_aim: 'career' };

test.each([
  ['nothing', undefined, none, undefined],
  ['a stage', '{"stage":"undergraduate"}', none, ['undergraduate', 'freshman', 'undergraduate_abroad']],
  ['a grade', '{"grade":"junior"}', worker, ['postgraduate', 'junior', 'career']],
  ['all', '{"stage":"undergraduate","grade":"senior","scene":"career"}', none, ['undergraduate', 'senior', 'career']],
])('the phone knows %s, the account tells the rest', async (_, stored, account, position) => {
  phone.storage.clear();
  if (stored) phone.storage.set('UserState', stored);
  const userState = new UserState();
  // Runs before the stored status has arrived, so the account's values come first and stored ones
  // only fill gaps: the worker's empty grade leaves room for the stored junior, while postgraduate
  // and career stand.
  userState.setAccount({ isTrial: false, ...account });
  const { stage, grade, scene } = (await userState.getUserState()) ?? {};
  expect(scene && [stage, grade, scene]).toEqual(position);
});
