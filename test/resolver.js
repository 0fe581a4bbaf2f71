const resolve = require('@react-native/jest-preset/jest/resolver');

/** The client is loaded afresh for each app that a test opens, and would look for all its modules again. */
const found = new Map();

module.exports = (path, options) => {
  const key = `${options.basedir} ${path}`;
  if (!found.has(key)) found.set(key, resolve(path, options));
  return found.get(key);
};
