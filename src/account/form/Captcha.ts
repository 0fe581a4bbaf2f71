import { makeAutoObservable, runInAction } from 'mobx';
import { logFailure } from '#/core/failures';
import { none } from '#/core/requests';
import { NativeGateway } from '#/core/shell';
import { captchaUrl } from '#/core/siteAddresses';
import { Turns } from '#/core/Turns';
import { I18n } from '#/i18n/I18n';
import { getNewCaptcha, reloadCaptcha, verifyCaptcha } from '../requests';

/** A picture of a text that only people can read. */
export class Captcha {
  status: 'loading' | 'ready' | 'failed' = 'loading';
  private id: string | null = null;
  private version = 0;
  private readonly requests = new Turns();

  constructor() {
    makeAutoObservable<this, 'requests'>(this, { requests: false }, { autoBind: true });
  }

  get url() {
    return this.status === 'ready' ? `${captchaUrl(this.id)}?v=${this.version}` : null;
  }

  /** Another captcha. */
  async renew() {
    const isNewest = this.begin();
    const id = await getNewCaptcha().catch(error => logFailure('get new captcha error: ', error));
    if (!isNewest()) return;
    runInAction(() => {
      if (id) this.id = id;
      this.status = id ? 'ready' : 'failed';
    });
  }

  /** The same captcha with another picture; or another captcha, when the service no longer knows this one. */
  async reload() {
    const { id } = this;
    if (!id || this.status === 'failed') return this.renew();
    const isNewest = this.begin();
    const done = await reloadCaptcha({ id }).catch(error => logFailure('reload captcha error: ', error));
    if (!isNewest()) return;
    if (!done) return this.renew();
    runInAction(() => {
      this.version += 1;
      this.status = 'ready';
    });
  }

  /** Whether the user has read it. If not, there is a message and another captcha. */
  async verify(solution: string): Promise<boolean> {
    const { id } = this;
    if (id && (await verifyCaptcha({ id, solution }).catch(none))) return true;
    NativeGateway.toast(I18n.t.register_wrong_verification_code);
    this.renew();
    return false;
  }

  private begin() {
    this.status = 'loading';
    return this.requests.next();
  }
}
