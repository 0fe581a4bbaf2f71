import { makeAutoObservable } from 'mobx';
import { logFailure } from '#/core/failures';
import { NativeGateway } from '#/core/shell';
import { Turns } from '#/core/Turns';
import { I18n } from '#/i18n/I18n';
import { type CodeKind, sendSMSCode } from '../requests';

const SECOND = 1000;

/** Sends SMS codes, not more than one a minute. */
export class CodeTimer {
  isRunning = false;
  /** Seconds, while it runs. */
  remainingTime = 0;

  /** It goes by the clock, since the app sleeps while the user reads the message. */
  private end = 0;
  /** Only the newest code's failure frees the button. */
  private readonly codes = new Turns();
  private step: ReturnType<typeof setTimeout> | undefined = undefined;

  constructor() {
    makeAutoObservable<this, 'end' | 'codes' | 'step'>(
      this,
      { end: false, codes: false, step: false },
      { autoBind: true },
    );
  }

  /** The minute begins at once. When the code could not be sent, the user is told and may try again. */
  async send(message: { phone: string; kind: CodeKind }): Promise<boolean> {
    if (!this.isRunning) this.start();
    const isNewest = this.codes.next();
    try {
      await sendSMSCode(message);
      return true;
    } catch (error) {
      logFailure('send code error', error);
      if (this.isRunning && isNewest()) {
        this.stop();
        NativeGateway.toast(I18n.t.failed_to_send_verification_code);
      }
      return false;
    }
  }

  stop() {
    clearTimeout(this.step);
    this.isRunning = false;
  }

  private start() {
    this.end = Date.now() + 60 * SECOND;
    this.isRunning = true;
    this.count();
  }

  private count() {
    const seconds = Math.round((this.end - Date.now()) / SECOND);
    if (seconds <= 0) return this.stop();
    this.remainingTime = seconds - 1;
    this.step = setTimeout(this.count, SECOND);
  }
}
