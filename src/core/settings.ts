import type example from '../../settings.example.json';

/** What differs from build to build: hosts, and keys that must not lie in the source. */
export const settings: typeof example = require('../../settings.json');
