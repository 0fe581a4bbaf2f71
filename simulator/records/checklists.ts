import type { Samples } from '../samples';

export const checklists: Samples = {
  'checklist_v3.add': ({ title, deadline, source_kind = 'custom', source_key, source_referer }, service) => {
    const { world } = service;
    const about = world.cases.find(({ id }) => id === source_key) ?? world.tutorial(source_key);
    const id = service.newId('checklist');
    world.checklists.unshift({
      id,
      user: service.me,
      kind: source_kind === 'program' ? 'program:program' : source_kind,
      title: title ?? about?.title ?? world.program(source_key)?.name ?? '',
      created: service.now,
      deadline,
      source: { key: source_key, referer: source_referer },
      tasks: [],
    });
    return id;
  },
};
