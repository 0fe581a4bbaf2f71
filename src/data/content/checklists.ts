import { composed, gql } from '#/core/documents';
import { change } from '#/core/requests';
import { endOfDay } from '#/core/times';

export type NewChecklist = {
  title?: string;
  /** A day; without one the checklist is due in a day's time. */
  deadline?: string;
  source_kind?: 'program' | 'opportunity' | 'kase' | 'tutorial' | 'custom';
  /** The id of what it is about. */
  source_key?: string;
  source_referer?: 'custom' | 'theme' | 'ceping';
};

const add = change(
  'checklist_v3.add',
  gql<NewChecklist & { deadline: string }>`
    mutation addChecklist(
      $title: String, $deadline: String, $source_kind: String, $source_key: String, $source_referer: String
    ) {
      checklist_v3 {
        add(
          title: $title, deadline: $deadline, source_kind: $source_kind, source_key: $source_key,
          source_referer: $source_referer
        )
      }
    }
  `,
  String,
);

/** Resolves with the new checklist's id. */
export const addChecklist = ({ deadline, ...checklist }: NewChecklist) =>
  add({ ...checklist, deadline: endOfDay(deadline) });

const parts = ['title', 'deadline', 'source_kind', 'source_key', 'source_referer'] as const;

/** One request for all. Resolves with their ids in the same order; one that was not added has none. */
export async function addChecklists(checklists: NewChecklist[]) {
  const variables = checklists.flatMap(({ title = 'Title', source_referer = 'custom', deadline, ...source }, index) => {
    const given = { title, source_referer, ...source, deadline: endOfDay(deadline) };
    return parts.map(part => [`${part}_${index}`, given[part]] as const);
  });
  const fields = checklists.map((_, index) => `add_${index}: add(${parts.map(part => `${part}: $${part}_${index}`)})`);
  const send = change(
    'checklist_v3',
    gql<Record<string, string | undefined>>`
      mutation addChecklist(${composed(variables.map(([name]) => `$${name}: String`))}) {
        checklist_v3 { ${composed(fields)} }
      }
    `,
  );
  const ids = await send(Object.fromEntries(variables));
  return checklists.map((_, index) => ids[`add_${index}`]);
}
