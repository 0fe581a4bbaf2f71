/*
 * Takes one store through several tabs to show that scrolling is remembered for each tab
 * separately.
 */
import { HomeRefreshStore } from './HomeRefreshStore';

test('each list keeps for itself how far it is scrolled, until one of them has been reloaded', () => {
  const store = new HomeRefreshStore();
  // No tab is set yet, so this call has no effect.
  store.setBeyondHeight(true);
  expect(store.beyondHeight).toBe(false);

  store.setTab('programs');
  expect(store.beyondHeight).toBe(false);
  store.setBeyondHeight(true);
  store.setTab('follows');
  expect(store.beyondHeight).toBe(false);
  store.setTab('programs');
  expect(store.beyondHeight).toBe(true);

  store.reset();
  expect(store.beyondHeight).toBe(false);
});
