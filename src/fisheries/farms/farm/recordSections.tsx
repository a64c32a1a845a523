/*
 * Connects the workflow, laboratory, contract, inspection and inventory sections of a farm to the
 * panels that draw them. The panels know nothing of `work`: they report what the user chose, and
 * the section turns that into a write or a navigation. Writes share the one `work` of the page, so
 * its `busy` goes to the panels that can start one.
 */
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { api } from '../../../gateway/api';
import { useAuth } from '../../../session/AuthProvider';
import { mayEditAssets } from '../../domain/access';
import { removalOfLine } from '../../domain/inventory';
import { savedTexts } from '../../kit/savedTexts';
import { fmtD } from '../../kit/units';
import { FisheriesContractsPanel } from '../../records/FisheriesContractsPanel';
import { FisheriesInspectionsPanel } from '../../records/FisheriesInspectionsPanel';
import { FisheriesLabsPanel } from '../../records/FisheriesLabsPanel';
import { FisheriesInventoryEditor } from '../../supply/FisheriesInventoryEditor';
import { FisheriesWorkflowPanel } from './FisheriesWorkflowPanel';
import { removalFrom, type SectionProps } from './sectionProps';
import { verified } from './workflow';

/**
 * Verifying is offered only once the profile has loaded and `farm_verify` is granted.
 */
export function WorkflowSection({ farm, access, work }: SectionProps) {
  const { user } = useAuth();
  return (
    <FisheriesWorkflowPanel
      farm={farm}
      busy={work.busy}
      fmtD={fmtD}
      canVerify={access.profile.data && access.can('farm_verify')}
      onVerify={({ status }) =>
        void work.write({
          key: 'verification',
          // The proof below compares names. An empty `name` falls through to `fullName`; with
          // neither, `verified` has nothing to compare and accepts the status alone.
          request: () => api.verifyFisheriesFarm(farm._id, { status }),
          proof: verified(status, user?.name || user?.fullName),
          // Only the status changes, not `workflowStage`. That is enough for `workflowOf`, which
          // counts the verification stage as done by the status 'verified'.
          show: (now) => ({ ...now, verificationStatus: status }),
          ...savedTexts(),
        })
      }
    />
  );
}

export function LabsSection({ farm }: SectionProps) {
  return <FisheriesLabsPanel farm={farm} fmtD={fmtD} />;
}

export function ContractsSection({ farm, access, work }: SectionProps) {
  // Governs two things that must agree: what the panel lets the user write, and whether it gets a
  // delete handler at all.
  const canWrite = access.profile.data && access.can('contract_write');
  const remove = (contractId: string) =>
    void work.write(
      removalFrom('contracts', contractId, () => api.deleteFisheriesContract(farm._id, contractId)),
    );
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
        void work.write(
          removalFrom('inspections', inspectionId, () =>
            api.deleteFisheriesInspection(farm._id, inspectionId),
          ),
        )
      }
    />
  );
}

/**
 * A farm without an inventory is shown as an empty one of 0 tons. Editing and sending to the shop
 * depend on different rights, so either may be there without the other.
 */
export function AssetsSection({ farm, access, work }: SectionProps) {
  const navigation = useMainNavigation();
  const farmId = farm._id;
  const lines = listOf(farm.inventory?.lines);
  return (
    <FisheriesInventoryEditor
      inventory={farm.inventory ?? { lines: [], totalTons: 0 }}
      busy={work.busy}
      canWrite={access.profile.data && mayEditAssets(farm, access)}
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
        // The editor reports a position, not an id. One without a line, such as 2 in a list of
        // two, gives undefined and nothing is written.
        const line = lines[position];
        if (line) void work.write({ key: idOf(line), ...removalOfLine(line), ...savedTexts() });
      }}
    />
  );
}
