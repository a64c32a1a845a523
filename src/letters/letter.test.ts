/*
 * Checks how letters name people and organisations, how recipients are split, and who may manage
 * the archive.
 */
import { canManageCorrespondence, displayUser, orgsLabel, splitRecipients } from './letter';

// Each row lacks the better names of the row before, so the order name, email, phone, id is tested
// step by step.
test.each([
  [{ _id: '7', name: '', email: 'a@b.c', phone: '09' }, 'a@b.c'],
  [{ _id: '7', phone: '09' }, '09'],
  [{ _id: '7' }, '7'],
  ['7', '7'],
  [null, '—'],
])('%j is called %s', (user, name) => {
  expect(displayUser(user)).toBe(name);
});

test('organisations without a name are left out, and an empty list counts', () => {
  // The bare id '1' has no name to show and is dropped like the empty name.
  const organizationIds = ['1', { _id: '2', name: 'Shop' }, { name: '' }, { name: 'Farm' }];
  expect(orgsLabel({ _id: '7', organizationIds })).toBe('Shop · Farm');
  expect(orgsLabel({ _id: '7', organizations: [], organizationIds })).toBe('');
});

test('whoever gets no copy is addressed', () => {
  // The bcc entry and the one without a type both count as addressed; the one without a user
  // vanishes.
  const recipients = [
    { userId: '1', type: 'cc' },
    { userId: { _id: '2', name: 'Sara' }, type: 'bcc' },
    { type: 'to' },
    { userId: '3' },
  ];
  expect(splitRecipients({ recipients })).toEqual({
    to: [
      { _id: '2', name: 'Sara' },
      { _id: '3', name: '3' },
    ],
    cc: [{ _id: '1', name: '1' }],
  });
  expect(splitRecipients({})).toEqual({ to: [], cc: [] });
});

// The role must match exactly, so capitals or a trailing space don't pass, and 'admin' alone isn't
// enough.
test.each([
  [{ role: 'super_admin' }, true],
  [{ role: 'Super_Admin ' }, false],
  [{ role: 'user', permissions: ['correspondence.manage'] }, true],
  [{ role: 'admin', permissions: [] }, false],
  [null, false],
])('%j manages the archive: %s', (user, manages) => {
  expect(canManageCorrespondence(user)).toBe(manages);
});
