import { gql } from '#/core/documents';
import { systemName } from '#/core/platform';
import { change, once, query } from '#/core/requests';
import { Province } from '#/data/content/regions';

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
      return config && { general: listOf(config.question_list), home: listOf(config.home_question_list) };
    },
    gql`
      query getPlusQaList {
        plus { config { question_list { answer question } home_question_list { question answer } } }
      }
    `,
  ),
);

/** Where students can come from, as the booking forms offer it. */
export const getProvinces = once(
  query('plus.regions.provinces', [Province], gql`query getProvinces { plus { regions { provinces { key name } } } }`),
);

const create = change(
  'plus.create',
  gql<{
    /** The phone's system, followed by "-app". */
    system?: string;
    /** What the form asked, in lines of a label and the answer. */
    content?: string[];
    /** Where the user came from. */
    from?: string;
    school?: string;
    platform?: string;
    /** The service asked for. */
    appeal?: string;
    email?: string;
    phone?: string;
    grade?: string;
    major?: string;
    wechat?: string;
    source?: string;
    name?: string;
    /** The service passes the booking on by e-mail. */
    send_email?: boolean;
    /** The subjects chosen for the new college entrance examination. */
    elective?: string;
    is_new_gaokao?: boolean;
    province?: string;
  }>`
    mutation createPlus(
      $system: String, $content: [String], $from: String, $school: String, $platform: String, $appeal: String,
      $email: String, $phone: String, $grade: String, $major: String, $wechat: String, $source: String, $name: String,
      $send_email: Boolean, $elective: String, $is_new_gaokao: Boolean, $province: String
    ) {
      plus {
        create(
          system: $system, content: $content, from: $from, school: $school, platform: $platform, appeal: $appeal,
          email: $email, phone: $phone, grade: $grade, major: $major, wechat: $wechat, source: $source, name: $name,
          send_email: $send_email, elective: $elective, is_new_gaokao: $is_new_gaokao, province: $province
        ) { error_msg status sub_kind }
      }
    }
  `,
);

export type Booking = Parameters<typeof create>[0];

/** Books a talk with an adviser. What is left out isn't sent. */
export const book = (answers: Booking) =>
  create({ ...answers, system: `${systemName}-app`, platform: 'Ziridadoriza', send_email: true });
