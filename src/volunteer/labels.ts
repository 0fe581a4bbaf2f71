import type { Contact, Help, HelpField } from './models';

type Names<K extends string> = Readonly<Record<K, string>>;

/** What a dialogue can be about: as the volunteer offers it and sees it set, as the examinee chooses it, and as the application tells it. */
export const helpNames = {
  offered: {
    institute: '帮考生了解我的大学',
    major: '帮考生了解我的专业',
    process: '帮考生解读报考流程',
    other: '其它',
  },
  set: {
    institute: '帮考生了解我的大学',
    major: '帮考生了解我的专业',
    process: '帮考生解读报考流程',
    other: '其他',
  },
  wanted: {
    institute: '帮我了解感兴趣大学',
    major: '帮我了解感兴趣的专业',
    process: '帮我解读报考流程',
    other: '其它',
  },
  asked: {
    institute: '帮我了解感兴趣的大学',
    major: '帮我了解感兴趣的专业',
    process: '帮我解读报考流程',
    other: '其它',
  },
} satisfies Record<string, Names<HelpField>>;

export const contactNames: Names<Contact> = { online: '在线答疑', phone: '电话', qq: 'QQ' };

/** The subjects, with the words that stand for "other"; in their own order unless it is told another one. */
export const helpText = (
  { field_key, other_field }: Help,
  names: Names<HelpField>,
  order = Object.keys(names) as HelpField[],
) =>
  order
    .filter(key => field_key.includes(key))
    .flatMap(key => [names[key], key === 'other' && other_field])
    .filter(Boolean)
    .join('，');

export const contactText = (contact: Contact[], names = contactNames) => contact.map(key => names[key]).join('，');
