/*
 * Builds the descriptive parts of school records, mostly fixed text and figures mixed with what an
 * Institute holds. The record builders read the institute they are given, and about also looks up
 * fields in the world. The handlers at the end take the request's arguments and the service,
 * through which they reach the world. The person search turns a fixed list of names into alumni,
 * whose schools and degrees follow from their place in that list.
 */
import type { SampleRecord, Samples } from '../samples';
import type { Service } from '../service';
import type { Institute, World } from '../world';
import { aboutSchool } from './highSchools';
import { institute } from './institutes';

/**
 * Text known in Chinese only: en is present but null, so both keys can be read.
 */
const text = (cn: string) => ({ cn, en: null });
/**
 * Only the site goes into the address, so all labs of one institute share the same url.
 */
const lab = (name: string, { site }: Institute) => ({ name, url: `https://${site}/labs/` });

/** What an institute tells of itself: fields of its `info`. */
export const about = (one: Institute, world: World): SampleRecord =>
  one.kind !== 'institute'
    ? one.kind === 'high_school'
      ? aboutSchool(one)
      : {}
    : one.country === 'cn'
      ? {
          founding_year: `${one.founding_year}年`,
          anniversary: '5月21日',
          motto: one.motto ?? '求真务实',
          school_and_departments: [...Object.keys(one.strong_fields ?? {}), 'economics', 'law', 'literature', 'physics']
            .filter((key, index, all) => all.indexOf(key) === index)
            .flatMap(key => world.field(key) ?? [])
            .map(({ name, overview }) => ({
              name: text(`${name.cn}学院`),
              description: text(overview.cn),
              type: 'school',
            })),
        }
      : {
          founding_year: one.founding_year,
          campus: '主校区有 60 多栋教学楼，步行一刻钟可以走完。',
          dorms: '12 栋宿舍楼，大一新生两人一间。',
          sports: '赛艇、田径和篮球队参加全国联赛。',
          facts: '图书馆的钟每天比标准时间慢五分钟，学生说这是留给迟到者的。',
          total_crime: 41,
          alumni_infos: [{ name: 'Orrin Vasskell' }, { name: 'Maribeth Tarrowgate' }],
        };

/**
 * Only service_phone depends on the institute: it is null outside 'cn'. The other values are the
 * same for all.
 */
export const campus = (one: Institute): SampleRecord => ({
  security: { hospital_phone: '12000000120', service_phone: one.country === 'cn' ? '12000000110' : null },
  facility: { num_book: 7_480_000 },
  green_space_size: 3120.4,
  stadium_size: 286,
  campus_size: '85 公顷',
});

/** Who teaches there, and where its research stands out. */
export const academics = (one: Institute): SampleRecord =>
  one.country === 'cn' && one.num_enrollee
    ? {
        teacher: `${one.name.cn}现有专任教师三千余人，其中教授一千余人。${one.description.cn}近五年，学校从海内外引进青年教师四百余人，为每位新教师配备导师和启动经费；本科生从大二起可以加入教授的课题组，每学期有一次公开的成果报告。`,
        student_teacher_ratio: 15.6,
        num_yangtze_river_scholar_distinguished_professors: 38,
        num_yangtze_river_scholar: 9,
        ratio_double_professional_faculty: 0.456,
        national_key_disciplines: ['计算机科学与技术', '建筑学', '生物学'],
        national_key_cultivated_disciplines: ['会计学'],
        provincial_key_disciplines: ['软件工程', '统计学'],
        national_special_disciplines: ['软件工程', '建筑学', '英语'],
        postdoc_stations_disciplines: [{ name: '数学', field_of_study_key: 'mathematics' }],
        national_labs: [],
        national_key_labs: [lab('计算机辅助设计国家重点实验室', one), lab('流域生态国家重点实验室', one)],
        education_department_key_lab: [lab('城市声学教育部重点实验室', one)],
        '*': null,
      }
    : { '*': null };

/** How many teach and may be taught there. */
export const programCounts = ({ country, strong_fields = {} }: Institute): SampleRecord => {
  // The counts follow from how many strong fields there are, not from their ranks: 3 fields in
  // 'cn' give 12 fellows and 27 PhD programmes. Another country, or no strong fields, gives 0
  // throughout.
  const strong = country === 'cn' ? Object.keys(strong_fields).length : 0;
  return {
    num_china_academy_of_science_fellow: strong * 4,
    num_phd_programs: strong * 9,
    num_phd_programs_sub: strong * 27,
    num_master_programs: strong * 12,
    num_master_programs_sub: strong * 40,
  };
};

/**
 * The order matters: ids and studies come from the index, so a name inserted in the middle
 * renumbers those after it and changes their degrees.
 */
const names: [cn: string, en: string][] = [
  ['陆行舟', 'Lu Xingzhou'],
  ['沈听澜', 'Shen Tinglan'],
  ['顾清禾', 'Gu Qinghe'],
  ['许望潮', 'Xu Wangchao'],
  ['程知远', 'Cheng Zhiyuan'],
  ['叶临渊', 'Ye Linyuan'],
];

/** The way of every other one led on abroad. */
function studies(slug: string, index: number, service: Service): SampleRecord[] {
  // The index alone decides the course. Index 4 takes architecture (4 % 3 = 1) and, being even,
  // goes on to the phd; index 3 takes computer_science and ends with undergrad.
  const { world } = service;
  // School and key may both be left out; what is not found becomes null, so the record keeps the
  // same keys at each degree.
  const at = (degree: string, school?: Institute, key?: string) => {
    const field = world.field(key);
    return {
      degree,
      field_of_study_key: field?.key ?? null,
      field_of_study_name: field?.name ?? null,
      institute_name: { cn: school?.name.cn ?? null },
      institute: school ? institute(school, service) : null,
    };
  };
  const field = ['computer_science', 'architecture', 'biology'][index % 3];
  return [
    at('high_school', world.high_schools[index % world.high_schools.length]),
    at('undergrad', world.institute(slug), field),
    ...(index % 2 ? [] : [at('phd', world.institute('us.larkmoor'), field)]),
  ];
}

/**
 * In the rankings, cn is 0 for a slug that does not begin with 'cn.', and global is the rank plus
 * 12: rank 5 of a Chinese school gives 5, 5 and 17.
 */
export const introductions: Samples = {
  'institute.institute_field_of_study_rankings': ({ slug }, { world }) =>
    Object.entries(world.institute(slug)?.strong_fields ?? {}).map(([key, rank]) => ({
      rankings: { quorvan: rank, cn: slug.startsWith('cn.') ? rank : 0, global: rank + 12 },
      field_of_study: { name: world.field(key)?.name },
    })),
  'institute.search_persons': ({ institute_slug: slug, preson_ids }, service) =>
    names
      .map(([cn, en], index) => ({
        id: `alumnus-${index + 1}`,
        slug: `alumnus-${index + 1}`,
        name: { cn, en },
        description: { cn: `${cn}，曾在本校就读。`, en: `${en} studied here.` },
        profile_picture: null,
        education_background: studies(slug ?? 'cn.jianglan', index, service),
      }))
      .filter(({ id }) => {
        // Without preson_ids the test looks at the school only, so either all names pass or none.
        // With it, just the person whose generated id equals it passes, whatever the school; this
        // is why the filter comes after the map that makes the ids.
        const school = service.world.institute(slug);
        return preson_ids ? id === preson_ids : school?.num_enrollee || school?.kind === 'high_school';
      }),
};
