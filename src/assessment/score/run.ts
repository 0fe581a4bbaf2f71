import { gql } from '#/core/documents';
import { change } from '#/core/requests';
import type { ProvinceRules } from './ProvinceRules';

/** What the form for all examinees asks, by the service's names. */
export interface BasicInfo {
  /** "bufen" where the province doesn't divide them. */
  division: string | null;
  benke_or_zhuanke: string | null;
  score: number | null;
  newgaokao_score_math: number | null;
  newgaokao_score_chinese: number | null;
  newgaokao_score_english: number | null;
  xuankao: { xuankao_kemu_ch: string; xuankao_kemu_key: string; xuankao_kemu_level: string }[];
  /** Whether the scores are real. */
  kind: string | null;
}

/** Points that come on top of the scores. */
export interface Extra {
  /** Of what gives them: a category, or a school. */
  key: string;
  name: string;
  points: number | null;
}

const newAnswers = (province: string, rules: ProvinceRules) => ({
  /** Once they have been sent. */
  id: null as string | null,
  province,
  rules,
  info: {
    division: rules.hasDivisions ? null : 'bufen',
    benke_or_zhuanke: null,
    score: null,
    newgaokao_score_math: null,
    newgaokao_score_chinese: null,
    newgaokao_score_english: null,
    xuankao: [],
    kind: null,
  } as BasicInfo,
  bonuses: [] as Extra[],
  recruitments: [] as Extra[],
  provinces: null as string[] | null,
  majors: [] as string[],
  preference: 'institute',
});

/** What each form is told: one run, whose answers the last one sends. */
export interface ScoreRun {
  store: ReturnType<typeof newAnswers>;
}

export const newRun = (province: string, rules: ProvinceRules): ScoreRun => ({ store: newAnswers(province, rules) });

function profileOf({ id, province, info, bonuses, recruitments, ...preferences }: ScoreRun['store']) {
  const { division, ...score } = info;
  return {
    basic: {
      _id: id,
      kind: 'gaokao',
      is_completed: true,
      user_info: { division, location: province, current_school: { value: '', key: '' } },
    },
    gaokao: {
      is_completed: true,
      score: {
        ...score,
        user_add: bonuses.map(({ key, name, points }) => ({
          add_score_key: key,
          add_score_name: name,
          score: points,
        })),
      },
      preference: preferences.preference,
      independent_recruitment: recruitments.map(({ key, points }) => ({ institute_slug: key, score: points })),
      user_location_preference: preferences.provinces,
      user_fos_preference: preferences.majors,
    },
  };
}

const create = change(
  'ceping.gaokao.id',
  gql<{ data: ReturnType<typeof profileOf> }>`mutation ($data: InputUserCepingProfile!) {
    ceping { gaokao { id: create(data: $data) } }
  }`,
  String,
);

/** Sends the answers, and remembers under which id the service has them. */
export async function send(store: ScoreRun['store']) {
  store.id = await create({ data: profileOf(store) });
}
