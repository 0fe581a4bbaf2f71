/*
 * Loads the two question lists of the service from its config and hands them on as arrays, so that
 * callers can go through both without checking them first.
 */
import { gql } from '#/core/documents';
import { once, query } from '#/core/requests';

interface Question {
  question: string;
  answer: string;
}

const listOf = (value: unknown) => (Array.isArray(value) ? (value as Question[]) : []);

/** What users ask about the service, and what pupils ask. */
export const getServiceQuestions = once(
  query(
    'plus.config',
    value => {
      const config = value as { question_list?: unknown; home_question_list?: unknown } | null;
      // A config of null stays null, while a config without lists gives two empty arrays.
      return config && { general: listOf(config.question_list), home: listOf(config.home_question_list) };
    },
    gql`
      query getPlusQaList {
        plus { config { question_list { answer question } home_question_list { question answer } } }
      }
    `,
  ),
);
