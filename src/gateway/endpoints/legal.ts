import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { path, type Id } from '../url';

const legal = service('legal');

export type CourtBucket = 'expenses' | 'documents' | 'filings' | 'hearings' | 'rulings';

export const legalEndpoints = {
  getLegalIntakeSchema: () => legal.get(path`/intake-schema`),
  /** `query` is ready-made, with its "?". */
  listLegalContracts: (query = '') => legal.get(path`/contracts`, query),
  getLegalContract: (id: Id) => legal.get(path`/contracts/${id}`),
  createLegalContract: (request: object = {}) =>
    legal.post(path`/contracts`, request, LONG_TIMEOUT_MS),
  setLegalContractStatus: (id: Id, status: object = {}) =>
    legal.post(path`/contracts/${id}/status`, status),
  addLegalContractVersion: (id: Id, version: object = {}) =>
    legal.post(path`/contracts/${id}/versions`, version, LONG_TIMEOUT_MS),
  getLegalContractVersionFile: (id: Id, versionId: Id) =>
    legal.get<{ fileData?: string }>(
      path`/contracts/${id}/versions/${versionId}/file`,
      '',
      THINKING_TIMEOUT_MS,
    ),
  addLegalContractFeedback: (id: Id, feedback: object = {}) =>
    legal.post(path`/contracts/${id}/feedback`, feedback),
  updateLegalCourt: (id: Id, court: object = {}) => legal.put(path`/contracts/${id}/court`, court),
  addLegalCourtItem: (id: Id, bucket: CourtBucket, item: object = {}) =>
    legal.post(path`/contracts/${id}/court/${bucket}`, item, LONG_TIMEOUT_MS),
  transcribeLegalBrief: (id: Id) =>
    legal.post(path`/contracts/${id}/transcribe`, undefined, LONG_TIMEOUT_MS),
};
