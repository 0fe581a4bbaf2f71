/*
 * Records the text of each document made while the app's modules load, then has the simulator's
 * reader parse every query and mutation.
 */
import { readDocument } from '../../simulator/documents';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockTexts: string[] = [];
jest.mock('#/core/documents', () => {
  const documents = jest.requireActual('#/core/documents');
  const gql = (...pieces: unknown[]) => {
    const document = documents.gql(...pieces);
    mockTexts.push(document.text);
    return document;
  };
  return { ...documents, gql };
});

const { readdirSync, readFileSync } = jest.requireActual('node:fs');

test('every document is sound: its fragments are there once, its variables declared and used', () => {
  const files: string[] = readdirSync('src', { recursive: true });
  const modules = files
    .filter(file => /(?<!\.test)\.tsx?$/.test(file))
    .filter(file => /\bgql[`<]/.test(readFileSync(`src/${file}`, 'utf8')));
  // Loading is enough, as it runs the tags at the top level.
  for (const file of modules) jest.requireActual(`../${file}`);

  const operations = mockTexts.filter(text => /^(query|mutation)\b/.test(text));
  const faults = operations.flatMap(text => {
    try {
      readDocument(text);
      return [];
    } catch (error) {
      return `${(error as Error).message}\n${text.slice(0, 300)}`;
    }
  });
  expect(faults).toEqual([]);
  // Without this, an empty record would pass too.
  expect(operations).toContainEqual(expect.stringContaining('query getMeProfile'));
});
