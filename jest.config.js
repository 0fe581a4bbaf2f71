const standIns = require('./simulator/stand-ins');

/** Dependencies that ship modern modules; the others run as they are. */
const modern = [
  '(jest-)?react-native.*',
  '@react-native.*',
  '@react-navigation',
  'mobx.*',
  'test-renderer',
  'd3-.*',
  'internmap',
  'yoga-layout',
];

module.exports = {
  preset: '@react-native/jest-preset',
  resolver: '<rootDir>/test/resolver.js',
  moduleNameMapper: {
    // Metro finds the one scale that there is by itself.
    '^\\./png/(\\w+)\\.png$': '<rootDir>/src/images/png/$1@3x.png',
    '/settings\\.json$': '<rootDir>/simulator/settings.json',
    '^#/(.*)$': '<rootDir>/src/$1',
    '/FullWindowOverlay$': '<rootDir>/simulator/FullWindowOverlay.tsx',
    ...Object.fromEntries(Object.entries(standIns).map(([name, file]) => [`^${name}$`, file])),
  },
  transform: {
    '^.+\\.(js|mjs|ts|tsx)$': 'babel-jest',
    '^.+\\.(png|ttf)$': require.resolve('@react-native/jest-preset/jest/assetFileTransformer.js'),
  },
  transformIgnorePatterns: [`node_modules/(?!(${modern.join('|')})/)`],
  testTimeout: 120_000,
  // Giving back its memory alone takes a worker more than the half second that it would have.
  workerGracefulExitTimeout: 10_000,
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/test/journeys/'],
};
