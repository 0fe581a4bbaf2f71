import { gql } from '#/core/documents';
import { ApiClient, none, post, query } from '#/core/requests';
import type { Flow } from '../frame/flow';
import { ServiceQuestion } from '../questions/ServiceQuestion';

export const careerFlow: Flow = { title: '职业测评', kind: 'career', warning: 'progress_has_been_saved_tip' };

/** What each step is told: the record on the service, into which it writes its section. */
export interface CareerRun {
  resultStore: { id: string; kind: string };
}

const ask = query(
  'ceping.question.question',
  ServiceQuestion,
  gql<{ cepingId: string; questionIndex: number }>`query getQuestion($cepingId: String!, $questionIndex: Int!) {
    ceping {
      question(ceping_id: $cepingId, question_index: $questionIndex) { progress question { choices key title } }
    }
  }`,
);

/** Gives nothing past the last question. Where the service says so by an error, the question before still comes. */
export const getQuestion = (cepingId: string, questionIndex: number) =>
  ask({ cepingId, questionIndex }).catch(async error => {
    none(error);
    if (!questionIndex) throw error;
    await ask({ cepingId, questionIndex: questionIndex - 1 });
    // One error alone may be a passing fault.
    return (await ask({ cepingId, questionIndex }).catch(none)) ?? null;
  });

/** All fields are texts. */
export const saveAnswer = post<{ ceping_id: string; question_index: string; question_key: string; choice: string }>(
  '/ceping/question/save',
  ApiClient.goPost,
);

export const careerReport = (id: string) => ({
  urlConfig: { type: 'pre_build', url: `/ceping/career/report?id=${id}` },
});
