import type { LegalRequest } from '../../gateway/endpoints/legal';
import {
  groupHasMissingRequired,
  intakeAnswerFilled,
  LEGAL_INTAKE_GROUPS,
  missingRequiredIntakeKeys,
} from './intake';
import { isLegalTeamUser, isRequester } from './roles';
import { allowedNextLegalStatuses, legalStatusActionsFor, legalStatusColor } from './status';

test('an answer counts from three letters on, and only required questions hold a request up', () => {
  expect(['ab', '   ', ' ab ', undefined, 'abc'].map(intakeAnswerFilled)).toEqual([
    false,
    false,
    false,
    false,
    true,
  ]);
  const answers = {
    partiesCapacity: 'two of us',
    financialTerms: 'in cash',
    executionDelivery: 'x',
  };
  expect(missingRequiredIntakeKeys(answers)).toEqual(['subjectGoal', 'executionDelivery']);
  expect(LEGAL_INTAKE_GROUPS.map((group) => groupHasMissingRequired(group, answers))).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test.each([
  [{ role: ' Legal ' }, true],
  [{ role: 'ceo' }, true],
  [{ role: 'hr' }, false],
  [{ roleSlug: 'legal' }, false],
  [null, false],
])('%j is on the legal team: %s', (user, expected) => {
  expect(isLegalTeamUser(user)).toBe(expected);
});

test('a requester is known by the id, never by its absence', () => {
  const request = { _id: 'a', requesterId: 7 } as LegalRequest;
  expect(isRequester({ id: '7' }, request)).toBe(true);
  expect(isRequester({}, { ...request, requesterId: '' })).toBe(false);
  expect(isRequester({}, { _id: 'a' })).toBe(false);
});

test.each([
  ['ready_to_sign', ['in_review', 'signed', 'litigating']],
  ['signed', ['litigating', 'closed']],
  ['cancelled', []],
  ['constructor', []],
  [undefined, []],
])('the legal team may change %s to %j', (status, expected) => {
  expect(legalStatusActionsFor(status)).toEqual(expected);
});

test('the table itself stays whole, and an unknown status has a colour too', () => {
  allowedNextLegalStatuses('submitted').pop();
  expect(allowedNextLegalStatuses('submitted')).toEqual(['in_review']);
  expect(legalStatusColor('archived')).toBe(legalStatusColor('submitted'));
});
