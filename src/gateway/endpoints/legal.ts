import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { path, type Id } from '../url';

const legal = service('legal');

export type LegalRequestStatus =
  | 'submitted'
  | 'in_review'
  | 'draft_ready'
  | 'revision_requested'
  | 'ready_to_sign'
  | 'signed'
  | 'litigating'
  | 'closed'
  | 'cancelled';

export type ContractType =
  | 'purchase'
  | 'sale'
  | 'production'
  | 'processing'
  | 'contracting'
  | 'partnership'
  | 'investment'
  | 'agency'
  | 'other';

export type VersionKind = 'draft' | 'revised' | 'signed' | 'other';

/** One state of the contract's text; its file is read by itself. */
export interface ContractVersion {
  _id: string;
  version?: number;
  kind?: VersionKind;
  fileName?: string;
  uploadedAt?: string;
}

export type FeedbackType = 'change_request' | 'approval' | 'note';

export interface ContractFeedback {
  _id: string;
  type?: FeedbackType;
  byName?: string;
  at?: string;
  text?: string;
}

export type CourtList = 'expenses' | 'documents' | 'filings' | 'hearings' | 'rulings';

export interface CourtItem {
  _id: string;
  title?: string;
  amount?: number;
  note?: string;
}

export interface CourtCase extends Partial<Record<CourtList, CourtItem[]>> {
  enabled?: boolean;
  courtName?: string;
  caseNumber?: string;
}

/** What an employee asks the legal team for: a contract. */
export interface LegalRequest {
  _id: string;
  title?: string;
  contractType?: ContractType;
  status?: LegalRequestStatus;
  requesterId?: string | number;
  requesterName?: string;
  createdAt?: string;
  updatedAt?: string;
  /** The answers by the key of their question. */
  intake?: Record<string, string>;
  briefText?: string;
  /** Of the spoken brief, once it has been written down. */
  briefTranscript?: string;
  versions?: ContractVersion[];
  feedbacks?: ContractFeedback[];
  court?: CourtCase;
}

export interface NewLegalRequest {
  title: string;
  contractType: ContractType;
  intake: Record<string, string>;
  briefText: string;
  /** The spoken brief as a data URL; empty for none, as is its format. */
  briefAudioData: string;
  briefAudioFormat: string;
}

/** A file with its content as a data URL. */
export interface AttachedFile {
  fileData: string;
  contentType: string;
  fileName: string;
}

export interface NewContractVersion extends AttachedFile {
  kind: VersionKind;
  note: string;
}

export interface NewCourtItem extends Partial<AttachedFile> {
  title: string;
  note: string;
}

export const legalEndpoints = {
  getLegalIntakeSchema: () => legal.get(path`/intake-schema`),
  /** `query` is ready-made, with its "?". The legal team gets everybody's requests. */
  listLegalContracts: (query = '') => legal.get<LegalRequest[]>(path`/contracts`, query),
  getLegalContract: (id: Id) => legal.get<LegalRequest>(path`/contracts/${id}`),
  createLegalContract: (request: NewLegalRequest) =>
    legal.post<LegalRequest>(path`/contracts`, request, LONG_TIMEOUT_MS),
  setLegalContractStatus: (id: Id, change: { status: LegalRequestStatus }) =>
    legal.post(path`/contracts/${id}/status`, change),
  addLegalContractVersion: (id: Id, version: NewContractVersion) =>
    legal.post(path`/contracts/${id}/versions`, version, LONG_TIMEOUT_MS),
  getLegalContractVersionFile: (id: Id, versionId: Id) =>
    legal.get<{ fileData?: string }>(
      path`/contracts/${id}/versions/${versionId}/file`,
      '',
      THINKING_TIMEOUT_MS,
    ),
  addLegalContractFeedback: (id: Id, feedback: { type: FeedbackType; text: string }) =>
    legal.post(path`/contracts/${id}/feedback`, feedback),
  updateLegalCourt: (id: Id, court: { enabled: boolean }) =>
    legal.put(path`/contracts/${id}/court`, court),
  addLegalCourtItem: (id: Id, list: CourtList, item: NewCourtItem) =>
    legal.post(path`/contracts/${id}/court/${list}`, item, LONG_TIMEOUT_MS),
  transcribeLegalBrief: (id: Id) =>
    legal.post(path`/contracts/${id}/transcribe`, undefined, LONG_TIMEOUT_MS),
};
