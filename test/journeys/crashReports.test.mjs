// The phone's own bundle, run up to a crash: the bundler leaves out much of the package that reports it.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { test } from 'node:test';
import vm from 'node:vm';

const folder = 'build/crash';

/**
 * Writes a copy of the example settings with an address for Android crash reports, names that copy
 * in the SETTINGS variable and bundles for release with it. The example file itself stays as it
 * is. Gives back the bundle's text, for start to run.
 */
function bundle() {
  mkdirSync(folder, { recursive: true });
  const settings = JSON.parse(readFileSync('settings.example.json', 'utf8'));
  settings.crashReports.android = 'https://key@crash.test/2';
  writeFileSync(`${folder}/settings.json`, JSON.stringify(settings));
  const out = `${folder}/index.android.bundle`;
  const options = {
    platform: 'android',
    dev: false,
    'entry-file': 'index.ts',
    'bundle-output': out,
    'assets-dest': folder,
  };
  const words = Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]);
  execFileSync('node_modules/.bin/react-native', ['bundle', ...words], {
    env: { ...process.env, SETTINGS: `${folder}/settings.json` },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return readFileSync(out, 'utf8');
}

const window = { width: 375, height: 812, scale: 3, fontScale: 1 };
const insets = { top: 24, bottom: 0, left: 0, right: 0 };
const constants = {
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 89, patch: 1 }, Version: 35, Release: '15' },
  DeviceInfo: { Dimensions: { window, screen: window } },
  SourceCode: { scriptURL: 'file:///app' },
  StatusBarManager: { HEIGHT: 24 },
  RNCSafeAreaContext: { initialWindowMetrics: { insets, frame: { x: 0, y: 0, width: 375, height: 812 } } },
  QvLocale: { preferedLanguage: 'English' },
  QvDeviceInfo: { version: '3.10.0', build: '3100', channel: 'example' },
};
/**
 * What the phone's storage holds. A key that isn't here is answered with null, as if nothing had
 * been stored under it.
 */
const stored = { '@qv_privacy_notification_version': '20221212' };

/** Starts the client with a native side that keeps reports and answers little else. */
function start(code, report) {
  const answers = {
    NativeMicrotasksCxx: { queueMicrotask },
    RNAsyncStorage: { legacy_multiGet: async keys => keys.map(key => [key, stored[key] ?? null]) },
    RNSentry: {
      initNativeSdk: async () => true,
      // The envelope comes as base64 and is handed on as text. In the test, report is the
      // promise's resolve, so the first envelope counts and later ones change nothing.
      captureEnvelope: async bytes => report(Buffer.from(bytes, 'base64').toString()),
      fetchNativeDeviceContexts: async () => ({ contexts: { device: { model: 'Example 1' } } }),
      fetchNativeRelease: async () => ({ id: 'quorvane', version: '3.10.0', build: '3100' }),
      fetchNativeSdkInfo: async () => ({ name: 'native', version: '1' }),
      fetchModules: async () => '{}',
    },
  };
  const modules = {};
  // One proxy for each module name, kept in modules, so that asking twice gives the same object.
  // Constants can be read from getConstants or straight from the module. An unknown member is a
  // function that gives undefined, except "then": if that were a function, awaiting the module
  // would take it for a promise and never end.
  const nativeModule = name =>
    (modules[name] ??= new Proxy(
      { getConstants: () => constants[name] ?? {}, ...constants[name], ...answers[name] },
      { get: (known, key) => (key in known || key === 'then' ? known[key] : () => undefined) },
    ));
  const views = {
    createNode: () => ({ children: [] }),
    createChildSet: () => [],
    unstable_getCurrentEventPriority: () => 16,
    unstable_DefaultEventPriority: 16,
  };
  const callable = {};
  // A new context has the language's own globals but no timers, queueMicrotask or performance, so
  // those of Node are passed in.
  const phone = vm.createContext({
    ...{
      setTimeout,
      clearTimeout,
      setInterval,
      clearInterval,
      setImmediate,
      clearImmediate,
      queueMicrotask,
      performance,
    },
    requestAnimationFrame: run => setTimeout(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    RN$Bridgeless: true,
    // Running the bundle registers its entry points here as getters, which is why start can call
    // AppRegistry only after runInContext.
    RN$registerCallableModule: (name, get) => (callable[name] = get),
    RN$registerExceptionListener() {},
    __turboModuleProxy: nativeModule,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(name) }),
    nativeFabricUIManager: new Proxy(views, { get: (known, key) => known[key] ?? (() => ({ children: [] })) }),
  });
  // These names all lead to the same object, so what the bundle sets on one of them is found
  // through the others.
  for (const name of ['globalThis', 'global', 'window', 'self']) phone[name] = phone;
  vm.runInContext(code, phone, { filename: 'index.android.bundle' });
  callable.AppRegistry().runApplication('HomeActivity', { rootTag: 1, initialProps: {}, fabric: true });
  return phone;
}

// The client gets a second to start before the error is reported. The error is made inside the
// context, because a TypeError of Node's own would not be an instance of the Error class that the
// bundle knows.
test('a crash report arrives whole', { timeout: 120_000 }, async () => {
  const code = bundle();
  const envelope = await new Promise(resolve => {
    const phone = start(code, resolve);
    setTimeout(
      () => phone.ErrorUtils.reportFatalError(vm.runInContext('new TypeError("x is undefined")', phone)),
      1000,
    );
  });
  // An envelope is text in lines: its own header, the header of the first item, then that item's
  // content, here the event. Empty lines are passed through, since JSON.parse would throw on them.
  const [, , event] = envelope.split('\n').map(line => line && JSON.parse(line));
  const [error] = event.exception.values;
  assert.equal(error.value, '崩溃:x is undefined');
  assert.ok(error.stacktrace.frames.length > 0);
  // The form is id@version+build, with the values that fetchNativeRelease answers in start.
  assert.equal(event.release, 'quorvane@3.10.0+3100');
  assert.equal(event.contexts.device.model, 'Example 1');
  assert.equal(event.contexts['Device Info'].Appversion, '3.10.0');
  assert.equal(event.tags['app.build'], '3100');
  assert.equal(event.extra['Routes JSON'], 'default');
});
