import { FCard, FEmpty } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { RecordRow } from '../../core/RecordRow';
import { RowCard } from '../../core/RowCard';
import type { FarmInventory, InventoryLine } from '../../gateway/endpoints/fisheryRecords';
import { inventoryFishTypeLabel } from '../domain/inventory';
import { inGrams, inTons } from '../kit/units';

export interface FisheriesInventoryEditorProps {
  inventory: FarmInventory;
  busy: boolean;
  /** True when not given. */
  canWrite?: boolean;
  onEdit: (position: number) => void;
  onSendToShop?: (line: InventoryLine, position: number) => void;
  /** Called once the user has confirmed: the handler and the position of the press go together. */
  onRemove: (position: number) => void;
}

export function FisheriesInventoryEditor({ inventory }: FisheriesInventoryEditorProps) {
  const { t } = useTranslation();
  const lines = listOf(inventory.lines);
  if (!lines.length) {
    return (
      <FCard>
        <FEmpty icon="cube-outline" label={t('fisheries.inventory.empty')} />
      </FCard>
    );
  }
  return (
    <RowCard>
      {lines.map(({ _id, fishType, fishWeightGrams, amountTons, sentToShop }, at) => (
        <RecordRow
          key={_id ?? at}
          divided={at > 0}
          title={inventoryFishTypeLabel(fishType) || t('fisheries.inventory.lineN', { n: at + 1 })}
          details={[inGrams(fishWeightGrams), sentToShop ? t('fisheries.inventory.sentBadge') : '']}
          end={inTons(amountTons) || '—'}
        />
      ))}
    </RowCard>
  );
}
