import { failureText } from '../../../core/failureText';
import { i18n } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { added, decided } from '../../../core/proofs';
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
  const standingIn = (farm: FarmRecord) => {
    const contract = listOf(farm.contracts).find(({ _id }) => idOf(_id) === contractId);
    if (!contract) return undefined;
    const terms = contractDraft(contract);
    const status = isKnown(terms) ? contract.status : JSON.stringify(contractBody(terms));
    return { terms, status };
  };
  const isEdited = !hasSameTerms(draft, stored);
  return {
    onNewest: true as const,
    request: async (farm: FarmRecord) => {
      const session = currentSession();
      const save = () => api.updateFisheriesContract(farm._id, contractId, contractBody(draft));
      if (!isSigning) return save();
      if (!hasSameTerms(standingIn(farm)!.terms, draft)) {
        await answered(save());
        isSaved = true;
        session.assertMine();
      }
      return api.signFisheriesContract(farm._id, contractId, {});
    },
    proof: decided(
      standingIn,
      ({ terms, status }) =>
        (isSigning ? status === 'signed' : isEdited) && hasSameTerms(terms, draft),
    ),
    ...savedTexts(),
    failed: (failure: unknown) => {
      const reason = failureText(failure, savedTexts().failed);
      return isSaved ? `${reason}\n${i18n.t('fisheries.contractRound.savedUnsigned')}` : reason;
    },
  };
}
