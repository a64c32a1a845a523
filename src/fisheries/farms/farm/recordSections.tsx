import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { api } from '../../../gateway/api';
import { mayEditAssets } from '../../domain/access';
import { removeLine } from '../../domain/inventory';
import { fmtD } from '../../kit/units';
import { FisheriesContractsPanel } from '../../records/FisheriesContractsPanel';
import { FisheriesInspectionsPanel } from '../../records/FisheriesInspectionsPanel';
import { FisheriesLabsPanel } from '../../records/FisheriesLabsPanel';
import { FisheriesInventoryEditor } from '../../supply/FisheriesInventoryEditor';
import { FisheriesWorkflowPanel } from './FisheriesWorkflowPanel';
import type { SectionProps } from './useFarmWork';

export function WorkflowSection({ farm, access, work }: SectionProps) {
  return (
    <FisheriesWorkflowPanel
      farm={farm}
      busy={work.busy}
      fmtD={fmtD}
      canVerify={access.profile.data && access.can('farm_verify')}
      onVerify={(verdict) =>
        work.verify(() => api.verifyFisheriesFarm(farm._id, verdict), verdict.status)
      }
    />
  );
}

export function LabsSection({ farm }: SectionProps) {
  return <FisheriesLabsPanel farm={farm} fmtD={fmtD} />;
}

export function ContractsSection({ farm, access, work }: SectionProps) {
  const canWrite = access.can('contract_write');
  const remove = (contractId: string) =>
    work.remove(() => api.deleteFisheriesContract(farm._id, contractId), 'contracts', contractId);
  return (
    <FisheriesContractsPanel
      farm={farm}
      busy={work.busy}
      fmtD={fmtD}
      canWrite={canWrite}
      onDeleteContract={canWrite ? remove : undefined}
    />
  );
}

export function InspectionsSection({ farm, work }: SectionProps) {
  return (
    <FisheriesInspectionsPanel
      farm={farm}
      busy={work.busy}
      fmtD={fmtD}
      onDelete={(inspectionId) =>
        work.remove(
          () => api.deleteFisheriesInspection(farm._id, inspectionId),
          'inspections',
          inspectionId,
        )
      }
    />
  );
}

export function AssetsSection({ farm, access, work }: SectionProps) {
  const navigation = useMainNavigation();
  const farmId = farm._id;
  const lines = listOf(farm.inventory?.lines);
  return (
    <FisheriesInventoryEditor
      inventory={farm.inventory ?? { lines: [], totalTons: 0 }}
      busy={work.busy}
      canWrite={mayEditAssets(farm, access)}
      onEdit={() => navigation.navigate('FisheriesInventoryForm', { farmId })}
      onSendToShop={
        access.can('inventory_shop_send')
          ? ({ _id, fishWeightGrams, amountTons, fishType }) =>
              navigation.navigate('FisheriesShopSend', {
                farmId,
                lineId: idOf(_id),
                fishWeightGrams,
                amountTons,
                fishType: fishType || '',
              })
          : undefined
      }
      onRemove={(position) => {
        const line = lines[position];
        if (!line) return;
        void work.run(async () => {
          const removed = await removeLine(farmId, line, position);
          if (removed) work.show({ inventory: { lines: lines.filter((one) => one !== line) } });
          return removed;
        });
      }}
    />
  );
}
