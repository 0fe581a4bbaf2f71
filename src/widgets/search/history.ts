import { storedJSON } from '#/core/stored';

/** The names are the keys under which the histories are stored. */
export enum HistoryKind {
  Institute = 1,
  Opportunity,
  CaseStudy,
  Program,
  Offer,
  QA,
  Company,
  Overall,
  Course,
  Ranking,
  ScorelineInstitute,
  Dianping,
}

export interface SearchEntry {
  kind: HistoryKind;
  text: string;
}

const stored = (kind: HistoryKind) => storedJSON<SearchEntry[]>(HistoryKind[kind]);

/** What the user has searched, the newest first. */
export async function getHistories(kind: HistoryKind): Promise<SearchEntry[]> {
  const entries = await stored(kind).read();
  return Array.isArray(entries) ? entries : [];
}

const changes = new Map<HistoryKind, Promise<void>>();

/** One change of a history after the other, so that none is lost. */
function inTurn(kind: HistoryKind, change: () => Promise<void>) {
  const done = (changes.get(kind) ?? Promise.resolve()).then(change, change);
  changes.set(kind, done);
  return done;
}

export async function setHistory({ kind, text }: SearchEntry) {
  if (!text) return;
  await inTurn(kind, async () => {
    const others = (await getHistories(kind)).filter(entry => entry.text !== text);
    await stored(kind).write([{ kind, text }, ...others]);
  });
}

export const clearHistories = (kind: HistoryKind) => inTurn(kind, () => stored(kind).remove());
