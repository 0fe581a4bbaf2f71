import type { Arguments, Samples } from '../samples';
import type { ScoreLines, World } from '../world';

const isIn = (one: { kind: string; bkcc: string; batch: string }, args: Arguments) =>
  (!args.kind || one.kind === args.kind) && (!args.bkcc || (one.bkcc === args.bkcc && one.batch === args.batch));

/** Provinces that the cast doesn't name have the lines of the first one. */
function batches(args: Arguments, { score_lines }: World) {
  const own = score_lines.batches.filter(one => one.province === args.province);
  const home = own.length ? own : score_lines.batches.filter(one => one.province === score_lines.batches[0]!.province);
  return home
    .filter(one => isIn(one, args))
    .flatMap(line =>
      Object.entries(line.score).map(([year, score]) => ({ ...line, year: Number(year), score, '*': null })),
    )
    .sort((a, b) => b.year - a.year);
}

/** What a search leaves of the lines, one for each year. Provinces without any have those of all others. */
function lines(all: (ScoreLines['institutes'][number] & { major?: string })[], args: Arguments, world: World) {
  const { field, desc } = args.external_sortby?.[0] ?? { field: 'low_score', desc: true };
  const fitting = all.filter(one => isIn(one, args));
  const own = fitting.filter(one => one.province === args.province);
  return (own.length ? own : fitting)
    .filter(({ institute }) => !args.slug || institute.slug === args.slug)
    .filter(({ institute }) => !args.province_school || institute.state === args.province_school)
    .flatMap(({ institute, lines, ...line }) =>
      Object.entries(lines).map(([year, scores]) => ({
        ...line,
        ...(scores as Record<string, number>),
        year: Number(year),
        school: institute.name.cn,
        province_score: batches(line, world).find(one => one.year === Number(year))?.score ?? null,
        low_score: scores.low_score,
        '*': null,
      })),
    )
    .filter(one => !args.year || one.year === args.year)
    .filter(one => one.low_score >= (args.low_score ?? 0) && one.low_score <= (args.high_score ?? 750))
    .sort((a, b) => (Number(a[field as 'low_score']) - Number(b[field as 'low_score'])) * (desc ? -1 : 1));
}

export const scoreLines: Samples = {
  'gaokaov3.get_batch_match': (args, { world }) => batches(args, world),
  'gaokaov3.get_province_scores': (args, { world }) => batches(args, world),
  'gaokaov3.get_school_scores': (args, { world }) => lines(world.score_lines.institutes, args, world),
  'gaokaov3.get_major_scores': (args, { world }) => {
    const asked = world.score_lines.majors
      .filter(one => !args.major || one.major === args.major)
      .map(one => ({ ...one, fos_list: one.fos_list.map(({ key }) => key) }))
      .filter(one => !args.fos_list || one.fos_list.some(key => args.fos_list.includes(key)));
    return lines(asked, args, world);
  },
  'gaokaov3.get_user_scores': (args, { world }) => lines(world.score_lines.majors, args, world),
  'gaokaov3.regions': (_, { world }) => {
    const names = world.universities.filter(one => one.country === 'cn').map(one => one.state);
    return { provinces: [...new Set(names)].map(name => ({ key: name, name })) };
  },
};
