/*
 * Renders a question with the field for its type, and turns the answers into lines of text. An
 * answer is a list stored under its question's title: texts by position for the blank and dropdown
 * types, chosen options for the others. Some choices open further questions. `openedBy` finds
 * those for one question, `openItems` gathers them for a page, and `Question` shows them below
 * their parent. Fields keep no state of their own; a change builds a new list and passes it up
 * through `onChange`.
 */
import { I18n } from '#/i18n/I18n';
import { byTitle, ChipsField } from '#/widgets/form/ChipsField';
import { FieldFrame } from '#/widgets/form/FieldFrame';
import { PickField } from '#/widgets/form/PickField';
import { TextField } from '#/widgets/form/TextField';
import { TickList } from '#/widgets/form/TicksField';
import type { Item } from './pages';

/** What the user has chosen, with the words added to it. */
interface Chosen {
  /**
   * Both the label shown and the identity of the choice, as it was written in the questionnaire.
   */
  value: string;
  /**
   * Empty until the user types something, and it stays empty for choices that take no words.
   */
  text: string;
}

/** Texts by the places of their fields, or choices in the order of choosing. */
type Answer = (string | Chosen | undefined)[];
/** By the questions' titles. */
export type Answers = Partial<Record<string, Answer>>;

/**
 * This cast and the next check nothing at run time. Which one fits follows from the item's `type`,
 * so they belong where that is known.
 */
const textsOf = (answer: Answer) => answer as (string | undefined)[];
const choicesOf = (answer: Answer) => answer as Chosen[];

/**
 * Typed so that each formatter receives its own sort of item, and a new type without a formatter
 * fails to compile.
 */
const linesOf: { [T in Item['type']]: (item: Item & { type: T }, answer: Answer) => string } = {
  blank: (_, answer) => textsOf(answer).join(),
  // `join` puts commas between the parts: 2019 and 春季 give '2019,春季'. A column that was skipped
  // leaves an empty part, so the positions still show.
  dropdown: (_, answer) => textsOf(answer).join(),
  // Goes through the fields and not the answer, so those left empty are still named:
  // 'TOEFL:100,IELTS:'.
  blankgroup: ({ fields }, answer) => fields.map((field, place) => `${field}:${answer[place] ?? ''}`).join(),
  // Adds the user's own words in brackets where there are some, as in '选校,其他(签证)'.
  multiselect: (_, answer) =>
    choicesOf(answer)
      .map(({ value, text }) => (text ? `${value}(${text})` : value))
      .join(),
  radio: (_, answer) =>
    choicesOf(answer)
      .map(({ value, text }) => `${value}:${text}`)
      .join(),
};

/**
 * Empty texts and gaps don't count, but a chosen option does even without words, being an object.
 * In a group, one filled place is enough.
 */
export const isAnswered = (answer: Answer = []) => answer.some(Boolean);

const openedBy = (item: Item, answers: Answers): Item[] => {
  // The property can be present and undefined, as `many` sets it either way, so the value is
  // tested again below.
  const opens = 'opens' in item ? item.opens : undefined;
  const chosen = choicesOf(answers[item.title] ?? []);
  // One matching choice is enough. For types without `opens` the test stops before it treats texts
  // as choices.
  return opens && chosen.some(({ value }) => opens.by.includes(value)) ? opens.items : [];
};

/** The questions of a page, and after them those that the answers bring along. */
export function openItems(items: Item[], answers: Answers): Item[] {
  // Goes down level by level: the opened questions are searched in turn for what their own answers
  // open. A closed question isn't searched, so an answer left under it opens nothing.
  const opened = items.flatMap(item => openedBy(item, answers));
  return opened.length ? [...items, ...openItems(opened, answers)] : items;
}

/** The answers as an adviser reads them. */
export const contentOf = (items: Item[], answers: Answers) =>
  openItems(items, answers).flatMap(item => {
    // Only open questions get this far, and those without an answer yield no line at all.
    const answer = answers[item.title] ?? [];
    // The compiler can't connect the looked-up formatter with this item's type, hence the cast.
    // The lookup by `item.type` is what makes the two match.
    const line = linesOf[item.type] as (of: Item, given: Answer) => string;
    return isAnswered(answer) ? [`${item.title}: ${line(item, answer)}`] : [];
  });

interface Props {
  item: Item;
  answers: Answers;
  /**
   * Takes the complete new answer of one question, not just the part that changed.
   */
  onChange: (title: string, answer: Answer) => void;
  faultOf: (title: string) => string | undefined;
}

/** One question, and below it those that its answer opens. */
export function Question(props: Props) {
  // Passes its own props down and replaces only `item`, so nested questions share the answers and
  // the handler. They appear directly below their parent, whereas `openItems` puts them after the
  // whole level.
  const { item, answers } = props;
  return (
    <>
      <Field {...props} />
      {openedBy(item, answers).map(one => (
        <Question key={one.title} {...props} item={one} />
      ))}
    </>
  );
}

function Field({ item, answers, onChange, faultOf }: Props) {
  const { title, check } = item;
  const answer = answers[title] ?? [];
  const change = (given: Answer) => onChange(title, given);
  const frame = { label: title, isRequired: check, fault: faultOf(title) };
  // Copies before writing, so the answer held by the form isn't altered. Filling the second column
  // first gives a list with a gap in first place, which `isAnswered` and `join` both accept.
  const put = (place: number, text: string) => {
    const next = [...answer];
    next[place] = text;
    change(next);
  };
  // Edits the words of one choice and keeps the others as they are. It finds the choice by
  // reference, so `chosen` has to come from the current `answer`.
  const words = (chosen: Chosen) => ({
    value: chosen.text,
    placeholder: I18n.t.plus_input_note,
    onChange: (text: string) => change(choicesOf(answer).map(one => (one === chosen ? { ...one, text } : one))),
  });

  switch (item.type) {
    // Clearing the text stores an empty list rather than a list holding an empty text.
    case 'blank':
      return (
        <TextField
          {...frame}
          placeholder={item.placeholder}
          value={textsOf(answer)[0] ?? ''}
          onChange={text => change(text ? [text] : [])}
        />
      );
    case 'blankgroup':
      return (
        <FieldFrame {...frame}>
          {item.fields.map((field, place) => (
            <TextField
              key={field}
              label={field}
              value={textsOf(answer)[place] ?? ''}
              onChange={text => put(place, text)}
            />
          ))}
        </FieldFrame>
      );
    // Each column is a picker of its own, and its position decides where the value goes in the
    // answer. Placeholders also serve as React keys, so they must differ within a question.
    case 'dropdown':
      return (
        <FieldFrame {...frame}>
          {item.columns.map((column, place) => (
            <PickField
              key={item.placeholder[place]}
              placeholder={item.placeholder[place]}
              options={byTitle(...column)}
              value={textsOf(answer)[place]}
              onChange={value => put(place, value)}
            />
          ))}
        </FieldFrame>
      );
    case 'multiselect': {
      // The new list is built from the ticked values and reuses existing entries, so ticking
      // another choice keeps words already typed. Unticking a choice drops its words.
      const chosen = choicesOf(answer);
      return (
        <TickList
          {...frame}
          options={item.choices.map(({ value, input }) => {
            // A choice has a text field only if it takes input and is ticked at the moment.
            const one = chosen.find(of => of.value === value);
            return { key: value, title: value, text: input && one && words(one) };
          })}
          value={chosen.map(({ value }) => value)}
          onChange={values =>
            change(values.map(value => chosen.find(one => one.value === value) ?? { value, text: '' }))
          }
        />
      );
    }
    case 'radio': {
      // A single choice is still kept in a list, so the formatters and `openedBy` can treat both
      // sorts of choices alike.
      const [chosen] = choicesOf(answer);
      // Tells whether the chosen option accepts words. Tapping that option again changes nothing,
      // which keeps the words; another option starts with empty ones.
      const takesText = item.choices.some(({ value, input }) => input && value === chosen?.value);
      return (
        <>
          <ChipsField
            {...frame}
            rings
            options={byTitle(...item.choices.map(({ value }) => value))}
            value={chosen?.value}
            onChange={value => value !== chosen?.value && change([{ value, text: '' }])}
          />
          {takesText && chosen && <TextField {...words(chosen)} />}
        </>
      );
    }
  }
}
