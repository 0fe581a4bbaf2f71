/*
 * Checks that a model reports each field it reads which its record from the service doesn't hold.
 * The first test follows the reports through nested records, the second expects one to make the
 * app's restart fail.
 */
import { openApp } from '../../test/openApp';
import { gql } from './documents';
import { RecordModel, unselected } from './records';
import { query } from './requests';

class School extends RecordModel {
  get slug() {
    return this.text('slug');
  }
  get name() {
    return this.text('name') || this.text('wikipedia.name?');
  }
  get partner() {
    return this.part('partner', () => School);
  }
}

test('a model tells what its request does not select, also inside other records', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  phone.answers.set('getSchool', { school: { get: { name: null, partner: { slug: 'cn.b' } } } });
  const getSchool = query(
    'school.get',
    School,
    gql`query getSchool { school { get { name partner { slug } wikipedia { city } } } }`,
  );
  const school = (await getSchool())!;
  // The inner partner record lacks "partner", which is reported once; an unmarked empty record
  // takes its place, so the reads further down report nothing. The last read finds no slug in the
  // outer record, which gives the second report.
  expect([school.name, school.partner.slug, school.partner.partner.partner.slug, school.slug]).toEqual([
    '',
    'cn.b',
    '',
    '',
  ]);
  expect([...unselected]).toEqual([
    'School reads "partner", which its request doesn\'t select',
    'School reads "slug", which its request doesn\'t select',
  ]);
});

test('a test with the whole client fails by it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openApp({ route: 'main_tab' });
  const records = require('./records') as typeof import('./records');
  class Card extends records.RecordModel {
    title = this.text('title');
  }
  const answer = { id: '1' };
  // Only marked records are checked, so this must come before the model is made.
  records.markAnswer(answer);
  // The title is a field, not a getter, so constructing the card already reads it and files the
  // report.
  new Card(answer);
  await expect(app.restart()).rejects.toThrow('Card reads "title"');
});
