import { setChecklist } from '#/cards/useChecklist';
import { changeEach, type Outcome } from '#/core/changeEach';
import { gql } from '#/core/documents';
import { orEmpty, type Raw } from '#/core/records';
import { query, tell } from '#/core/requests';
import type { Stage } from '#/core/UserState';
import { setShared } from '#/core/useShared';
import { opportunityFields } from '#/data/content/opportunity/opportunities';
import { Checklist } from './Checklist';
import { ChecklistStatistics } from './statistics/models';

const checklist = gql`
  created deadline id kind title
  tasks { caption finished key kind memo }
`;
const programBasics = gql`
  basic { name degree term institute { slug name wikipedia { localized_name { cn en } } } }
`;

const getList = query(
  'checklist_v3.list_v2.items',
  value => (Array.isArray(value) ? (value as Raw[]) : []),
  gql<{ kind: string; status?: string }>`
    query getList($kind: String, $status: String) {
      checklist_v3 {
        list_v2(kind: $kind, status: $status) {
          items {
            ${checklist}
            source {
              key referer
              opportunity { ${opportunityFields} }
              program { ${programBasics} opportunity { kind address } position { experience_level } }
              kase { title province category application { year degree field_of_studies { key } } }
            }
          }
        }
      }
    }
  `,
);

interface Asked {
  kind: string;
  status?: string;
  /** Decides about some words. */
  stage?: Stage;
  /** Isn't sent, but another account has other checklists. */
  uuid?: string;
}

export const getChecklists = async ({ kind, status, stage }: Asked) =>
  (await getList({ kind, status })).map(one => new Checklist(one, stage));

export const getChecklist = query(
  'checklist_v3.get',
  // One that is gone may come without an `id`.
  value => ((value as Raw | null)?.id ? new Checklist(value as Raw) : null),
  gql<{ id: string }>`
    query getChecklist($id: String!) {
      checklist_v3 { get(id: $id) { ${checklist} source { key referer program { ${programBasics} } } } }
    }
  `,
);

export const getStatistics = query(
  'checklist_v3.statistics',
  orEmpty(ChecklistStatistics),
  gql`
    query getStatistics {
      checklist_v3 {
        statistics {
          tab {
            name doing done overdue rank score
            execution { completeness done proceeding rank score }
            last_seven_days {
              added { average user { day num } }
              finished { average user { day num } }
            }
            motivation { explored from_package rank score total_added }
          }
        }
      }
    }
  `,
);

export const addChecklistTask = tell(
  'checklist_v3.add_task',
  gql<{ id: string; caption: string; memo: string }>`
    mutation addChecklistTask($id: String!, $memo: String, $caption: String!) {
      checklist_v3 { add_task(id: $id, memo: $memo, caption: $caption) }
    }
  `,
);

export const updateChecklistTask = tell(
  'checklist_v3.update_task',
  gql<{ id: string; task_key: string; task_kind: string; caption?: string; memo?: string; finish: boolean }>`
    mutation updateTask(
      $memo: String, $finish: Boolean, $id: String!, $task_key: String, $task_kind: String, $caption: String
    ) {
      checklist_v3 {
        update_task(
          memo: $memo, finish: $finish, id: $id, task_key: $task_key, task_kind: $task_kind, caption: $caption
        ) { error_msg status sub_kind }
      }
    }
  `,
);

export const deleteChecklistTask = tell(
  'checklist_v3.delete_task',
  gql<{ id: string; task_key: string }>`
    mutation deleteChecklistTask($id: String!, $task_key: String) {
      checklist_v3 { delete_task(id: $id, task_key: $task_key) { error_msg status sub_kind } }
    }
  `,
);

type Named = Pick<Checklist, 'id' | 'kindKey' | 'source'>;

/** Removes checklists in one way or the other; what they were about can be added again. */
const removing = (name: string, field: string, isKept = false) => {
  const send = changeEach<{ id: string }>(name, 'checklist_v3', field, ['id']);
  return async <T extends Named>(lists: readonly T[]): Promise<Outcome<T>> => {
    const { accepted, reason } = await send(lists.map(({ id }) => ({ id })));
    const gone = lists.filter(one => accepted.some(({ id }) => id === one.id));
    for (const { kindKey, source } of gone) {
      if (kindKey && kindKey !== 'custom') {
        setChecklist(kindKey === 'kase' || kindKey === 'tutorial' ? kindKey : 'program', source.key, '');
        if (isKept && (kindKey === 'program' || kindKey === 'opportunity')) setShared(`${kindKey}/${source.key}`, true);
      }
    }
    return { accepted: gone, reason };
  };
};

export const deleteChecklist = removing('checklistDelete', 'delete');
export const moveChecklistToBookmark = removing('moveToBookmark', 'bookmark', true);
