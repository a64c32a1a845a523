import type { PrintDocument } from '../printDocument';
import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const correspondence = service('correspondence');

interface NamedOrganization {
  _id?: string;
  name?: string;
}

export interface LetterUser {
  _id: string;
  name?: string;
  email?: string;
  phone?: string;
  /** Each an id, or what it belongs to. */
  organizationIds?: (string | NamedOrganization)[];
  /** Found people may bring theirs here. */
  organizations?: (string | NamedOrganization)[];
}

/** An id, or the person it belongs to. */
export type LetterUserField = string | LetterUser;

export interface LetterRecipient {
  userId?: LetterUserField;
  /** "cc" for a copy; the letter is addressed to all others. */
  type?: string;
  readAt?: string;
}

export type LetterFolder = 'inbox' | 'cc' | 'sent' | 'drafts' | 'pending_numbering';

/** An archived letter that another one may refer to. */
export interface LetterReferenceItem {
  _id: string;
  letterNumber?: string;
  subject?: string;
  sentAt?: string;
}

/** The gateway leaves out what it doesn't know. */
export interface LetterRecord extends LetterReferenceItem {
  body?: string;
  /** "draft" or "sent". */
  status?: string;
  unread?: boolean;
  fromUserId?: LetterUserField;
  fromOrganizationId?: NamedOrganization;
  recipients?: LetterRecipient[];
  updatedAt?: string;
  /** The letter that this one answers. */
  parentLetterId?: string;
  /** The conversation that the letter belongs to; only when one letter is asked for. */
  thread?: LetterRecord[];
  senderSignatureDataUrl?: string;
  subjectTemplateId?: Id | { _id?: Id } | null;
  urgency?: string;
  hasAttachment?: boolean;
  referencedLetterId?: Id | LetterReferenceItem | null;
}

export interface LetterSubjectTemplate {
  _id: string;
  title: string;
}

/** What a writer sends; of a draft, the gateway keeps what is left out as it was. */
export interface LetterPayload {
  body: string;
  recipients?: { userId: string; type: 'to' | 'cc' }[];
  hasAttachment?: boolean;
  referencedLetterId?: string | null;
  subjectTemplateId?: string;
  urgency?: string;
}

export interface UnreadCounts {
  inbox?: number | string | null;
  cc?: number | string | null;
}

interface Signature {
  /** A PNG data URL; empty for no signature. */
  letterSignatureDataUrl?: string;
}

export const correspondenceEndpoints = {
  getCorrespondenceLetters: (filter?: Filter) =>
    correspondence.get<LetterRecord[], { pagination?: { total?: number } }>(
      path`/letters`,
      formQuery(filter),
    ),
  getCorrespondenceLetter: (id: Id) => correspondence.get<LetterRecord>(path`/letters/${id}`),
  getCorrespondenceRecipients: (filter: Filter = {}) =>
    correspondence.search<LetterUser[]>(path`/letters/recipients`, filter, formQuery),
  searchCorrespondenceReferences: (filter: Filter = {}) =>
    correspondence.search<LetterReferenceItem[]>(
      path`/letters/references/search`,
      filter,
      formQuery,
    ),
  getCorrespondenceUnreadCounts: () =>
    correspondence.get<UnreadCounts>(path`/letters/unread-counts`),
  createCorrespondenceLetter: (letter: LetterPayload) =>
    correspondence.post<LetterRecord>(path`/letters`, letter),
  updateCorrespondenceLetter: (id: Id, letter: LetterPayload) =>
    correspondence.put(path`/letters/${id}`, letter),
  replyCorrespondenceLetter: (id: Id) =>
    correspondence.post<LetterRecord>(path`/letters/${id}/reply`, {}),
  sendCorrespondenceLetter: (id: Id) => correspondence.post(path`/letters/${id}/send`),
  assignCorrespondenceLetterNumber: (id: Id) =>
    correspondence.post(path`/letters/${id}/assign-number`),
  deleteCorrespondenceLetter: (id: Id) => correspondence.delete(path`/letters/${id}`),
  getCorrespondenceLetterPrint: (id: Id, pageSize?: string | null) =>
    correspondence.get<PrintDocument>(
      path`/letters/${id}/print`,
      pageSize === 'a4' || pageSize === 'a5' ? formQuery({ pageSize }) : '',
    ),
  getCorrespondenceSubjects: () =>
    correspondence.get<LetterSubjectTemplate[]>(path`/settings/subjects`),
  getCorrespondenceSignature: () => correspondence.get<Signature>(path`/settings/signature`),
  updateCorrespondenceSignature: (signature: Signature) =>
    correspondence.put<Signature>(path`/settings/signature`, signature),
};
