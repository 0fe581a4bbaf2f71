import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';

/** What is wrong with a value, if anything. */
export type Check<T, V = unknown> = (value: T, values: V) => string | undefined;

/** What `field` gives, and every field takes. */
export interface FieldProps<T> {
  value: T;
  onChange: (value: T) => void;
  fault?: string;
}

interface Options {
  /** Told when there is something wrong with the form to be sent. Comes with `atOnce`. */
  toast?: string;
  /** A field says what is wrong with it from its first change on, not only from the first try to send. */
  atOnce?: boolean;
  /** Only the first field that is wrong, in the order of the checks, says so. */
  oneFault?: boolean;
  /** Tells why sending has failed, in place of `tellFailure`. */
  failed?: (error: unknown) => void;
}

/**
 * Keeps what the user enters, valid or not, and sends it once all checks pass. One of them may also look at the other
 * values. It runs once at a time; when it fails, the user is told, and everything stays as entered.
 *
 *     const form = useForm<Applicant>(
 *       { name: '', phone: '' },
 *       { name: [required(t.name_missing)], phone: [required(t.phone_missing), matches(phonePattern, t.phone_wrong)] },
 *       send,
 *     );
 *     <TextField label={t.name} isRequired {...form.field('name')} />
 *     <PickField label={t.grade} options={grades} {...form.field('grade')} />
 *     <FormButton title={t.done} onPress={form.submit} />
 *     <LoadingOverlay visible={form.busy} />
 */
export function useForm<V extends object>(
  start: V,
  checks: { [K in keyof V]?: Check<V[K], V>[] },
  send: (values: V) => unknown,
  { toast, atOnce = toast !== undefined, oneFault, failed }: Options = {},
) {
  const [values, setValues] = useState(start);
  /** A keyboard may correct the last word and send at once, before React draws. */
  const latest = useRef(values);
  /** The fields that may say what is wrong with them. */
  const [open, setOpen] = useState<ReadonlySet<keyof V>>(new Set());
  const [hasFailed, setFailed] = useState(false);

  function faultsOf(values: V) {
    const faults: { [K in keyof V]?: string } = {};
    for (const name of Object.keys(checks) as (keyof V)[]) {
      for (const check of checks[name] ?? []) faults[name] ??= check(values[name], values);
      if (oneFault && faults[name]) break;
    }
    return faults;
  }
  const faults = faultsOf(values);
  const openFor = (names: (keyof V)[]) => setOpen(before => new Set([...before, ...names]));

  /** Changes several values at once, or one that no field shows. */
  function set(changes: Partial<V>) {
    latest.current = { ...latest.current, ...changes };
    setValues(latest.current);
    const names = Object.keys(changes) as (keyof V)[];
    if (atOnce) openFor(names);
    // What the form itself has emptied is no fault of the user.
    const emptied = names.filter(name => changes[name] === undefined);
    if (emptied.length) setOpen(before => new Set([...before].filter(name => !emptied.includes(name))));
  }

  const { run: submit, busy } = useAction(async () => {
    Keyboard.dismiss();
    openFor(Object.keys(checks) as (keyof V)[]);
    if (!Object.values(faultsOf(latest.current)).some(Boolean)) await send(latest.current);
    else {
      setFailed(true);
      if (toast) NativeGateway.toast(toast);
    }
  }, failed);

  return {
    values,
    set,
    submit: () => void submit(),
    busy,
    /** Whether the user has tried to send while something was wrong. */
    hasFailed,
    field: <K extends keyof V>(name: K): FieldProps<V[K]> => ({
      value: values[name],
      onChange: value => set({ [name]: value } as unknown as Partial<V>),
      fault: open.has(name) ? faults[name] : undefined,
    }),
  };
}

/** There must be an answer; "no" is one. */
export const required =
  (message: string): Check<unknown> =>
  value =>
    value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)
      ? message
      : undefined;

/** A text, if there is one, must have this form. */
export const matches =
  (pattern: RegExp, message: string): Check<string> =>
  text =>
    !text || pattern.test(text) ? undefined : message;

/** How long a text is, as a user counts. */
export const lengthOf = (text: string) => [...text].length;

/** In place of `maxLength`, which would count the letters of unfinished Chinese words. */
export const atMost =
  (length: number, message: string): Check<string> =>
  text =>
    lengthOf(text) > length ? message : undefined;
