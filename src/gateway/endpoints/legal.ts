import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { path, type Id } from '../url';

const legal = service('legal');

export type CourtBucket = 'expenses' | 'documents' | 'filings' | 'hearings' | 'rulings';

export const legalEndpoints = {
  getLegalIntakeSchema: <T>() => legal.get<T>(path`/intake-schema`),
  /** `query` is ready-made, with its "?". */
  listLegalContracts: <T>(query = '') => legal.get<T>(path`/contracts`, query),
  getLegalContract: <T>(id: Id) => legal.get<T>(path`/contracts/${id}`),
  createLegalContract: <T>(request: object = {}) =>
    legal.post<T>(path`/contracts`, request, LONG_TIMEOUT_MS),
  setLegalContractStatus: <T>(id: Id, status: object = {}) =>
    legal.post<T>(path`/contracts/${id}/status`, status),
  addLegalContractVersion: <T>(id: Id, version: object = {}) =>
    legal.post<T>(path`/contracts/${id}/versions`, version, LONG_TIMEOUT_MS),
  getLegalContractVersionFile: <T = { fileData?: string }>(id: Id, versionId: Id) =>
    legal.get<T>(path`/contracts/${id}/versions/${versionId}/file`, '', THINKING_TIMEOUT_MS),
  addLegalContractFeedback: <T>(id: Id, feedback: object = {}) =>
    legal.post<T>(path`/contracts/${id}/feedback`, feedback),
  updateLegalCourt: <T>(id: Id, court: object = {}) =>
    legal.put<T>(path`/contracts/${id}/court`, court),
  addLegalCourtItem: <T>(id: Id, bucket: CourtBucket, item: object = {}) =>
    legal.post<T>(path`/contracts/${id}/court/${bucket}`, item, LONG_TIMEOUT_MS),
  transcribeLegalBrief: <T>(id: Id) =>
    legal.post<T>(path`/contracts/${id}/transcribe`, undefined, LONG_TIMEOUT_MS),
};
