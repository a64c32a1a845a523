/*
 * Shows a farm's inventory as a total and one card for each line, or a notice when there are no
 * lines. It writes nothing itself: edits, removals and sending go to the host through optional
 * callbacks, with the position of the line. Actions appear when canWrite is exactly true and the
 * view-only hint when it is exactly false, so while it is undefined the cards have no buttons and
 * the usual hint stands.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { confirmRemoval } from '../../core/confirm';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { spacing } from '../../core/theme';
import type { FarmInventory, InventoryLine } from '../../gateway/endpoints/fisheryRecords';
import { inventoryTotalTons } from '../domain/inventory';
import { AssetLineCard } from './assets/AssetLineCard';
import { AssetTotal } from './assets/AssetTotal';

export interface FisheriesInventoryEditorProps {
  inventory: FarmInventory;
  busy: boolean;
  /** Undefined until it is known. */
  canWrite: boolean | undefined;
  /**
   * Positions count from 0, unlike the number on the card, and hold just for the inventory they
   * were drawn from.
   */
  onEdit?: (position: number) => void;
  onSendToShop?: (line: InventoryLine, position: number) => void;
  /** Called once the user has confirmed: the handler and the position of the press go together. */
  onRemove?: (position: number) => void;
}

/** A farm's assets, each to be changed, removed or sent to the shop. */
export function FisheriesInventoryEditor({
  inventory,
  busy,
  canWrite,
  onEdit,
  onSendToShop,
  onRemove,
}: FisheriesInventoryEditorProps) {
  const { t } = useTranslation();
  // The line last confirmed for removal. It is compared by identity, so together with busy it
  // marks one card, and a reloaded list of new objects matches none.
  const [removed, setRemoved] = useState<InventoryLine>();
  const lines = listOf(inventory.lines);

  const askToRemove = (line: InventoryLine, position: number) =>
    confirmRemoval(t('fisheries.inventory.deleteConfirm'), () => {
      // Set after the confirmation and not at the press, or a cancelled removal would leave its
      // line marked for the next time busy is true.
      setRemoved(line);
      onRemove?.(position);
    });

  return (
    <View style={styles.panel}>
      <FSection
        compact
        title={t('fisheries.tabInventory')}
        hint={t(
          canWrite === false ? 'fisheries.inventory.viewOnlyHint' : 'fisheries.inventory.listHint',
        )}
        style={styles.head}
      />
      <AssetTotal tons={inventoryTotalTons(inventory)} />
      {lines.map((line, position) => (
        <AssetLineCard
          key={line._id ?? position}
          line={line}
          number={position + 1}
          busy={busy}
          removing={busy && line === removed}
          actions={
            canWrite === true && {
              // Edit and remove are passed even where the host gave no handler. sendToShop stays
              // undefined then, which makes the card leave out its button.
              edit: () => onEdit?.(position),
              remove: () => askToRemove(line, position),
              sendToShop: onSendToShop && (() => onSendToShop(line, position)),
            }
          }
        />
      ))}
      {lines.length ? null : (
        <FCard>
          <FEmpty icon="cube-outline" label={t('fisheries.inventory.empty')} />
        </FCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.sm },
  head: { marginBottom: 0 },
});
