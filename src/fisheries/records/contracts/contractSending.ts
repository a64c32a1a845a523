import { delivery } from '../../../core/delivery';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { answered } from '../../../gateway/failures';
import type { ContractBody } from '../../../gateway/endpoints/fisheryRecords';
import { newContractRoundId } from '../../domain/contracts';
import { readFarm } from '../../domain/farms';
import { isSameContract } from './contractDraft';

const readContracts = async (farmId: string) => listOf((await readFarm(farmId)).contracts);

export const updateContract = (farmId: string, contractId: string, contract: ContractBody) =>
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

/** Signs a stored contract as the gateway holds it. */
export function contractSigning(farmId: string, contractId: string) {
  const deliver = delivery();
  return () =>
    deliver(
      () => answered(api.signFisheriesContract(farmId, contractId, {})),
      async () =>
        (await readContracts(farmId)).some(
          ({ _id, status }) => idOf(_id) === contractId && status === 'signed',
        ),
    );
}
