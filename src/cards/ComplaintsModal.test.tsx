/*
 * Walks the complaints dialog through one long story: no reason, a failed request, a success, a
 * fresh start and a late answer. The steps build on each other, since the number of requests and
 * the chosen reason carry over. The global `phone` supplies the answers and records requests and
 * toasts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { ComplaintsModal } from './ComplaintsModal';

// `nextTick` and `queueMicrotask` stay real so that awaited promises can go on while the clock is
// faked.
beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
});
// Answers set by a test would otherwise remain for the next one.
afterEach(() => phone.answers.clear());

const id = { thread_id: 't', reply_id: 'r', comment_id: 'c' };
const placeholder = '请描述举报原因…';
const sent = () => phone.sent.filter(({ path }) => path === '/api/feedback/').map(({ variables }) => variables);

function Owner() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setOpen(true)}>Open</Text>
      <ComplaintsModal
        isShowModal={isOpen}
        onChangeComplaints={() => setOpen(false)}
        complaintsId={id}
        threadKind="thread"
      />
    </>
  );
}

/**
 * Moving the clock by a second lets timers and pending answers settle before the next step.
 */
async function press(text: string) {
  await fireEvent.press(screen.getByText(text));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test('a report needs a reason, and stays until the service has it', async () => {
  await render(<Owner />);
  await press('Open');
  await fireEvent.changeText(screen.getByPlaceholderText(placeholder), 'Look');
  await press('提交举报');
  expect(sent()).toEqual([]);

  await press('抄袭侵权');
  // The second choice replaces the first, hence `personal_attack` in the report below.
  await press('人身攻击');
  phone.answers.set('/api/feedback/', new Error('No connection'));
  await press('提交举报');
  expect(phone.toasts).toHaveLength(1);
  expect(screen.getByPlaceholderText(placeholder).props.value).toBe('Look');

  phone.answers.clear();
  await press('提交举报');
  const report = { issue_type: 'personal_attack', platform: 'android', tag: 'is_tipoff', thread_kind: 'thread' };
  expect(sent().at(-1)).toEqual({ ...report, description: 'Look', ...id });
  expect(screen.queryByText('提交举报')).toBeNull();

  // The next one begins anew.
  await press('Open');
  await press('提交举报');
  // The two are the failed request and its repetition; this press sends nothing because the reason
  // was cleared.
  expect([sent().length, screen.getByPlaceholderText(placeholder).props.value]).toEqual([2, '']);

  // It stays when the one before arrives late.
  let arrive = () => {};
  const late = new Promise<object>(resolve => {
    arrive = () => resolve({});
  });
  phone.answers.set('/api/feedback/', late);
  await press('抄袭侵权');
  await press('提交举报');
  // Closes the dialog while its request is still open.
  await fireEvent.press(screen.getByTestId('backdrop'));
  await press('Open');
  arrive();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('提交举报')).toBeOnTheScreen();
});
