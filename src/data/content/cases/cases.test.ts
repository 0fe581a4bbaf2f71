/*
 * Checks how decisions are labelled, what is sent when an offer is saved, and how a failed
 * checklist request is absorbed. The service's answers are set in `phone.answers` before each
 * call, and `phone.sent` holds what went out.
 */
import { CaseStudy } from './CaseStudy';
import { getCaseChecklistInfo } from './cases';
import { updateOffer } from './offers';

test('every decision can be read', () => {
  // Covers both names of an admission, a word the table lacks and a missing value.
  const decisions = ['accept', 'accepted', 'offer', 'status', null];
  const { admissionResults } = new CaseStudy({ admission_results: decisions.map(decision => ({ decision })) });
  expect(admissionResults.map(result => [result.decisionDisplay, result.decisionTagColor])).toEqual([
    ['录取', '#7ed321'],
    ['录取', '#7ed321'],
    ['有奖', '#7ed321'],
    ['其他', '#666'],
    ['其他', '#666'],
  ]);
});

test('an offer is saved unless the service names an error', async () => {
  const path = '/api/offers/submit/';
  phone.answers.set(path, { status: 'created', error: '' });
  await updateOffer({ offer_id: 'o1', decision: 'wait', note: '', term: '' });
  // The empty `term` is left out, while the empty `note` is sent because it clears the saved one.
  expect(phone.sent.at(-1)?.variables).toEqual({ offer_id: 'o1', decision: 'wait', note: '' });
  phone.answers.set(path, { status: 'ok', error_msg: 'No such school' });
  await expect(updateOffer({ institute: 'x' })).rejects.toThrow('No such school');
});

test('a case whose checklist is unknown counts as on none', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  phone.answers.set('getCaseChecklistInfo', new Error('offline'));
  expect(await getCaseChecklistInfo({ id: 'case:a' })).toEqual({});
});
