import type { PrintDocument } from '../printDocument';
import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const correspondence = service('correspondence');

interface LetterDraft {
  _id?: string;
  body?: string;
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
    correspondence.get(path`/letters`, formQuery(filter)),
  getCorrespondenceLetter: (id: Id) => correspondence.get(path`/letters/${id}`),
  getCorrespondenceRecipients: (filter?: Filter) =>
    correspondence.get(path`/letters/recipients`, formQuery(filter)),
  searchCorrespondenceReferences: (filter?: Filter) =>
    correspondence.get(path`/letters/references/search`, formQuery(filter)),
  getCorrespondenceUnreadCounts: () =>
    correspondence.get<UnreadCounts>(path`/letters/unread-counts`),
  createCorrespondenceLetter: (letter: object) =>
    correspondence.post<LetterDraft>(path`/letters`, letter),
  updateCorrespondenceLetter: (id: Id, letter: object) =>
    correspondence.put(path`/letters/${id}`, letter),
  replyCorrespondenceLetter: (id: Id) =>
    correspondence.post<LetterDraft>(path`/letters/${id}/reply`, {}),
  sendCorrespondenceLetter: (id: Id) => correspondence.post(path`/letters/${id}/send`),
  assignCorrespondenceLetterNumber: (id: Id) =>
    correspondence.post(path`/letters/${id}/assign-number`),
  deleteCorrespondenceLetter: (id: Id) => correspondence.delete(path`/letters/${id}`),
  getCorrespondenceLetterPrint: (id: Id, pageSize?: string | null) =>
    correspondence.get<PrintDocument>(
      path`/letters/${id}/print`,
      pageSize === 'a4' || pageSize === 'a5' ? formQuery({ pageSize }) : '',
    ),
  getCorrespondenceSubjects: () => correspondence.get(path`/settings/subjects`),
  getCorrespondenceSignature: () => correspondence.get<Signature>(path`/settings/signature`),
  updateCorrespondenceSignature: (signature: Signature) =>
    correspondence.put<Signature>(path`/settings/signature`, signature),
};
