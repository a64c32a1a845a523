/*
 * Works out from the route which contract the form is about and whether the user may see or change
 * it. The source contract is looked up in the loaded farm, and its terms become the starting
 * draft, whether it is edited or copied. A missing contract and a lack of write access are
 * answered before the form is mounted.
 */
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { Denied } from '../../kit/Denied';
import { Refused } from '../../kit/Refused';
import { useFarmForm } from '../../kit/useFarm';
import { contractDraft } from './contractDraft';
import { ContractForm } from './ContractForm';

/** Writes a price-and-sort contract: a new one, a copy, or one that is not signed yet. */
export function FisheriesContractFormScreen({ route }: ScreenProps<'FisheriesContractForm'>) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { farmId, contractId, copyFromId, linkInspectionId } = route.params;
  const { loaded, ready, farm, access } = useFarmForm(farmId);

  // The contract being edited takes precedence over one to copy.
  const sourceId = contractId ?? copyFromId;
  const source = listOf(farm?.contracts).find(({ _id }) => isSameId(_id, sourceId));
  // Needs a `contractId`: a copy of a signed contract is a new one, so it is not locked although
  // its source is.
  const isSigned = Boolean(contractId) && source?.status === 'signed';

  const title = isSigned ? 'detailTitle' : contractId ? 'editTitle' : 'createTitle';
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(`fisheries.contractRound.${title}`),
        subtitle: farm?.name,
        icon: 'create-outline',
        accent: F_ACCENT,
      }}
      // Everybody may read a signed one.
      loaded={isSigned ? loaded : ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) => {
        // Applies to editing alone; a copy whose source is gone still opens as a new contract.
        if (contractId && !source) return <Refused reason={t('fisheries.contractNotFound')} />;
        // Access is asked only for contracts that can still change, which lets a reader without it
        // open a signed one.
        if (!isSigned && !access.can('contract_write')) {
          return <Denied text={t('fisheries.accessDenied')} />;
        }
        // The key starts a fresh form when the subject changes or the contract becomes signed, as
        // the form's state takes its first values at mounting. Other reloads keep the form and
        // reach it through `initial`.
        return (
          <ContractForm
            key={`${farmId} ${contractId} ${copyFromId} ${linkInspectionId} ${isSigned}`}
            farm={farm}
            loaded={loaded}
            initial={contractDraft(source, linkInspectionId)}
            contractId={contractId}
            isSigned={isSigned}
            onDone={goBack}
          />
        );
      }}
    </LoadedScreen>
  );
}
