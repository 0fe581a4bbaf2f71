import type { ComponentProps } from 'react';
import { exactPercent, inTenThousands, percent } from '#/core/figures';
import { RecordModel } from '#/core/records';
import { Institute } from '#/data/content/institute/Institute';
import { InstitutePersons } from '#/data/content/institute/InstitutePersons';
import type { RatioBar } from '#/widgets/charts/RatioBar';
import type { Fact } from '#/widgets/lists/Facts';
import { Entry } from './Academics';

/** Within which majors are ranked; "quorvan" is the service's own ranking. */
export type Scope = 'cn' | 'global' | 'quorvan';

class FieldRanks extends RecordModel {
  get name() {
    return this.localized('field_of_study.name');
  }
  /** 0 where it isn't known. */
  rank(scope: Scope) {
    return this.number(`rankings.${scope}`);
  }
}

/** What an introduction begins with: an institute's places in rankings, as a whole and by major, and a few words. */
export class Overview extends RecordModel {
  get institute() {
    return this.part('getBySlug', () => Institute);
  }
  get fields() {
    return this.many('institute_field_of_study_rankings', () => FieldRanks);
  }
  description(language: 'cn' | 'en') {
    return this.text(`getBySlug.wikipedia.localized_description.${language}`);
  }
}

export type Ratio = ComponentProps<typeof RatioBar>;
type Side = [title: string, ratio: number, ratioText?: string];

const green = '#b0d94a';
const blue = '#4ea7f8';

const side = ([title, ratio, ratioText]: Side, color: string) => ({ title, ratio, ratioText, color });

/** Two counts, when both are known. */
const counts = (left: Side, right: Side): Ratio[] =>
  left[1] && right[1] ? [{ left: side(left, green), right: side(right, blue) }] : [];

/** A share and the rest of the whole; `of` tells which side the share is of. */
function shares(left: string, right: string, share: number, of: 'left' | 'right'): Ratio[] {
  if (!share) return [];
  const [first, second] = of === 'left' ? [share, 1 - share] : [1 - share, share];
  return [{ left: side([left, first, percent(first)], green), right: side([right, second, percent(second)], blue) }];
}

const facilities = [
  ['绿地面积', 'green_space_size', '市亩'],
  ['运动场面积', 'stadium_size', '市亩'],
  ['图书数量', 'facility.num_book', '册'],
] as const;

/** An institute with those who studied there, and the figures by which it introduces itself. */
export class Introduction extends RecordModel {
  get institute() {
    return this.part('getBySlug', () => Institute);
  }
  get alumni() {
    return this.many('search_persons.items', () => InstitutePersons);
  }
  /** Of foreign institutes no more is known than their names. */
  get alumniNames() {
    return this.many('getBySlug.info.alumni_infos', () => Entry).map(({ name }) => name);
  }

  get chineseStudents(): Ratio[] {
    const undergraduates = this.student('num_undergrad');
    const graduates = this.student('num_grad');
    const foreigners = this.student('num_foreign');
    const all = undergraduates + graduates;
    const locals = Math.max(0, all - foreigners);
    const group = (title: string, count: number): Side => [title, count, exactPercent(count / all)];
    return [
      ...counts(['本科生', undergraduates], ['硕士&博士生', graduates]),
      ...counts(group('中国学生比率', locals), group('国际学生比率', foreigners)),
      ...shares('男生比率', '女生比率', this.student('women_percentage'), 'right'),
    ];
  }

  get foreignStudents(): Ratio[] {
    const strangers = this.student('out_of_state_percentage');
    const undergraduates = '本科生';
    const graduates = '研究生人数';
    return [
      ...counts([undergraduates, this.student('num_undergrad')], [graduates, this.student('num_grad')]),
      ...(strangers ? [{ left: side(['州外学生', strangers, percent(strangers)], blue), ground: '#dbeefd' }] : []),
      ...shares('男生', '女生', this.student('women_percentage'), 'right'),
      ...counts(
        [undergraduates, this.student('num_international_undergraduate')],
        [graduates, this.student('num_international_graduate')],
      ),
    ];
  }

  /** What the latest graduates went on to do. */
  get destinations(): Ratio[] {
    const { graduation } = this.institute;
    if (!graduation) return [];
    const { employment, study_abroad, domestic_postgraduate, entrepreneurship } = graduation;
    return [
      ...shares('找工作', '直接就业率', employment.all_degrees.ratio, 'right'),
      ...shares('留学', '不留学', study_abroad.all_degrees.ratio, 'left'),
      ...shares('读研', '不读研', domestic_postgraduate.all_degrees.ratio, 'left'),
      ...shares('不创业', '创业', entrepreneurship.all_degrees.ratio, 'right'),
    ];
  }

  /** All of them, as soon as one is known. */
  get facilities(): Fact[] {
    const known = facilities.map(([label, path, unit]) => ({
      label,
      value: inTenThousands(this.number(`getBySlug.campus.${path}`)),
      unit,
    }));
    return known.some(({ value }) => value !== '0') ? known : [];
  }

  /** A figure that isn't known is no number, nor is what is reckoned with it. */
  private student(figure: string) {
    return this.number(`getBySlug.student.${figure}`, Number.NaN);
  }
}
