/*
 * Turns the people of a letter into what screens show and what the gateway takes. A user field may
 * be a bare id or a record with details, and the helpers here accept both. splitRecipients reads a
 * stored letter into two lists, and buildRecipientsPayload turns such lists back into one for
 * sending.
 */
import { listOf } from '../core/listOf';
import type { SessionUser } from '../gateway/endpoints/authentication';
import type {
  LetterPayload,
  LetterRecord,
  LetterUserField,
} from '../gateway/endpoints/correspondence';

/** Somebody whom a letter is addressed or copied to. */
export interface RecipientItem {
  _id: string;
  name: string;
}

export interface Recipients {
  to: readonly RecipientItem[];
  cc: readonly RecipientItem[];
}

/** Names a sender or recipient. */
export function displayUser(user: LetterUserField | null | undefined): string {
  // Bare ids and undefined end here; null counts as an object and falls through to the dash below.
  if (typeof user !== 'object') return String(user || '—');
  return String(user?.name || user?.email || user?.phone || user?._id || '—');
}

export function orgsLabel(user: LetterUserField | null | undefined): string {
  if (typeof user !== 'object' || !user) return '';
  // Falls back to the ids only if `organizations` is null or undefined; an empty list stays empty.
  return listOf(user.organizations ?? user.organizationIds)
    .map((organization) => (typeof organization === 'object' ? organization?.name : ''))
    .filter(Boolean)
    .join(' · ');
}

/**
 * For the bare id '3', id and name are both '3'.
 */
export const recipientOf = (user: LetterUserField): RecipientItem => ({
  _id: String(typeof user === 'object' ? user._id : user),
  name: displayUser(user),
});

export function splitRecipients({ recipients }: Pick<LetterRecord, 'recipients'>): Recipients {
  // Anything but 'cc' goes to `to`, a missing type included. An entry without a user gives [],
  // which flatMap drops.
  const ofType = (isCopy: boolean) =>
    listOf(recipients)
      .filter(({ type }) => (type === 'cc') === isCopy)
      .flatMap(({ userId }) => (userId ? recipientOf(userId) : []));
  return { to: ofType(false), cc: ofType(true) };
}

/**
 * Names stay behind: the payload has just id and type, addressees before copies.
 */
export const buildRecipientsPayload = ({ to, cc }: Recipients): LetterPayload['recipients'] => [
  ...to.map(({ _id }) => ({ userId: _id, type: 'to' as const })),
  ...cc.map(({ _id }) => ({ userId: _id, type: 'cc' as const })),
];

export const namesOf = (people: readonly RecipientItem[]): string =>
  people.map(({ name }) => name).join('، ');

/** Who gives letters their archive numbers. */
export function canManageCorrespondence(
  user: Pick<SessionUser, 'role' | 'permissions'> | null | undefined,
): boolean {
  return (
    user?.role === 'super_admin' || listOf(user?.permissions).includes('correspondence.manage')
  );
}

export const isDraft = ({ status }: Pick<LetterRecord, 'status'>) => status === 'draft';
export const isSent = ({ status }: Pick<LetterRecord, 'status'>) => status === 'sent';
