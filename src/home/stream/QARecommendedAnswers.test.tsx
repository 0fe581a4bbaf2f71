/*
 * Renders the strip of answerers with a bare app state, first as a guest and then with an account,
 * and presses the follow button each time. The second thread has no replies and must not disturb
 * the strip.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { AppState } from '#/app/AppState';
import { NavigationService } from '#/core/navigation';
import { AppStateProvider } from '#/core/useAppState';
import { Thread } from '#/data/community/Thread';
import { QARecommendedAnswers } from './QARecommendedAnswers';

const expert = new Thread({ id: 't', title: 'Why?', replies: [{ id: 'r', author: { id: 'a' } }] });

test('who answers well can be followed, once the user has an account', async () => {
  // These two stay real so that promises can still settle while the timers stand still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
  globalThis.fetch = (url, init) => phone.fetch(String(url), init as object);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  const strip = (isTrial: boolean) => (
    <AppStateProvider value={{ isTrial } as AppState}>
      <QARecommendedAnswers threads={[expert, new Thread({ id: 'unanswered' })]} />
    </AppStateProvider>
  );
  const follows = () => phone.sent.filter(({ path }) => path === '/api/follow/').map(({ variables }) => variables);
  await render(strip(true));
  await fireEvent.press(screen.getByText('+ 关注答主'));
  // The guest is led to the login modal, and no follow request goes out.
  expect([navigate.mock.lastCall, follows()]).toEqual([[{ routeName: 'auth_flows', params: {} }, 'modal'], []]);

  await screen.rerender(strip(false));
  jest.advanceTimersByTime(1000);
  await fireEvent.press(screen.getByText('+ 关注答主'));
  expect(screen.getByText('已关注')).toBeTruthy();
  // The request names the author of the reply, not the thread.
  expect(follows()).toEqual([{ kind: 'user', entity_id: 'a' }]);
});
