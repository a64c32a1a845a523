import { failureText } from '../../../core/failureText';
import { i18n } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { added, type Verdict } from '../../../core/proofs';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { answered } from '../../../gateway/failures';
import { newContractRoundId } from '../../domain/contracts';
import { savedTexts } from '../../kit/savedTexts';
import { contractBody, contractDraft, hasSameTerms, type ContractDraft } from './contractDraft';

/** For `write`, as all here. */
export const newContract = (farmId: string, draft: ContractDraft) => ({
  request: () =>
    api.createFisheriesContract(farmId, {
      ...contractBody(draft),
      roundId: newContractRoundId(),
      kind: 'price_sort_fix',
    }),
  correct: (id: string) => api.updateFisheriesContract(farmId, id, contractBody(draft)),
  proof: added(
    (farm: FarmRecord) => farm.contracts,
    contractBody(draft),
    (kept) => hasSameTerms(contractDraft(kept), draft),
  ),
  ...savedTexts(),
});

interface ContractChange {
  contractId: string;
  /** The terms on the screen. */
  draft: ContractDraft;
  /** Those that the user knows to be stored. */
  stored: ContractDraft;
  /** Those of the last try, which may have arrived without an answer. */
  sent: ContractDraft;
  isSigning: boolean;
}

/**
 * Saves a stored contract, or signs it. People answer for the terms that they see, so neither
 * happens over what a colleague has changed since; what they have changed is saved before it is
 * signed.
 */
export function contractChange({ contractId, draft, stored, sent, isSigning }: ContractChange) {
  let isSaved = false;
  const isKnown = (terms: ContractDraft) =>
    [draft, stored, sent].some((one) => hasSameTerms(one, terms));
  const findIn = (farm: FarmRecord) =>
    listOf(farm.contracts).find(({ _id }) => isSameId(_id, contractId));
  const judge = (farm: FarmRecord, before = farm): Verdict => {
    const contract = findIn(farm);
    const terms = contractDraft(contract);
    const isSigned = contract?.status === 'signed';
    const isDone = isSigning ? isSigned : !hasSameTerms(draft, stored);
    if (isDone && hasSameTerms(terms, draft)) return 'done';
    const isAsBefore = contract?.status === findIn(before)?.status;
    return contract && isKnown(terms) && isAsBefore ? 'notDone' : 'overtaken';
  };
  return {
    onNewest: true as const,
    request: async (farm: FarmRecord) => {
      const session = currentSession();
      const save = () => api.updateFisheriesContract(farm._id, contractId, contractBody(draft));
      if (!isSigning) return save();
      if (!hasSameTerms(contractDraft(findIn(farm)), draft)) {
        await answered(save());
        isSaved = true;
        session.assertMine();
      }
      return api.signFisheriesContract(farm._id, contractId, {});
    },
    proof: { judge },
    ...savedTexts(),
    failed: (failure: unknown) => {
      const reason = failureText(failure, savedTexts().failed);
      return isSaved ? `${reason}\n${i18n.t('fisheries.contractRound.savedUnsigned')}` : reason;
    },
  };
}
