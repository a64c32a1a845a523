import { idOf } from '../../core/idOf';
import type { LetterPayload } from '../../gateway/endpoints/correspondence';
import { draftOf, keepsLetter, payloadOf } from './letterDraft';

test('an empty letter can be kept as a draft', () => {
  expect(payloadOf(draftOf({}), false)).toEqual({
    body: '',
    recipients: [],
    hasAttachment: false,
    referencedLetterId: null,
    subjectTemplateId: '',
    urgency: 'normal',
  });
});

test.each([
  ['as records', { _id: 's' }, { _id: 'r', letterNumber: '1405/1' }],
  ['as bare ids', 's', 'r'],
  ['as numbers', 7, 8],
])('a draft that names its subject and reference %s keeps both', (_case, subject, reference) => {
  const letter = {
    body: ' text ',
    urgency: 'urgent',
    hasAttachment: true,
    subjectTemplateId: subject,
    referencedLetterId: reference,
    recipients: [{ userId: '2', type: 'cc' }, { userId: { _id: '1', phone: '09' } }],
  };
  const stored: LetterPayload = {
    body: 'text',
    recipients: [
      { userId: '1', type: 'to' },
      { userId: '2', type: 'cc' },
    ],
    hasAttachment: true,
    referencedLetterId: idOf(reference),
  };
  expect(payloadOf(draftOf(letter), true)).toEqual(stored);
  expect(payloadOf(draftOf(letter), false)).toEqual({
    ...stored,
    subjectTemplateId: idOf(subject),
    urgency: 'urgent',
  });
  expect(keepsLetter(letter, stored)).toBe(true);
  expect(keepsLetter(letter, { ...stored, body: 'another' })).toBe(false);
});
