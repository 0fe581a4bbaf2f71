/*
 * These tests drive the whole app through the helper that opens it, with service answers put in by
 * name, and judge it by its visible text, routes, toasts and requests. The first reads a tag's
 * experts page. The second is one long story about inviting people to answer: its steps share the
 * app, the list of invited people and the log of sent requests, so their order matters and a step
 * added in the middle changes what the later ones expect.
 */
import { openApp } from '../../../test/openApp';

/**
 * A null name gives `account_user: null` and the uuid `u-null`, which stands for a user without an
 * account name. Whatever is in `rest` lands in the profile beside them, as the bio does below.
 */
const person = (name: string | null, rest = {}) => ({
  profile: { uuid: `u-${name}`, account_user: name && { name }, ...rest },
});

test('the experts of a tag: the chosen ones with what they say, the others with their answers', async () => {
  const app = await openApp({
    language: 'en',
    route: 'tag',
    params: { tagKey: 'law' },
    answers: {
      getTag: {
        qa: {
          tag_get: {
            key: 'law',
            related: {
              selected_gurus: [{ user: person('Ann'), intro_html_short: '<p>Judge &amp; teacher</p>' }, { user: null }],
              replied_users: [{ user: person(null), count: 7 }],
            },
          },
        },
      },
    },
  });
  await app.press('Expert');
  // The entry whose user is null leaves no row, the nameless user appears as Guest, and the
  // introduction has lost its tags and had `&amp;` turned into `&`.
  expect(app.text()).toBe('Expert\nCertified Guru\nAnn\nJudge & teacher\nTop Answerers\nGuest\nAnswers 7');
  await app.press('Ann');
  expect(app.routes().at(-1)).toEqual({ routeName: 'profile', params: { uuid: 'u-Ann' } });
  await app.back();
  expect(app.hits.filter(({ el }) => el === 'qa_tag_law_hotuser')).toHaveLength(2);
});

const NAME = "Enter the invitee's name";
const invite = { language: 'en', route: 'invite_to_answer', params: { questionId: 'q1', tags: 'law,art' } } as const;

test('an invited user moves from the suggestions to the invited ones', async () => {
  const suggested = [
    { user: person(' Ann ', { bio: ' Judge ' }), count: 3 },
    { user: person('Bob'), count: 0 },
    { user: person(null), count: 1 },
  ];
  let invited: object[] = [];
  // Being a function, it reads `invited` afresh for each request, so assigning that variable
  // changes the next answer. Eve hangs on another author's comment, and she must not show up among
  // those whom this user has invited.
  const invitedUsers = () => ({
    qa: {
      get: {
        comments: ['me', 'other'].map((uuid, at) => ({
          author: { profile: { uuid } },
          flag: { invited_users: at ? [person('Eve').profile] : invited },
        })),
      },
    },
  });
  const app = await openApp({
    ...invite,
    account: { uuid: 'me' },
    answers: {
      getInvitedUsers: invitedUsers,
      getAllInvitees: { qa: { replied_user: { items: suggested } } },
      '/api/thread/invite/': new Error('No connection'),
    },
  });
  const sent = () => app.sent('/api/thread/invite/').map(({ user }) => user);
  // Names and bios are trimmed for display, Bob's count of 0 gives no "Answered" line, and the
  // nameless third user is left out.
  expect(app.text()).toMatch(/Suggested invitees\nAnn\nJudge\nAnswered: 3\nInvite\nBob\nInvite$/);
  // Button 0 belongs to the name field, so the suggestions begin at 1.
  await app.press('Invite', 1);
  await app.wait(1000);
  expect(app.toasts).toHaveLength(1);

  // The promise's executor runs at once, so `answer` is the real resolver before the press. Until
  // it is called the request hangs, which lets the test see that Ann's button is gone in the
  // meantime.
  let answer: (value: object) => void = () => {};
  app.answer('/api/thread/invite/', new Promise(resolve => (answer = resolve)));
  await app.press('Invite', 1);
  await app.wait(1000);
  expect(app.text()).toMatch(/Answered: 3\nBob\nInvite/);
  // This must be set before the invitation is answered, as the page then shows the invited people
  // anew.
  invited = [person(' Ann ').profile];
  answer({});
  await app.wait(1000);
  // The name goes to the service with its spaces, although the page shows it trimmed.
  expect(sent()).toEqual([' Ann ', ' Ann ']);
  expect(app.text()).toMatch(
    /Invited Ann to answer\(at most 6 people\)\nSuggested invitees\nBob\nInvite\nInvited Successfully$/,
  );

  // "Ann " and " Ann " differ only in spaces and count as the same person: a toast answers, and no
  // request is added.
  await app.type(NAME, 'Ann ');
  await app.press('Invite', 0);
  expect(app.toasts.at(-1)).toBe('Invited by You');

  app.answer('/api/thread/invite/', { error: 'NO_SUCH_USER' });
  await app.wait(1000);
  await app.press('Invite', 1);
  await app.wait(1000);
  expect(app.toasts.at(-1)).toBe('No relevant user');
  expect(app.text()).toMatch(/Bob\nInvite/);

  // Six letters give six invited people, F among them: the service has recorded F although the
  // sender will see an error.
  invited = 'ABCDEF'.split('').map(name => person(name).profile);
  // It arrives, but the line breaks before its answer.
  app.answer('/api/thread/invite/', new Error('No connection'));
  // With this failing too, the page cannot learn at once that F was invited. The second press,
  // after the answer is restored, finds it out.
  app.answer('getInvitedUsers', new Error('No connection'));
  await app.type(NAME, 'F');
  await app.press('Invite', 0);
  await app.wait(1000);
  app.answer('getInvitedUsers', invitedUsers);
  await app.press('Invite', 0);
  await app.wait(1000);
  expect(app.text()).toContain('A、B、C、D、E、F');
  await app.press('Invite', 1);
  expect(app.toasts.at(-1)).toBe('At Most 6 People');
  // F was pressed twice but sent once, and Bob's last press met the limit of six before any
  // request.
  expect(sent()).toEqual([' Ann ', ' Ann ', 'Bob', 'F']);
});
