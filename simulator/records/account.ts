/*
 * Answers the requests about logins: whether one exists, codes by SMS, passwords, binding a phone
 * or an email, and closing the account. The state is the login of each person in the world, which
 * the handlers change in place, so a later request sees what an earlier one did. The handlers
 * under a path report failure as a success field that says error, while those of the profile
 * return a refusal and, when all is well, nothing.
 */
import { refusal, type Samples } from '../samples';
import type { World } from '../world';

/** Every code that arrives by SMS is right, except this one; and so is every solution of a picture captcha. */
const WRONG_CODE = '000000';

/**
 * An empty value finds nobody. Logins made below hold '' for the phone or email they lack, and
 * without this check a search for '' would match them.
 */
const owner = ({ people }: World, kind: 'phone' | 'email', value: unknown) =>
  people.find(one => value && one.login?.[kind] === value);

const answer = (fine: boolean) => ({ success: fine ? 'ok' : 'error' });

export const account: Samples = {
  '/api/account/exist/': ({ email, phone }, { world }) => ({
    exist: Boolean(owner(world, 'email', email) ?? owner(world, 'phone', phone)),
  }),
  '/api/account/send_sms_code/': () => answer(true),
  '/api/account/verify_sms_code/': ({ code }) => answer(code !== WRONG_CODE),
  '/api/account/phone/add/': ({ phone, code, password }, { me, world }) => {
    const fine = code !== WRONG_CODE && !owner(world, 'phone', phone);
    // The order of the spread matters: an email already there replaces the '', while the new phone
    // replaces the old one. Without a new password the old one stays.
    if (fine) me.login = { email: '', ...me.login, phone, password: password ?? me.login?.password ?? '' };
    return answer(fine);
  },
  '/api/account/password_reset_phone/': ({ phone, code, password }, { world }) => {
    // This is the person's own login object, so setting the password below changes the record
    // itself. Nobody has to be logged in for it.
    const login = owner(world, 'phone', phone)?.login;
    const fine = login !== undefined && code !== WRONG_CODE;
    if (fine) login.password = password;
    return answer(fine);
  },

  'getui.addClientID': true,
  'getui.sendSingle': true,

  'captcha_sqlstore.new': 'captcha-1',
  'captcha_sqlstore.reload': true,
  'captcha_sqlstore.verify': ({ solution }) => solution !== WRONG_CODE,

  'profile.change_password': ({ old_password, password }, { me }) => {
    if (me.login?.password !== old_password) return refusal('The old password is wrong', 'errs_tip:password_wrong');
    me.login!.password = password;
  },
  'profile.bind_phone': ({ code, phone, password }, { me, world }) => {
    if (!/^\d{11}$/.test(phone)) return refusal('Not a phone number', 'errs_tip:phone_error');
    // Comes before the search for an owner, which could find the user's own record and call the
    // number taken.
    if (me.login?.phone === phone) return refusal('The number is already yours', 'errs_tip:phone_same');
    if (owner(world, 'phone', phone)) return refusal('The number is taken', 'errs_tip:phone_bound');
    if (code === WRONG_CODE) return refusal('The code is wrong', 'errs_tip:code_wrong');
    // The password is compared only when one is sent; binding an email below compares it always.
    if (me.login && password && me.login.password !== password) {
      return refusal('The password is wrong', 'errs_tip:password_wrong');
    }
    // The password from the request counts only for a first login, since the spread puts an
    // existing one over it.
    me.login = { email: '', password, ...me.login, phone };
  },
  'profile.bind_email': ({ email, password }, { me, world }) => {
    if (me.login?.email === email) return refusal('The address is already yours', 'errs_tip:email_same');
    if (owner(world, 'email', email)) return refusal('The address is taken', 'errs_tip:email_bound');
    if (me.login && me.login.password !== password) {
      return refusal('The password is wrong', 'errs_tip:password_wrong');
    }
    me.login = { phone: '', password, ...me.login, email };
  },
  'profile.cancel_account': (_, service) => {
    // Without a login the record no longer matches in owner, so its phone and email can be bound
    // again.
    service.me.login = undefined;
    service.logout();
  },

  '/kmwr/v1/app_user_login': { status: 'ok', token: 'assistant-token', client_id: 'assistant-client' },
};
