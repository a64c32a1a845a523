import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const correspondence = service('correspondence');

interface LetterDraft {
  _id?: string;
  body?: string;
}

interface Signature {
  /** A PNG data URL; empty for no signature. */
  letterSignatureDataUrl?: string;
}

export const correspondenceEndpoints = {
  getCorrespondenceLetters: <T>(filter?: Filter) =>
    correspondence.get<T>(path`/letters`, formQuery(filter)),
  getCorrespondenceLetter: <T>(id: Id) => correspondence.get<T>(path`/letters/${id}`),
  getCorrespondenceRecipients: <T>(filter?: Filter) =>
    correspondence.get<T>(path`/letters/recipients`, formQuery(filter)),
  searchCorrespondenceReferences: <T>(filter?: Filter) =>
    correspondence.get<T>(path`/letters/references/search`, formQuery(filter)),
  getCorrespondenceUnreadCounts: <T>() => correspondence.get<T>(path`/letters/unread-counts`),
  createCorrespondenceLetter: <T = LetterDraft>(letter: object) =>
    correspondence.post<T>(path`/letters`, letter),
  updateCorrespondenceLetter: <T>(id: Id, letter: object) =>
    correspondence.put<T>(path`/letters/${id}`, letter),
  replyCorrespondenceLetter: <T = LetterDraft>(id: Id) =>
    correspondence.post<T>(path`/letters/${id}/reply`, {}),
  sendCorrespondenceLetter: <T>(id: Id) => correspondence.post<T>(path`/letters/${id}/send`),
  assignCorrespondenceLetterNumber: <T>(id: Id) =>
    correspondence.post<T>(path`/letters/${id}/assign-number`),
  deleteCorrespondenceLetter: <T>(id: Id) => correspondence.delete<T>(path`/letters/${id}`),
  getCorrespondenceLetterPrint: <T>(id: Id, pageSize?: string | null) =>
    correspondence.get<T>(
      path`/letters/${id}/print`,
      pageSize === 'a4' || pageSize === 'a5' ? formQuery({ pageSize }) : '',
    ),
  getCorrespondenceSubjects: <T>() => correspondence.get<T>(path`/settings/subjects`),
  getCorrespondenceSignature: () => correspondence.get<Signature>(path`/settings/signature`),
  updateCorrespondenceSignature: (signature: Signature) =>
    correspondence.put<Signature>(path`/settings/signature`, signature),
};
