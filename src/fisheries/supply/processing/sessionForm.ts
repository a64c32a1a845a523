/*
 * Turns a processing session into a draft, checks the draft and makes the body to send. The box
 * weight is the one field that changes type on the way: text while it is edited, a number again in
 * the body. `isSameSession` compares with trimmed texts, so it needs a body from `sessionBody`,
 * not a raw draft.
 */
import { readDecimal } from '../../../core/numberInput';
import type { Problems } from '../../../core/useDraft';
import type {
  ProcessingSession,
  ProcessingSessionBody,
} from '../../../gateway/endpoints/processingRecords';
import { DEFAULT_BOX_WEIGHT_KG, processKindOf, productTypeOf } from '../../domain/processing';

/** The box's weight as typed. */
export type SessionDraft = Omit<ProcessingSessionBody, 'boxWeightKg'> & { boxWeightKg: string };

/**
 * A missing weight becomes NaN and shows the default, while a stored 0 is finite and stays "0".
 */
export function boxWeightText({ boxWeightKg }: Pick<ProcessingSession, 'boxWeightKg'>): string {
  const weight = Number(boxWeightKg);
  return String(Number.isFinite(weight) ? weight : DEFAULT_BOX_WEIGHT_KG);
}

export const sessionDraft = (session: Partial<ProcessingSession> = {}): SessionDraft => ({
  contractName: session.contractName || '',
  farmContractNo: session.farmContractNo || '',
  processingContractNo: session.processingContractNo || '',
  productType: productTypeOf(session.productType),
  kind: processKindOf(session.kind),
  boxWeightKg: boxWeightText(session),
});

export const sessionProblems = (draft: SessionDraft): Problems<SessionDraft> => ({
  contractName: !draft.contractName.trim() && 'processing.contractNameRequired',
  boxWeightKg: Number.isNaN(readDecimal(draft.boxWeightKg)) && 'processing.boxWeightInvalid',
});

/**
 * The spread has to come first, so that the trimmed texts and the parsed weight replace the typed
 * ones. Letters in the weight would give NaN here, which JSON writes as null, hence the check
 * beforehand.
 */
export const sessionBody = (draft: SessionDraft): ProcessingSessionBody => ({
  ...draft,
  contractName: draft.contractName.trim(),
  farmContractNo: draft.farmContractNo.trim(),
  processingContractNo: draft.processingContractNo.trim(),
  boxWeightKg: readDecimal(draft.boxWeightKg),
});

/** A new session whose answer was lost is known by this. */
export const isSameSession = (filed: ProcessingSession, body: ProcessingSessionBody): boolean =>
  filed.contractName === body.contractName &&
  (filed.farmContractNo ?? '') === body.farmContractNo &&
  (filed.processingContractNo ?? '') === body.processingContractNo &&
  productTypeOf(filed.productType) === body.productType &&
  processKindOf(filed.kind) === body.kind;
