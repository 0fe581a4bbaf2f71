/*
 * Keeps the current user's checklists: reads, counts and changes them and moves them into
 * bookmarks. Tab and status are not stored but worked out from kind, tasks and deadline at each
 * read, so a change of a task shows in lists and statistics at once. Changes go through a shared
 * wrapper that finds the list among the user's own and refuses otherwise. The lists live in the
 * world, which is changed in place.
 */
import { type Arguments, refusal, type SampleRecord, type Samples } from '../samples';
import type { Service } from '../service';
import type { Checklist } from '../world';
import { admission } from './cases';
import { opportunity } from './opportunities';
import { opportunityProgram, program } from './programs';

/** The tab of the app on which each kind stands. */
const tabs: [RegExp, string][] = [
  [/^program:program$/, 'study_abroad'],
  [/^program:position/, 'career'],
  [/^opportunity/, 'campus'],
  [/^(kase|tutorial)/, 'reading'],
  [/./, 'custom'],
];
/**
 * The first pattern that fits decides, so the catch-all has to stay last. It needs at least one
 * character, which is why a kind must not be empty.
 */
const tabOf = ({ kind }: Checklist) => tabs.find(([pattern]) => pattern.test(kind))![1];

function statusOf({ kind, deadline, tasks }: Checklist, { now }: Service) {
  // The length check matters because every is true for an empty list: without it, a new checklist
  // would count as done. Finished lists stay done even after their deadline.
  if (tasks.length && tasks.every(({ finished }) => finished)) return 'done';
  // Only programs and opportunities can be overdue. The times are compared as strings, which needs
  // both in the same ISO form and in UTC.
  return /^(program|opportunity)/.test(kind) && deadline && endOf(deadline) < now ? 'overdue' : 'doing';
}
/**
 * A bare day lasts until its end: "2024-05-01" becomes "2024-05-01T23:59:59Z", so a list is not
 * overdue at noon of that day.
 */
const endOf = (day: string) => (day.length === 10 ? `${day}T23:59:59Z` : day);

/**
 * Users are compared by identity. The result is a new array, so adding or removing a list must be
 * done on world.checklists.
 */
const own = ({ world, me }: Service) => world.checklists.filter(({ user }) => user === me);

function record(one: Checklist, service: Service): SampleRecord {
  const { world } = service;
  const { key, referer } = one.source;
  // The source key does not say what it belongs to, so it is tried as program, opportunity and
  // case. An opportunity fills the program place too when no program has the key.
  const about = { program: world.program(key), opportunity: world.opportunity(key) };
  const kase = world.cases.find(({ id }) => id === key);
  return {
    id: one.id,
    kind: one.kind,
    title: one.title,
    created: one.created,
    deadline: one.deadline ? endOf(one.deadline) : null,
    tasks: one.tasks.map(task => ({ ...task, memo: task.memo ?? '', kind: 'custom' })),
    source: {
      key: key ?? null,
      referer,
      program: about.program
        ? program(about.program, service)
        : about.opportunity && opportunityProgram(about.opportunity, service),
      opportunity: about.opportunity && opportunity(about.opportunity, service),
      kase: kase && admission(kase, service),
    },
  };
}

function statistics(name: string, service: Service): SampleRecord {
  const all = own(service).filter(one => tabOf(one) === name);
  const having = (status: string) => all.filter(one => statusOf(one, service) === status).length;
  const done = having('done');
  const days = [-6, -5, -4, -3, -2, -1, 0].map(day => service.world.day(day));
  const series = (average: number, count: (day: string) => number) => ({
    average,
    user: days.map(day => ({ day, num: count(day) })),
  });
  // With 4 lists on the tab and 1 of them done, completeness is 0.25, score 80 and rank 840.
  // Without lists completeness is 0, which avoids dividing by zero.
  return {
    name,
    doing: having('doing'),
    done,
    overdue: having('overdue'),
    score: 60 + 5 * all.length,
    rank: 1200 - 90 * all.length,
    execution: {
      completeness: all.length ? done / all.length : 0,
      done,
      proceeding: having('doing'),
      rank: 900,
      score: 70,
    },
    motivation: {
      total_added: all.length,
      explored: all.filter(({ source }) => source.referer === 'custom').length,
      from_package: all.filter(({ source }) => source.referer !== 'custom').length,
      rank: 640,
      score: 80,
    },
    last_seven_days: {
      added: series(1.5, day => all.filter(({ created }) => created.startsWith(day)).length),
      finished: series(0.5, () => 0),
    },
  };
}

const find = (id: unknown, service: Service) => own(service).find(one => one.id === id);

/** Changes a checklist of the user. */
const change =
  (apply: (one: Checklist, args: Arguments, service: Service) => unknown) => (args: Arguments, service: Service) => {
    const one = find(args.id, service);
    // What apply returns becomes the answer, so a change can still refuse after the list has been
    // found.
    return one ? (apply(one, args, service) as SampleRecord | undefined) : refusal('清单不存在');
  };

const remove = change((one, _, { world }) => {
  // The index is found because the wrapper took the list out of this same array.
  world.checklists.splice(world.checklists.indexOf(one), 1);
});

export const checklists: Samples = {
  'checklist_v3.list_v2': ({ kind, status }, service) =>
    own(service)
      .filter(one => !kind || tabOf(one) === kind)
      .filter(one => !status || statusOf(one, service) === status)
      .map(one => record(one, service)),
  'checklist_v3.get': ({ id }, service) => {
    const one = find(id, service);
    return one ? record(one, service) : null;
  },
  'checklist_v3.statistics': (_, service) => ({
    tab: ['campus', 'study_abroad', 'career', 'reading'].map(name => statistics(name, service)),
  }),
  'checklist_v3.add': ({ title, deadline, source_kind = 'custom', source_key, source_referer }, service) => {
    const { world } = service;
    const opportunityOf = world.opportunity(source_key);
    const about = world.cases.find(({ id }) => id === source_key) ?? world.tutorial(source_key);
    const id = service.newId('checklist');
    // A known opportunity overrides the kind that was sent. A plain 'program' is lengthened
    // because the tab pattern asks for 'program:program'; otherwise the list would land on the
    // custom tab.
    const kind = opportunityOf ? 'opportunity' : source_kind === 'program' ? 'program:program' : source_kind;
    world.checklists.unshift({
      id,
      user: service.me,
      kind,
      title: title ?? about?.title ?? opportunityOf?.name.cn ?? world.program(source_key)?.name ?? '',
      created: service.now,
      deadline,
      source: { key: source_key, referer: source_referer },
      tasks: [],
    });
    return id;
  },
  'checklist_v3.add_task': ({ id, caption, memo }, service) => {
    const key = service.newId('task');
    find(id, service)?.tasks.push({ key, caption, memo, finished: false });
    return key;
  },
  'checklist_v3.update_task': change((one, { task_key, caption, memo, finish }) => {
    const task = one.tasks.find(({ key }) => key === task_key);
    if (!task) return refusal('任务不存在');
    // An empty caption leaves the old one, while an empty memo clears it. The finished state is
    // set on each call, so finish has to be sent even when just a text changes.
    Object.assign(task, { ...(caption && { caption }), ...(memo !== undefined && { memo }), finished: finish });
    return undefined;
  }),
  'checklist_v3.delete_task': change((one, { task_key }) => {
    one.tasks = one.tasks.filter(({ key }) => key !== task_key);
  }),
  'checklist_v3.delete': remove,
  'checklist_v3.bookmark': (args, service) => {
    // Looked up before the removal, since afterwards the id no longer finds the list. A list
    // without a source key is removed without a mark, and an unknown id is refused by remove.
    const one = find(args.id, service);
    if (one?.source.key) service.mark('opportunity', one.source.key);
    return remove(args, service);
  },
};
