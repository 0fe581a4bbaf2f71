const path = require('node:path');
const { existsSync } = require('node:fs');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { default: baseJSBundle } = require('metro/private/DeltaBundler/Serializers/baseJSBundle');
const { default: bundleToString } = require('metro/private/lib/bundleToString');
const standIns = require('./simulator/stand-ins');

const here = file => path.join(__dirname, file);
const inSource = file => file.startsWith(here('src') + path.sep) || file === here('index.ts');

/** In the browser, packages that need a phone have stand-ins, and the client's own React Native is the simulator's. */
function inBrowser(name, from) {
  // It has a face of its own there.
  if (name === 'react-native-enriched-html') return here(`node_modules/${name}/lib/module/index.js`);
  if (name.endsWith('/nativeMappers/positionMapping.js')) return here('simulator/editorPositions.ts');
  if (name.endsWith('/FullWindowOverlay')) return here('simulator/FullWindowOverlay.tsx');
  if (standIns[name]) return standIns[name];
  if (name === 'react-native' && inSource(from)) return here('simulator/react-native.tsx');
  if (name === 'react-native') return here('node_modules/react-native-web/dist/index.js');
  if (name === 'react-native/asset-registry')
    return here('node_modules/react-native-web/dist/modules/AssetRegistry/index.js');
  return undefined;
}

/**
 * What the package for crash reports brings along besides: recordings, forms, timings, and what web sites and servers use.
 * One file on timings is asked at its start.
 */
const unneeded = new RegExp(
  `/@sentry/(${[
    'conventions|feedback|replay|replay-canvas',
    'browser-utils/.*/metrics',
    'browser/.*/(profiling|tracing)',
    'react/.*router.*',
    'core/.*/integrations/(express|http|mcp-server)',
    'core/.*/tracing/(ai|[a-z]+-ai|google-genai|langchain|langgraph|openai)',
    'react-native/dist/js/(feedback|tracing)',
  ].join('|')})/(?!.*nativeFrames)`,
);

/**
 * Defines each module when it is first required: the start then pays for those that it uses, however many there are.
 * Every module keeps its line and column, and with them its place in the source map.
 */
function defineOnDemand(entry, scripts, graph, options) {
  const bundle = baseJSBundle(entry, scripts, graph, options);
  if (options.dev) return bundleToString(bundle).code;
  const cases = bundle.modules.sort(([a], [b]) => a - b).map(([id, code]) => `case ${id}:\n${code}return;`);
  // Without the brackets a browser would read all of it twice.
  return `${bundle.pre}__registerSegment(0,(function(id){switch(id){${cases.join('')}}}));\n${bundle.post}`;
}

const defaults = getDefaultConfig(__dirname);

module.exports = mergeConfig(defaults, {
  transformer: { unstable_allowRequireContext: true },
  serializer: { customSerializer: defineOnDemand },
  resolver: {
    platforms: ['android', 'ios', 'web'],
    // The phone's page loads the editor's rules, as it does the fonts.
    assetExts: [...defaults.resolver.assetExts, 'css'],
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
      const real = name.startsWith('#/') ? here(`src/${name.slice(2)}`) : name;
      const found = context.resolveRequest(web ? { ...context, preferNativePlatform: false } : context, real, platform);
      if (!web && found.filePath?.startsWith(here('simulator'))) throw new Error('The simulator is not for phones');
      if (!web && unneeded.test(found.filePath)) return { type: 'empty' };
      return found;
    },
  },
});
