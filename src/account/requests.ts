import { gql } from '#/core/documents';
import { Refusal } from '#/core/failures';
import { ApiClient, change, post, query, refuseErrors } from '#/core/requests';

/** What an SMS code is for. */
export type CodeKind = 'reg' | 'reset' | 'bind';

/** Whether somebody has an account with this phone number or e-mail address. */
export async function accountExist({ email, phone }: { email?: string | null; phone?: string | null }) {
  const answer = await ApiClient.post('/api/account/exist/', {
    ...(email && { email: email.toLowerCase() }),
    ...(phone && { phone }),
  });
  if (answer.exist === undefined) refuseErrors(answer);
  return Boolean(answer.exist);
}

const postSMSCode = post<{ phone: string; kind: CodeKind }>('/api/account/send_sms_code/');

export async function sendSMSCode(message: { phone: string; kind: CodeKind }) {
  const { success } = await postSMSCode(message);
  if (success !== undefined && success !== true && success !== 'ok') throw new Refusal('');
}

/** For posts whose refusal means that the code was wrong: resolves with whether the service agreed. */
const confirmed =
  <V extends { phone: string; code: string }>(path: string) =>
  async (params: V) =>
    (await ApiClient.post(path, params)).success === 'ok';

export const phoneAdd = confirmed<{ phone: string; code: string; password: string }>('/api/account/phone/add/');
export const verifySMSCode = confirmed<{ phone: string; code: string; kind: CodeKind }>(
  '/api/account/verify_sms_code/',
);
export const passwordResetPhone = confirmed<{ phone: string; password: string; code: string }>(
  '/api/account/password_reset_phone/',
);

export const getNewCaptcha = query(
  'captcha_sqlstore.new',
  (id: unknown) => (id ? String(id) : null),
  gql`query getNewCaptcha { captcha_sqlstore { new } }`,
);

export const reloadCaptcha = query(
  'captcha_sqlstore.reload',
  Boolean,
  gql<{ id: string }>`query getCaptcha($id: String!) { captcha_sqlstore { reload(id: $id) } }`,
);

export const verifyCaptcha = query(
  'captcha_sqlstore.verify',
  Boolean,
  gql<{ id: string; solution: string }>`
    query getCaptcha($id: String!, $solution: String!) { captcha_sqlstore { verify(id: $id, solution: $solution) } }
  `,
);

export const changePassword = change(
  'profile.change_password',
  gql<{ old_password: string; password: string }>`
    mutation changePassword($old_password: String!, $password: String!) {
      profile { change_password(old_password: $old_password, password: $password) { error_msg status sub_kind } }
    }
  `,
);

export const cancelAccount = change(
  'profile.cancel_account',
  gql`mutation { profile { cancel_account { error_msg status sub_kind } } }`,
);

export const bindPhone = change(
  'profile.bind_phone',
  gql<{ code: string; phone: string; kind: CodeKind; password: string }>`
    mutation bindPhone($code: String, $phone: String!, $kind: String!, $password: String) {
      profile {
        bind_phone(code: $code, phone: $phone, kind: $kind, password: $password) { error_msg status sub_kind }
      }
    }
  `,
);

export const bindEmail = change(
  'profile.bind_email',
  gql<{ email: string; password: string }>`
    mutation bindEmail($email: String!, $password: String!) {
      profile { bind_email(email: $email, password: $password) { error_msg status sub_kind } }
    }
  `,
);
