import { composed, gql } from '#/core/documents';
import { change, query, tell } from '#/core/requests';
import type { PictureName } from '#/images/picture';
import type { Flow } from '../frame/flow';
import { ServiceQuestion } from '../questions/ServiceQuestion';

interface Level {
  key: string;
  value: number;
}

const newAnswers = (kind: string) => ({
  /** Also those by career. */
  fos: {
    interest: {
      career_path_keys: [] as string[],
      career_keys: [] as string[],
      money: null,
      gender_ratio: null,
      course: null as string[] | null,
      dislike_courses: undefined as string[] | undefined,
      output_plan: null,
      occupation_category: null,
    },
    general_knowledge: [] as Level[],
    advanced_knowledge: [] as Level[],
    certification: [] as string[],
    skill: [] as Level[],
  },
  basic: {
    _id: null as string | null,
    uuid: null as string | null,
    kind,
    is_completed: true,
    user_info: { division: null, institute: null, location: null } as Record<string, string | null>,
  },
});
export type Answers = ReturnType<typeof newAnswers>;

const requests = (kind: string) => {
  const place = composed([kind]);
  return {
    create: change(
      `ceping.${kind}.create`,
      gql`mutation createFosCeping { ceping { ${place} { create(data: { basic: { kind: "${place}" } }) } } }`,
      String,
    ),
    getQuestion: query(
      `ceping.${kind}.getQuestion.question`,
      ServiceQuestion,
      gql<{ id: string; index: number }>`query getCepingQuestion($index: Int!, $id: String!) {
        ceping { ${place} { getQuestion(id: $id, index: $index) { progress question { choices key random title } } } }
      }`,
    ),
    saveQuestion: tell(
      `ceping.${kind}.saveQuestion`,
      gql<{ id: string; index: number; key: string; choice: number }>`
        mutation saveCepingQuestion($index: Int!, $key: String!, $id: String!, $choice: Int!) {
          ceping {
            ${place} { saveQuestion(index: $index, key: $key, id: $id, choice: $choice) { error_msg status } }
          }
        }
      `,
    ),
    update: tell(
      `ceping.${kind}.update`,
      gql<{ data: Answers }>`mutation updateCeping($data: InputUserCepingProfile!) {
        ceping { ${place} { update(data: $data) { error_msg status } } }
      }`,
    ),
  };
};

const common = (kind: string) => ({
  // Leaving counts as the same for both.
  flow: { title: '测评', kind, warning: 'quit_ceping_will_not_save_data', leaveEvent: 'gkfos_leave' } satisfies Flow,
  ...requests(kind),
});

interface Kind {
  /** What the pupil is to find. */
  word: string;
  /** Begins the names of the page views. */
  label: string;
  picture: PictureName;
  reportPage: string;
}

/** The assessments by field of study and by career are one flow. */
export const gaokao = {
  fos: {
    word: '专业',
    label: 'gkfos',
    picture: 'gaokao_fos_index',
    reportPage: 'gaokao-major',
    ...common('fos'),
  },
  career_gaokao: {
    word: '职业',
    label: 'gkcareer',
    picture: 'gaokao_career_index',
    reportPage: 'gaokao-career',
    ...common('career_gaokao'),
  },
} satisfies Record<string, Kind>;
export type GaokaoKind = keyof typeof gaokao;

/** What each step is told: one run, whose answers the steps keep until the last one sends them all. */
export interface GaokaoRun {
  store: { kind: GaokaoKind; answers: Answers };
}

export const newRun = (kind: GaokaoKind): GaokaoRun => ({ store: { kind, answers: newAnswers(kind) } });

/** What a step's frame takes from its run. */
export const frameOf = ({ kind }: GaokaoRun['store'], pageView: string) => ({
  flow: gaokao[kind].flow,
  pageView: `${gaokao[kind].label}_${pageView}`,
});

export const gaokaoReport = (kind: GaokaoKind, id: string) => ({
  kind,
  urlConfig: { type: 'pre_build', url: `/ceping/${gaokao[kind].reportPage}/report?id=${id}` },
});
