import type { SampleRecord } from '../samples';
import { type Arguments, valuesOf } from '../samples';
import type { Service } from '../service';
import { content } from './posts';

/** What is written each year on how a school admits, by tag; the last ones have none of the usual tags. */
const titles: Record<string, string[]> = {
  招生章程: ['本科招生章程', '体育类招生章程', '高校专项计划章程', '港澳台侨学生招生章程'],
  招生计划: [],
  招生简章: ['综合评价招生简章'],
  强基计划: ['强基计划招生办法'],
};

const table = `
  <table><tr><th>批次</th><th>省份</th><th>计划</th></tr>
  <tr><td>本科普通批</td><td>浙江</td><td>1260</td></tr><tr><td>本科普通批</td><td>四川</td><td>148</td></tr></table>`;

function article(tag: string, at: number, school: string, { world }: Service): SampleRecord {
  const title = titles[tag]![at]!;
  return {
    id: `article-${school}-${tag}-${at}`,
    title: `${world.institute(school)?.name.cn}${world.year(0)}年${title}`,
    content: content(
      `<p>${title}依照教育部的规定制定，适用于当年的全部招生工作。</p><p>录取时以高考成绩为主要依据，同分考生依次比较数学、语文和外语。</p>${table}`,
    ),
    tag: { tags: [{ key: tag }] },
  };
}

/** The articles of a school, which is named by its Chinese name or its slug. */
export function articles({ multiple_tags, exclude_tags }: Arguments, service: Service): SampleRecord[] {
  const [, name, wanted] = valuesOf(multiple_tags);
  const school = service.world.institutions.find(one => [one.slug, one.name.cn].includes(name!));
  if (school?.country !== 'cn') return [];
  const tags = Object.keys(titles).filter(tag => (wanted ? tag === wanted : !valuesOf(exclude_tags).includes(tag)));
  return tags.flatMap(tag => titles[tag]!.map((_, at) => article(tag, at, school.slug, service)));
}

export function findArticle(id: unknown, service: Service): SampleRecord | undefined {
  const [, school, tag, at] = /^article-(.+)-(.+)-(\d+)$/.exec(String(id)) ?? [];
  return school ? article(tag!, Number(at), school, service) : undefined;
}
