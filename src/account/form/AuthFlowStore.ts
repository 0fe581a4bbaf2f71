import { makeAutoObservable, runInAction } from 'mobx';
import { accountExist } from '../requests';
import { Captcha } from './Captcha';
import { CodeTimer } from './CodeTimer';

const nothing = {
  /** A phone number or an e-mail address. */
  account: '',
  phone: '',
  phoneCaptcha: '',
  email: '',
  captchaSolution: '',
  name: '',
  password: '',
  newPassword: '',
  confirmedNewPassword: '',
};

/** What the screens of one pass through the log-in flow share: a field shows what another screen took over or will send. */
export class AuthFlowStore {
  typed = { ...nothing };
  registrationKind: 'phone' | 'email' = 'phone';
  /** The phone number already belongs to an account. */
  isPhoneExist = false;
  codeRequests = 0;
  /** The phone has been sent a code by the last request. */
  hasSentCode = false;

  readonly codeTimer = new CodeTimer();
  readonly captcha = new Captcha();

  constructor() {
    makeAutoObservable(this, { codeTimer: false, captcha: false }, { autoBind: true });
  }

  /** The screen that begins a registration, a reset or a binding starts from nothing. */
  initial() {
    this.typed = { ...nothing };
    this.registrationKind = 'phone';
    this.isPhoneExist = false;
    this.codeRequests = 0;
    this.codeTimer.stop();
  }

  registerWith(kind: 'phone' | 'email') {
    this.registrationKind = kind;
  }

  /** The properties of the text field that shows and takes this value. */
  field(name: keyof typeof nothing) {
    return { value: this.typed[name], onChange: (text: string) => this.type({ [name]: text }) };
  }

  type(values: Partial<typeof nothing>) {
    Object.assign(this.typed, values);
  }

  /** Whether the phone number is free for an account; if not, the screen says so under the field. */
  async isPhoneFree(): Promise<boolean> {
    const exists = await accountExist({ phone: this.typed.phone });
    runInAction(() => (this.isPhoneExist = exists));
    return !exists;
  }

  /** Sends a code to the phone. After three codes, one request sends none. */
  async requestCode(kind: 'reg' | 'reset') {
    this.hasSentCode = false;
    const isDue = this.codeRequests !== 3;
    const { phone } = this.typed;
    if (isDue && !(await this.codeTimer.send({ phone, kind }))) return;
    runInAction(() => {
      this.codeRequests += 1;
      this.hasSentCode = isDue && phone === this.typed.phone;
    });
  }
}
