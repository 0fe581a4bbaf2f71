import type { ServiceRequest } from '../../simulator/service';

/** Makes an answer of what the sample records give, or none. */
export type Sky = (sample: () => unknown, request: ServiceRequest) => unknown;

interface Weather {
  sky: Sky;
  /** Holds for the account and the settings too, with which the app starts. */
  fromStart?: true;
  /** No request succeeds. */
  fails?: true;
  /** Each screen has an app of its own: what one has loaded for good would hide the next one's fault. */
  alone?: true;
  /** How long the user waits. */
  patience?: number;
}

type Change = (value: unknown, key: string, depth: number) => unknown;

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
const isGraphql = ({ path }: ServiceRequest) => path === '/graphql';

/** An answer holds `data`, in it a subject such as `offer`, and in that the record. Rows of a list count as such too. */
const RECORD = 3;

function copy(value: unknown, change: Change, key = '', depth = 0): unknown {
  const changed = change(value, key, depth);
  if (changed !== value || typeof value !== 'object' || value === null) return changed;
  if (Array.isArray(value)) return value.map(one => copy(one, change, key, RECORD));
  return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, copy(inner, change, name, depth + 1)]));
}
const poor = (change: Change): Weather => ({ fromStart: true, sky: sample => copy(sample(), change) });

/** These are shown as they come. */
const isName = /(^|_)(id|uuid|slug|key|url|link|campus_setting|source|evaluate_tag)$/i;
const isText = /^(?!https?:|\d{4}-).*\p{L}{2}/u;

export const clear: Sky = sample => sample();
export const nothing: Sky = (sample, request) =>
  isGraphql(request) ? copy(sample(), (value, _, depth) => (depth < 2 ? value : null)) : {};
export const offline: Sky = () => {
  throw new Error('The network is down');
};

export const weathers: Record<string, Weather> = {
  clear: { sky: clear },
  nothing: { sky: nothing },
  blanks: poor(value => (Array.isArray(value) ? [] : isRecord(value) ? value : null)),
  gaps: poor((value, _, depth) => (isRecord(value) && depth > RECORD ? null : value)),
  odd: poor((value, key) => {
    if (typeof value === 'number') return String(value);
    if (typeof value !== 'string' || isName.test(key) || !isText.test(value)) return value;
    return /^[a-z_]+$/.test(value) ? `unheard_of_${value}` : `${value} `.repeat(100);
  }),
  errors: {
    fails: true,
    alone: true,
    sky: (_, request) =>
      isGraphql(request) ? { data: null, errors: [{ message: 'Refused' }] } : { status: 'error', error_msg: 'Refused' },
  },
  gateway: {
    fails: true,
    alone: true,
    sky: (sample, request) => (isGraphql(request) ? { message: 'Service Unavailable' } : offline(sample, request)),
  },
  offline: { fails: true, sky: offline },
  silence: { fails: true, patience: 130_000, sky: () => new Promise(() => {}) },
};
