/** Reports end in the phone's record of calls, as they would have left it. Takes the global handler's place as well. */
require('@react-native/js-polyfills/error-guard');

type Values = Record<string, unknown>;

let options: { dsn: string; beforeSend: (event: Values) => Values } | undefined;
const scope = { tags: {} as Values, contexts: {} as Values, user: undefined as Values | undefined };

export function init(given: typeof options) {
  options = given;
}
export function setTags(tags: Values) {
  Object.assign(scope.tags, tags);
}
export function setContext(name: string, context: Values) {
  scope.contexts[name] = context;
}
export function setUser(user: Values) {
  scope.user = user;
}
export function captureException({ message, stack }: Error) {
  if (options) phone.record('crashReport', [options.beforeSend({ ...scope, dsn: options.dsn, message, stack })]);
}
