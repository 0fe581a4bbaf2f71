import { I18n } from '#/i18n/I18n';

export type Raw = { readonly [key: string]: unknown };
type ModelClass<T, Rest extends unknown[] = []> = new (raw: Raw, ...rest: Rest) => T;

/** While developing: all records that came from the service. Each holds exactly the fields that its request selects. */
const fromService = new WeakSet<object>();
/** While developing: what models read although no request selects it. */
export const unselected = new Set<string>();

/** Remembers, while developing, that an answer came from the service. */
export function markAnswer(answer: unknown) {
  if (typeof answer !== 'object' || answer === null) return;
  if (!Array.isArray(answer)) fromService.add(answer);
  Object.values(answer).forEach(markAnswer);
}

function reportUnselected(model: RecordModel, path: string) {
  const fault = `${model.constructor.name} reads "${path}", which its request doesn't select`;
  if (!unselected.has(fault)) console.error(fault);
  unselected.add(fault);
}

/**
 * A read-only view of one record of the service. The readers give the right type or the stated default for any answer,
 * so that a missing or odd field never crashes a screen. Paths are dotted: `this.text('institute.slug')`. While
 * developing, a field that the request doesn't select is reported; a question mark behind its name lets requests leave
 * it out, where the getter can do without: `this.text('title') || this.text('name?')`.
 */
export class RecordModel {
  #models = new Map<string, unknown>();

  constructor(readonly dict: Raw) {}

  protected value(path: string): unknown {
    let value: unknown = this.dict;
    for (const name of path.split('.')) {
      if (typeof value !== 'object' || value === null) return undefined;
      const isOptional = name.endsWith('?');
      const key = isOptional ? name.slice(0, -1) : name;
      if (__DEV__ && !isOptional && fromService.has(value) && !(key in value)) reportUnselected(this, path);
      value = (value as Raw)[key];
    }
    return value;
  }

  protected text(path: string, otherwise = ''): string {
    const value = this.value(path);
    return (typeof value === 'string' && value) || (typeof value === 'number' ? String(value) : otherwise);
  }

  protected number(path: string, otherwise = 0): number {
    const value = this.value(path);
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && Number.isFinite(number) ? number : otherwise;
  }

  /** A count, also from a text that goes on after its digits. */
  protected whole(path: string): number {
    return Number.parseInt(this.text(path), 10) || 0;
  }

  protected flag(path: string): boolean {
    return this.value(path) === true;
  }

  protected texts(path: string): string[] {
    const value = this.value(path);
    return Array.isArray(value) ? value.filter(one => typeof one === 'string') : [];
  }

  /** Each stays in its place: what is no number counts as 0. */
  protected numbers(path: string): number[] {
    const value = this.value(path);
    return Array.isArray(value) ? value.map(one => Number(one) || 0) : [];
  }

  /** A place on the map; a record without figures is none. */
  protected place(path: string): { lat: number; lon: number } | null {
    const [lat, lon] = [this.number(`${path}.lat`), this.number(`${path}.lon`)];
    return lat || lon ? { lat, lon } : null;
  }

  /** The current language's text of a record with both, or nothing; each getter names its own fallback. */
  protected localized(path: string): string {
    return this.text(`${path}.${I18n.currentAbridgeCode}`);
  }

  /** The current language's text, else the other's. */
  protected inEitherLanguage(path: string): string {
    return this.localized(path) || this.text(`${path}.${I18n.otherAbridgeCode}`);
  }

  /** A nested record. What its constructor needs besides the record is handed on. */
  protected one<T, Rest extends unknown[]>(path: string, model: () => ModelClass<T, Rest>, ...rest: Rest) {
    return this.kept(path, (): T | undefined => {
      const value = this.value(path);
      return isRecord(value) ? new (model())(value, ...rest) : undefined;
    });
  }

  /** A nested record that is always there: when the service leaves it out, its getters give their defaults. */
  protected part<T, Rest extends unknown[]>(path: string, model: () => ModelClass<T, Rest>, ...rest: Rest): T {
    return this.one(path, model, ...rest) ?? this.kept(`no ${path}`, () => new (model())({}, ...rest));
  }

  protected many<T, Rest extends unknown[]>(path: string, model: () => ModelClass<T, Rest>, ...rest: Rest): T[] {
    return this.kept(path, () => {
      const value = this.value(path);
      const Model = model();
      return Array.isArray(value) ? value.filter(isRecord).map(raw => new Model(raw, ...rest)) : [];
    });
  }

  /** Nested models are made once, so that lists of them don't draw again. */
  private kept<T>(path: string, make: () => T): T {
    if (!this.#models.has(path)) this.#models.set(path, make());
    return this.#models.get(path) as T;
  }
}

const isRecord = (value: unknown): value is Raw => typeof value === 'object' && value !== null && !Array.isArray(value);

/** For `query`: what the service doesn't know reads as an empty record, since its page is there all the same. */
export const orEmpty =
  <T>(Model: ModelClass<T>) =>
  (answer: unknown) =>
    new Model((answer ?? {}) as Raw);

/** Of yearly figures those of the latest year. */
export const latest = <T extends { year: number }>(entries: T[]): T | undefined =>
  entries.reduce<T | undefined>((last, entry) => (entry.year > (last?.year ?? -1) ? entry : last), undefined);
