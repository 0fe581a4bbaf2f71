import type { App } from './openApp';

/** Logs in with the sample user's account, once the log-in flow is open. */
export async function logIn(app: App) {
  await app.type('test_input_account', 'zhixia.lin@jianglan.example');
  await app.type('test_input_password', 'river-run-21');
  await app.press('阅读并同意');
  await app.press('test_login');
  await app.wait(1000);
}
