import { NativeModules } from 'react-native';
import type en from './messages/en.json';

export type Language = 'Chinese' | 'English';
export type Messages = typeof en;
export type MessageKey = keyof Messages;

/** The app's language and its texts. The shell keeps the user's choice. */
class LanguageService {
  language: Language | undefined = NativeModules.QvLocale?.preferedLanguage;

  /** The texts of the current language. Read them while drawing: a text that is kept outlives a change of language. */
  get t(): Messages {
    return this.isChinese ? this.tcn : this.ten;
  }
  // Each language is loaded when the first text of it is wanted.
  get tcn(): Messages {
    return require('./messages/cn.json');
  }
  get ten(): Messages {
    return require('./messages/en.json');
  }

  get isChinese() {
    return this.language === 'Chinese';
  }
  get currentLanguage() {
    return this.pick('zh-cn', 'en-us');
  }
  get otherLanguage() {
    return this.pick('en-us', 'zh-cn');
  }
  get currentAbridgeCode() {
    return this.pick('cn', 'en');
  }
  get otherAbridgeCode() {
    return this.pick('en', 'cn');
  }

  /** The new language holds at once; the promise resolves when the shell has stored it. */
  async setLanguage(language: Language) {
    this.language = language;
    await new Promise<void>(stored => NativeModules.QvLocale.setPreferredLanguage(language, () => stored()));
  }

  /** Fills `{0}`, `{1}` and so on. */
  formatString(text: string, ...values: (string | number)[]) {
    return text.replace(/\{(\d+)\}/g, (placeholder, position) => String(values[Number(position)] ?? placeholder));
  }

  private pick<C, E>(chinese: C, english: E) {
    if (this.isChinese) return chinese;
    return this.language === 'English' ? english : undefined;
  }
}

export const I18n = new LanguageService();

/** A beginning that some key of the catalogue has. */
type Prefix<P extends string> = [Extract<MessageKey, `${P}${string}`>] extends [never] ? never : P;

/** The text whose key ends in a value of the data, such as `message('tag_', tag.kind)`. */
export function message<P extends string>(prefix: P & Prefix<P>, value: string, table = I18n.t): string | undefined {
  const key = prefix + value;
  return Object.hasOwn(table, key) ? table[key as MessageKey] : undefined;
}

/**
 * The current language's text of a record with `cn` and `en` or `zh-cn` and `en-us`; with a field's name, of a pair such
 * as `name` and `name_en`. Empty when there is none: what stands in for it is up to the reader.
 */
export function localized(record: object | null | undefined, field?: string): string {
  const [cn, en] = field === undefined ? ['cn', 'en'] : [field, `${field}_en`];
  const texts = (record ?? {}) as Record<string, unknown>;
  const text = I18n.isChinese ? (texts[cn] ?? texts['zh-cn']) : (texts[en] ?? texts['en-us']);
  return typeof text === 'string' ? text : '';
}
