/*
 * Tests the form hook together with its fields, as a user meets them: typing by label, pressing by
 * text and reading the faults on screen. `Form` puts its hook's result into a variable outside,
 * through which the tests submit, and `Ticks` does the same with its keys. Sending and the native
 * toast are mocks, so the tests can see what would leave the form.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Refusal } from '#/core/failures';
import { NativeGateway } from '#/core/shell';
import { ChipsField } from './ChipsField';
import { PickField } from './PickField';
import { TextField } from './TextField';
import { TickList, TicksField } from './TicksField';
import { atMost, matches, required, useForm } from './useForm';

interface Applicant {
  name: string;
  phone: string;
  parent?: boolean;
  grade?: 'one' | 'two';
}

/**
 * `parent` is left out, so neither of its options is selected at first.
 */
const nobody: Applicant = { name: '', phone: '' };
/**
 * `as const` keeps the keys as the literals that `grade` accepts, rather than any string.
 */
const grades = [
  { key: 'one', title: 'Year 1' },
  { key: 'two', title: 'Year 2' },
] as const;
/**
 * The key `false` shows that "No" counts as an answer for `required`.
 */
const yesOrNo = [
  { key: true, title: 'Yes' },
  { key: false, title: 'No' },
];

const toast = jest.spyOn(NativeGateway, 'toast').mockReturnValue(undefined);
const send = jest.fn<Promise<void>, [Applicant]>();
// `mockReset` also drops results queued for `send`, so a rejection cannot leak into the next test.
beforeEach(() => {
  jest.useFakeTimers();
  toast.mockClear();
  send.mockReset();
});

/**
 * Set anew at each render, so `submit` below uses the latest one without a button on the screen.
 */
let form: ReturnType<typeof useForm<Applicant>>;

function Form({ options }: { options?: Parameters<typeof useForm>[3] }) {
  // The second check of the phone also reads the name. It passes over an empty phone, as otherwise
  // an empty name would equal it. `grade` has no checks and may stay open.
  form = useForm<Applicant>(
    nobody,
    {
      name: [required('Name missing'), atMost(4, 'Name too long')],
      phone: [
        matches(/^\d{3}$/, 'Phone wrong'),
        (phone, { name }) => (phone && phone === name ? 'Phone is name' : undefined),
      ],
      parent: [required('Parent missing')],
    },
    send,
    options,
  );
  return (
    <>
      <TextField label="Name" {...form.field('name')} counter={4} />
      <TextField label="Phone" digits={5} {...form.field('phone')} />
      <ChipsField label="Parent" options={yesOrNo} {...form.field('parent')} />
      <PickField label="Grade" options={async () => grades} placeholder="Choose" {...form.field('grade')} />
    </>
  );
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The async `act` lets the promises of a submit settle before the test goes on.
 */
const submit = () => act(async () => form.submit());
/**
 * Finds the faults by words that occur in their messages; they come in the order of the fields.
 */
const faults = () => screen.queryAllByText(/missing|too long|wrong|is name/).map(({ props }) => props.children);

test('a form sends what was entered once nothing is wrong, and says under each field what is', async () => {
  await render(<Form />);
  // Five characters, one more than `atMost` allows. Of the phone only "12" is kept, too short for
  // its pattern. Neither is told before the first submit.
  await type('Name', '一二三四五');
  await type('Phone', '1a2');
  expect(faults()).toEqual([]);
  await submit();
  expect(faults()).toEqual(['Name too long', 'Phone wrong', 'Parent missing']);
  await type('Name', '123');
  // The sixth digit is cut off by the field, not by a check. The five that stay are still a wrong
  // phone.
  await type('Phone', '123456');
  expect(screen.getByLabelText('Phone').props.value).toBe('12345');
  // Now both the phone and the name are "123", so the check across fields speaks, without another
  // submit.
  await type('Phone', '123');
  await press('No');
  expect(faults()).toEqual(['Phone is name']);
  expect(send).not.toHaveBeenCalled();

  // An empty phone passes `matches`: that check is about the form of an answer, not about its
  // presence.
  await type('Phone', '');
  await press('Choose');
  await press('Year 2');
  await press('完成');
  expect(screen.getByText('Year 2')).toBeTruthy();
  await submit();
  expect(send).toHaveBeenCalledWith({ name: '123', phone: '', parent: false, grade: 'two' });
});

test('with a toast, a field says what is wrong from its first change on', async () => {
  await render(<Form options={{ toast: 'Fill in all' }} />);
  await type('Name', 'x');
  expect(faults()).toEqual([]);
  // Taking the only letter out again brings the fault at once, though nothing was submitted. The
  // toast waits for the submit, which also brings up the untouched `parent`.
  await type('Name', '');
  expect(faults()).toEqual(['Name missing']);
  expect(toast).not.toHaveBeenCalled();
  await submit();
  expect(faults()).toEqual(['Name missing', 'Parent missing']);
  expect(toast).toHaveBeenCalledWith('Fill in all');
});

test('with one fault at a time, the next shows once the first is mended', async () => {
  await render(<Form options={{ oneFault: true }} />);
  await submit();
  expect(faults()).toEqual(['Name missing']);
  // The phone is empty and passes, so the next fault is that of `parent`.
  await type('Name', 'x');
  expect(faults()).toEqual(['Parent missing']);
});

test('a failure is told and keeps what was entered; a word corrected with the send key counts', async () => {
  send.mockRejectedValueOnce(new Refusal('Not now'));
  await render(<Form />);
  await press('Yes');
  // The text and the submit come in one `act`, before a new render. `submit` must therefore read
  // the newest values, not those of the render it was made in.
  await act(async () => {
    screen.getByLabelText('Name').props.onChangeText('Ann');
    form.submit();
  });
  // `grade` was not picked; the matcher treats an undefined property like an absent one.
  expect(send).toHaveBeenCalledWith({ name: 'Ann', phone: '', parent: true });
  expect(toast).toHaveBeenCalledWith('Not now');
  expect(screen.getByLabelText('Name').props.value).toBe('Ann');
});

// Only the first point stays: in "1.2.3" the match at the start keeps "1." and the later point is
// dropped, which leaves "1.23". A comma becomes a point before that, and other signs go, the minus
// included.
test.each([
  ['1.2.3', '1.23'],
  ['.5.', '.5'],
  ['3,5', '3.5'],
  ['-4a', '4'],
])('of "%s" a field for numbers takes "%s"', async (typed, taken) => {
  const change = jest.fn();
  await render(<TextField label="GPA" decimal value="" onChange={change} />);
  await type('GPA', typed);
  expect(change).toHaveBeenCalledWith(taken);
});

const questions = ['a', 'b', 'c'].map(key => ({ key, title: `Question ${key}` }));

/**
 * Both fields share the same keys, so a change made in one shows in the other.
 */
function Ticks({ start = [] }: { start?: string[] }) {
  const [keys, setKeys] = useState(start);
  const [words, setWords] = useState('mine');
  const options = [
    { key: 'fixed', title: 'Fixed', isFixed: true },
    ...questions,
    { key: 'none', title: 'None', isAlone: true },
    { key: 'other', title: 'Other', text: { value: words, onChange: setWords, label: 'Words' } },
  ];
  ticked = keys;
  return (
    <>
      <TickList options={options} value={keys} onChange={setKeys} />
      <TicksField label="Questions" options={questions} value={keys} onChange={setKeys} placeholder="Tick some" />
    </>
  );
}
/**
 * Assigned while `Ticks` renders, which happens only after this declaration has run.
 */
let ticked: string[];

test('a list keeps the ticks in their order, lets "none" stand alone and opens the field of a ticked choice', async () => {
  await render(<Ticks />);
  // The press on "Fixed" changes nothing, as its row is disabled.
  for (const title of ['Question b', 'Question a', 'Fixed']) await press(title);
  expect(ticked).toEqual(['b', 'a']);
  await press('None');
  expect(ticked).toEqual(['none']);
  expect(screen.getByLabelText('Words').props.editable).toBe(false);
  await press('Other');
  expect(ticked).toEqual(['other']);
  expect(screen.getByLabelText('Words').props).toMatchObject({ editable: true, value: 'mine' });
});

test('ticks in a sheet count once they are confirmed; a chip takes its choice out', async () => {
  await render(<Ticks />);
  // The titles also stand in the list above; the sheet comes later in the tree, so the last match
  // is the one in it.
  const inSheet = (title: string) => fireEvent.press(screen.getAllByText(title).at(-1)!);
  await press('Tick some');
  await inSheet('Question c');
  await press('取消');
  expect(ticked).toEqual([]);
  // Another key mounts `Ticks` afresh, with no ticks.
  await screen.rerender(<Ticks key="again" />);
  await press('Tick some');
  await inSheet('Question c');
  await inSheet('Question a');
  await press('完成');
  expect(ticked).toEqual(['c', 'a']);
  // The sheet is closed by now, so the last match is the chip in the line.
  await inSheet('Question c');
  expect(ticked).toEqual(['a']);
});

test('options that have failed to come are asked for again by a press', async () => {
  const options = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(grades);
  const choose = jest.fn();
  // No option has the key "zero", so the line keeps "Year 0" even after the options arrive.
  await render(<PickField label="Grade" title="Year 0" options={options} value="zero" onChange={choose} />);
  // The first request has failed by now; this press opens the sheet and asks again. Confirming
  // without turning the wheel then takes the first option.
  await press('Year 0');
  await press('完成');
  expect(choose).toHaveBeenCalledWith('one', grades[0]);
});
