const path = require('node:path');
const { existsSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const standIns = require('./simulator/stand-ins');

const here = file => path.join(__dirname, file);
const inSource = file => file.startsWith(here('src') + path.sep) || file === here('index.ts');

/** In the browser, packages that need a phone have stand-ins, and the client's own React Native is the simulator's. */
function inBrowser(name, from) {
  if (standIns[name]) return standIns[name];
  if (name === 'react-native' && inSource(from)) return here('simulator/react-native.tsx');
  if (name === 'react-native') return here('node_modules/react-native-web/dist/index.js');
  if (name === 'react-native/asset-registry')
    return here('node_modules/react-native-web/dist/modules/AssetRegistry/index.js');
  return undefined;
}

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  transformer: { unstable_allowRequireContext: true },
  resolver: {
    platforms: ['android', 'ios', 'web'],
    resolveRequest(context, name, platform) {
      const web = platform === 'web';
      if (name.endsWith('/settings.json')) {
        const settings = here(web ? 'simulator/settings.json' : (process.env.SETTINGS ?? 'settings.json'));
        if (!existsSync(settings))
          throw new Error('settings.json is missing: copy settings.example.json and fill it in');
        return { type: 'sourceFile', filePath: settings };
      }
      const filePath = web && inBrowser(name, context.originModulePath);
      if (filePath) return { type: 'sourceFile', filePath };
      // Recording of the screen is for web pages; left out, the bundle is smaller.
      if (name.startsWith('@sentry-internal/replay')) return { type: 'empty' };
      const real = name.startsWith('#/') ? here(`src/${name.slice(2)}`) : name;
      const found = context.resolveRequest(web ? { ...context, preferNativePlatform: false } : context, real, platform);
      if (!web && found.filePath?.startsWith(here('simulator'))) throw new Error('The simulator is not for phones');
      return found;
    },
  },
});
