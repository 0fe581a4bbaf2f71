/*
 * Shows one page of a service's questionnaire and carries the answers from page to page in the
 * navigation parameters. Page 0 only collects and moves on; page 1 books with the answers of both,
 * and page 2, where a service has one, books again with the additional answers. `pagesOf` supplies
 * the questions, `openItems` decides which of them currently apply, and `useForm` holds the values
 * and runs the checks before the submit handler. After a booking the dialog leads either to page 2
 * or back to the top.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { usePageView } from '#/core/usePageView';
import { FormButton } from '#/widgets/buttons/FormButton';
import { useForm } from '#/widgets/form/useForm';
import { DialogCard } from '#/widgets/frame/DialogCard';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { ServiceItems } from '../barItems';
import { type ServiceKind, title } from '../contents';
import { book } from '../queries';
import { type Answers, contentOf, isAnswered, openItems, Question } from './items';
import { type Item, pagesOf } from './pages';

/**
 * The middle part of the page view's name. A kind without an entry, such as `academicPlanning`,
 * leaves `view` undefined.
 */
const views: Partial<Record<ServiceKind, string>> = {
  researchProject: 'cleargoal_background',
  overseasApplication: 'cleargoal_oversea',
  gaokao: 'cleargoal_accompany',
  dataTrain: 'cleargoal_datatraining',
  exclusiveProgram: 'confused_nobegin',
  academicaCompanionship: 'confused_accompany',
  serviceProvider: 'lookforagency_challenge',
  acceptanceService: 'lookforagency_optimize',
  completeService: 'lookforagency_interrupt',
};
/**
 * Indexed by page number, so the order must match that of `pagesOf`.
 */
const words = ['demand', 'basic', 'additional'];

/** What follows a booking. */
const results = {
  next: {
    title: '你已成功预约',
    text: '我们将于24小时内与你取得联系，请保持通讯畅通\n如果，你愿意多花1分钟提供更多信息，顾问将准备得更充分，更好地帮助你',
    button: '补充信息',
  },
  complete: {
    title: '你的资料已提交',
    text: '去逛逛QuorvaneAPP，这里的学业信息和解答不会让你失望',
    button: '完成',
  },
  success: {
    title: '你已成功预约',
    text: '学业平台顾问会在24小时以内主动联系你，请保持通讯畅通。\n现在，你可以去逛逛Quorvane主网站，这里的学业信息和解答应该会对你有帮助。',
    button: '完成',
  },
};

/**
 * Lists questions at any depth, whether or not an answer has opened them. The checks are set up
 * from this list, so a question that appears later already has its check.
 */
const withNested = (items: Item[]): Item[] =>
  items.flatMap(item => [item, ...withNested(('opens' in item && item.opens?.items) || [])]);

interface Props {
  kind: ServiceKind;
  /** The page to show, the first unless it is a number. */
  next?: number | string;
  /** The answers given on the pages before. */
  store?: Answers[];
  /** Where the booking began. */
  source?: string;
}

/** One page of a service's questionnaire. The page on which users say who they are books, and so does the last one. */
export function QvPlusForm({ kind, next, store = [], source }: Props) {
  // Accepts a number or numeric text: '2' gives 2, while a missing value or other text gives 0,
  // the first page.
  const page = Number(next) || 0;
  const pages = pagesOf(kind);
  // A page number beyond the service's pages gives no questions instead of failing.
  const items = pages[page] ?? [];
  // For `gaokao` on page 1 this gives 'qvplus_cleargoal_accompany_basic'.
  const view = views[kind] && `qvplus_${views[kind]}_${words[page]}`;
  usePageView(view);
  const [isBooked, setBooked] = useState(false);
  /** Who comes back to a page that has booked goes on without booking again. */
  const sent = useRef<Answers>(undefined);
  // Writes this page's answers into a copy at the page's own index, so the array received from the
  // page before stays as it was. Submitting again after going back replaces the entry instead of
  // adding another.
  const params = (answers: Answers, to: number) => {
    const given = [...store];
    given[page] = answers;
    return { kind, next: to, store: given, source };
  };

  // A required question counts as missing only while it is open. Without the test against
  // `openItems`, a nested question that isn't on the screen could block the page.
  const check = ({ title: question, check: isRequired }: Item) => [
    (answer: Answers[string], answers: Answers) =>
      isRequired && !isAnswered(answer) && openItems(items, answers).some(one => one.title === question)
        ? '请填写必填信息'
        : undefined,
  ];
  const { values, set, field, submit, busy } = useForm<Answers>(
    {},
    Object.fromEntries(withNested(items).map(item => [item.title, check(item)])),
    async answers => {
      // The first page books nothing, as it doesn't yet know who the user is.
      if (page === 0) return NavigationService.navigate({ routeName: 'form', params: params(answers, 1) });
      // Compares by reference: the very object that was booked brings up the dialog again, while a
      // different object is booked anew.
      if (answers === sent.current) return setBooked(true);
      Analytics.sendGAIView(view && `${view}_success`);
      // Page 1 puts the demands of page 0 in front of its own lines. Page 2 leaves the earlier
      // lines out, because the booking from page 1 has already carried them.
      const before = page === 1 && store[0] ? contentOf(pages[0]!, store[0]) : [];
      // The key must equal the title of the name question in `basic`. Its answer is a list with
      // the text in first place; page 2 finds it in the stored answers of page 1.
      const [name] = (page === 1 ? answers : store[1])?.真实姓名 ?? [];
      await book({
        name: name as string | undefined,
        content: [...before, ...contentOf(items, answers)],
        appeal: title[kind],
        from: source,
      });
      // Comes after the awaited booking, so a failed one is neither remembered as sent nor
      // followed by the dialog.
      sent.current = answers;
      setBooked(true);
    },
    { toast: '请填写必填信息' },
  );

  /** What an answer no longer asks for starts empty when it comes again. */
  function change(question: string, answer: Answers[string]) {
    // Works out the open questions with the new answer in place, since `values` still holds the
    // old one.
    const open = openItems(items, { ...values, [question]: answer });
    // Comparing objects works because both lists come from the same `items`. Unticking 申请海外院校学位项目
    // closes the degree, the time of entry and the countries, and also the school courses if a
    // degree had opened them.
    const closed = openItems(items, values).filter(item => !open.includes(item));
    set({ [question]: answer, ...Object.fromEntries(closed.map(({ title }) => [title, undefined])) });
  }

  const isLast = page === pages.length - 1;
  // A service with two pages ends on page 1 with `success`. With three, page 1 offers `next` and
  // page 2 ends with `complete`.
  const result = isLast ? (page === 2 ? results.complete : results.success) : results.next;
  // Also runs when the dialog is closed without its button, so on page 1 of three that means
  // leaving and not going on.
  function finish() {
    setBooked(false);
    NavigationService.popToTop();
  }
  // The booking is already made at this point; the current values travel along so that page 2 can
  // take the name from them.
  function goOn() {
    setBooked(false);
    NavigationService.navigate({ routeName: 'form', params: params(values, 2) });
  }
  return (
    <NavigationView title="QvPlus" right={<ServiceItems />}>
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
        {page === 1 && <Text style={styles.heading}>填写你个人相关的信息，帮助我们第一时间通知到你</Text>}
        {items.map(item => (
          <Question
            key={item.title}
            item={item}
            answers={values}
            onChange={change}
            faultOf={question => field(question).fault}
          />
        ))}
        <FormButton title="下一步" onPress={submit} />
      </KeyboardAwareScrollView>
      <DialogCard
        visible={isBooked}
        busy={busy && page > 0}
        onClose={finish}
        title={result.title}
        text={result.text}
        buttons={[{ text: result.button, press: isLast ? finish : goOn }]}
      />
    </NavigationView>
  );
}

const styles = StyleSheet.create({
  page: { padding: pageEdge },
  heading: { ...texts.sectionTitle, marginBottom: 16 },
});
