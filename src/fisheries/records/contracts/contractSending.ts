import { delivery } from '../../../core/delivery';
import { i18n } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { answered } from '../../../gateway/failures';
import type { ContractBody } from '../../../gateway/endpoints/fisheryRecords';
import { newContractRoundId } from '../../domain/contracts';
import { readFarm } from '../../domain/farms';
import {
  contractBody,
  contractDraft,
  hasSameTerms,
  isSameContract,
  type ContractDraft,
} from './contractDraft';

const readContracts = async (farmId: string) => listOf((await readFarm(farmId)).contracts);

const updateContract = (farmId: string, contractId: string, contract: ContractBody) =>
  answered(api.updateFisheriesContract(farmId, contractId, contract));

/** Files one new contract, however many tries that takes and whatever is changed between them. */
export function contractFiling(farmId: string) {
  const deliver = delivery();
  // A contract whose answer was lost is known by it.
  const roundId = newContractRoundId();
  let tried: ContractBody;
  return (contract: ContractBody) =>
    deliver(
      () => {
        tried = contract;
        const round = { roundId, kind: 'price_sort_fix' } as const;
        return answered(api.createFisheriesContract(farmId, { ...contract, ...round }));
      },
      async () => {
        const session = currentSession();
        const filed = (await readContracts(farmId)).find((one) => one.roundId === roundId);
        if (!filed) return false;
        if (!isSameContract(tried, contract)) {
          session.assertMine();
          await updateContract(farmId, idOf(filed._id), contract);
        }
        return true;
      },
    );
}

interface Opened {
  farmId: string;
  contractId: string;
  draft: ContractDraft;
  /** Brings upon the screen what colleagues have written there instead. */
  onChanged: (before: ContractDraft, now: ContractDraft) => void;
  /** A colleague was faster, and nothing can be changed any more. */
  onSigned: () => void;
}

/**
 * Saves and signs a stored contract. People answer for the terms that they see, so neither happens
 * over what a colleague has changed since.
 */
export function contractEditing({ farmId, contractId, draft, onChanged, onSigned }: Opened) {
  const deliver = delivery();
  let known = draft;
  /** It may have arrived without an answer. */
  let tried = draft;

  const readStored = async () => {
    const contract = (await readContracts(farmId)).find(({ _id }) => idOf(_id) === contractId);
    if (!contract) throw new Error(i18n.t('fisheries.contractNotFound'));
    return { status: contract.status, terms: contractDraft(contract) };
  };
  const readKnown = async () => {
    const { status, terms } = await readStored();
    if (status === 'signed') {
      onSigned();
      throw new Error(i18n.t('fisheries.contractRound.signedLocked'));
    }
    if (!hasSameTerms(terms, known) && !hasSameTerms(terms, tried)) {
      onChanged(known, terms);
      known = tried = terms;
      throw new Error(i18n.t('fisheries.contractRound.changedByOthers'));
    }
    return terms;
  };
  const update = async (edited: ContractDraft) => {
    tried = edited;
    await delivery()(
      () => updateContract(farmId, contractId, contractBody(edited)),
      async () => hasSameTerms((await readStored()).terms, edited),
    );
    known = edited;
  };

  return {
    save: async (edited: ContractDraft) => {
      const session = currentSession();
      await readKnown();
      session.assertMine();
      await update(edited);
    },
    sign: (seen: ContractDraft) =>
      deliver(
        async () => {
          const session = currentSession();
          const stored = await readKnown();
          session.assertMine();
          if (!hasSameTerms(stored, seen)) await update(seen);
          session.assertMine();
          await answered(api.signFisheriesContract(farmId, contractId, {}));
        },
        async () => {
          const { status, terms } = await readStored();
          return status === 'signed' && hasSameTerms(terms, seen);
        },
      ),
  };
}
