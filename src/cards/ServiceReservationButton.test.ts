/*
 * Follows the floating button from a school's page to the booking form, or to the login for a
 * trial account.
 */
import { openApp } from '../../test/openApp';

const label = '想报考这所学校？';
const open = (is_trial: boolean) =>
  openApp({ route: 'institute', params: { slug: 'cn.abc', defaultTab: 'entrance_channel' }, account: { is_trial } });

// The failed status query counts as nobody being there, yet booking still works. Waiting 6000
// outlasts the button's delay of 5000. The second press shows that the status is asked for again.
test('books the consulting service, also while nobody is there to talk', async () => {
  const app = await open(false);
  app.answer('getPlusStatus', new Error('No connection'));
  await app.wait(6000);
  await app.press(label);
  expect(app.text()).toContain('在线咨询老师休息中');
  await app.press('直接预约');
  expect(app.routes().at(-1)).toEqual({
    routeName: 'domestic_service_reservation_form',
    params: { from: 'tongdao_cn.abc' },
  });
  await app.back();
  app.answer('getPlusStatus', undefined);
  await app.wait(1000);
  await app.press(label);
  expect(app.text()).toContain('你可以在线咨询客服');
});

// The press is counted before the account check, while the status query comes after it and so
// isn't sent.
test('a guest logs in first; the page has told of the press', async () => {
  const app = await open(true);
  await app.wait(6000);
  await app.press(label);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'auth_flows' });
  expect(app.sent('getPlusStatus')).toEqual([]);
  expect(app.hits).toContainEqual(
    expect.objectContaining({ ea: 'redirect_intercom', el: 'institute_in_cn.abc_admission' }),
  );
});
