/*
 * Works out admission scores of schools and majors from a few stored province lines. The lines are
 * spread out by year first; each is then joined with the schools that share its bkcc and batch,
 * and the scores of each major are computed from the line and the major's share. The school, major
 * and candidate answers all start from these groups, condense or filter them, and sort what is
 * left.
 */
import type { Arguments, Samples } from '../samples';
import type { World } from '../world';

/** Provinces that the cast doesn't name have the lines of the first one. */
function batches({ province, kind, bkcc, batch }: Arguments, { score_lines }: World) {
  const own = score_lines.batches.filter(one => one.province === province);
  // The first line is read only inside the callback, which doesn't run for an empty list, so
  // having no lines at all gives an empty result.
  const home = own.length ? own : score_lines.batches.filter(one => one.province === score_lines.batches[0]!.province);
  return home
    .filter(one => !kind || one.kind === kind)
    .filter(one => !bkcc || (one.bkcc === bkcc && one.batch === batch))
    .flatMap(line =>
      Object.entries(line.score).map(([year, score]) => ({ ...line, year: Number(year), score, '*': null })),
    )
    .sort((a, b) => b.year - a.year);
}

const FULL_SCORE = 750;
/**
 * Estimated place of a score: full marks give 1, and 600 gives 18784. A score above FULL_SCORE
 * would raise a negative number to the power of 2.5, which is NaN.
 */
const rankOf = (score: number) => Math.round(1_050_000 * (1 - score / FULL_SCORE) ** 2.5) + 1;

/** The majors of each school in each year, with what it took to be admitted. */
function admissions(args: Arguments, world: World) {
  const { year, slug, province_school } = args;
  const schools = world.score_lines.schools
    .filter(({ institute }) => !slug || institute.slug === slug)
    .filter(({ institute }) => !province_school || institute.state === province_school);
  return batches(args, world)
    .filter(line => !year || line.year === year)
    .flatMap(({ score: province_score, ...line }) =>
      schools
        .filter(({ bkcc, batch }) => bkcc === line.bkcc && batch === line.batch)
        .map(({ institute, majors }) =>
          Object.entries(majors[line.kind] ?? {}).map(([key, share]) => {
            // The share says how far the lowest score lies between the province's line and full
            // marks: a line of 500 and a share of 0.4 give 500 + 250 * 0.4 = 600.
            const low_score = Math.round(province_score + (FULL_SCORE - province_score) * share);
            // A sixth of what is left up to full marks, so that the highest score stays within
            // them: from 600 the range is 25, the average 610 and the highest 625.
            const range = (FULL_SCORE - low_score) / 6;
            return {
              ...line,
              school: institute.name.cn,
              slug: institute.slug,
              major: world.field(key)!.name.cn,
              fos_list: [key],
              province_score,
              low_score,
              average_score: Math.round(low_score + range * 0.4),
              high_score: Math.round(low_score + range),
              low_wc: rankOf(low_score),
              luqu_num: Math.round((institute.num_enrollee ?? 0) / 120),
            };
          }),
        ),
    )
    .filter(majors => majors.length > 0);
}
type Admission = ReturnType<typeof admissions>[number][number];

/** A school asks for what its easiest major does. */
function schoolLine(majors: Admission[]): Admission {
  // reduce has no start value and would throw on an empty list; admissions drops empty groups
  // before they get here. On a tie the first major stays.
  const easiest = majors.reduce((a, b) => (b.low_score < a.low_score ? b : a));
  const mean = majors.reduce((sum, one) => sum + one.average_score, 0) / majors.length;
  return {
    ...easiest,
    average_score: Math.round(mean),
    high_score: Math.max(...majors.map(one => one.high_score)),
    luqu_num: majors.reduce((sum, one) => sum + one.luqu_num, 0),
  };
}

function sorted(lines: Admission[], { low_score, high_score, external_sortby }: Arguments) {
  const { field, desc }: { field: 'low_score'; desc: boolean } = external_sortby?.[0] ?? {
    field: 'low_score',
    desc: true,
  };
  // filter makes a new array, so sort doesn't reorder the caller's.
  return lines
    .filter(one => one.low_score >= (low_score ?? 0) && one.low_score <= (high_score ?? FULL_SCORE))
    .sort((a, b) => (a[field] - b[field]) * (desc ? -1 : 1));
}

export const scoreLines: Samples = {
  'gaokaov3.get_batch_match': (args, { world }) => batches(args, world),
  'gaokaov3.get_province_scores': (args, { world }) => batches(args, world),
  'gaokaov3.get_school_scores': (args, { world }) => sorted(admissions(args, world).map(schoolLine), args),
  'gaokaov3.get_major_scores': (args, { world }) => {
    const asked = admissions(args, world)
      .flat()
      .filter(one => !args.major || one.major === args.major)
      .filter(one => !args.fos_list || one.fos_list.some(key => args.fos_list.includes(key)));
    return sorted(asked, args);
  },
  /** Of each school the best major that took candidates with this score or rank. */
  'gaokaov3.get_user_scores': ({ score, wc, ...args }, { world }) => {
    // A better rank is a smaller number, so the bounds swap: a major taking scores from 600 to 625
    // takes ranks from 18784 down to 11908. A rank, if given, is used instead of the score.
    const took = (one: Admission) =>
      wc ? wc <= one.low_wc && wc >= rankOf(one.high_score) : score >= one.low_score && score <= one.high_score;
    // Each group is one school under one province line and year. Sorted from the highest low_score
    // down, its first entry is the hardest major still open to the candidate; a group without one
    // adds nothing.
    const best = admissions(args, world).flatMap(majors => sorted(majors.filter(took), {}).slice(0, 1));
    return sorted(best, {});
  },
  'gaokaov3.regions': (_, { world }) => {
    const names = world.universities.filter(one => one.country === 'cn').map(one => one.state);
    return { provinces: [...new Set(names)].map(name => ({ key: name, name })) };
  },
};
