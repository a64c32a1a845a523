/*
 * Edits all lines of a farm's inventory in one form and writes them back as a whole list. The rows
 * are made from the props once; from then on the draft holds them, and the cards change them by
 * key. On saving, the rows are checked and then merged into the farm handed to the request, so a
 * line that a colleague added meanwhile is kept. Changes that came too late are named in the
 * closing message.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FButton } from '../../../core/cards';
import { confirmRemoval } from '../../../core/confirm';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { changed } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import { useWrite } from '../../../core/useWrite';
import { readAtPress } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import type { FarmRecord, InventoryLine } from '../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../domain/farms';
import { inventoryLinePayload } from '../../domain/inventory';
import { useRowProblem } from '../../kit/rowProblem';
import { assetMerging } from './assetMerging';
import { AssetRowCard } from './AssetRowCard';
import { assetRow, assetRows, assetProblem, totalTons, type AssetRow } from './assetRows';
import { AssetTotal } from './AssetTotal';

interface AssetFormProps {
  farmId: string;
  lines: readonly InventoryLine[] | undefined;
}

/** All of a farm's assets at once. */
export function AssetForm({ farmId, lines }: AssetFormProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, write } = useWrite(
    `assets of ${farmId}`,
    readAtPress(() => readFarm(farmId)),
  );
  // Made once, so a later change of the lines prop doesn't reach the form, and the draft starts
  // from the very rows that the merging is given.
  const [initial] = useState(() => ({ rows: assetRows(lines) }));
  const { draft, change, field, check } = useDraft(initial, ({ rows }) => ({
    rows: assetProblem(rows)?.text,
  }));
  const { rows } = draft;
  const flawOf = useRowProblem(field('rows'), assetProblem(rows));
  // At the first render the rows are still the loaded ones, which assetMerging takes as the state
  // before any edit. It also remembers what was tried. Made anew on a later render, it would
  // forget that, and a second try could add a line twice.
  const [{ merge, isMerged, isTooLate }] = useState(() => assetMerging(rows));
  // Labels of the rows whose change came too late. A ref, because request fills it and done reads
  // it within the same write, without waiting for a render.
  const tooLate = useRef<string[]>([]);

  // Finds the row by key in the draft as it is then, so a row removed in between can't shift the
  // change onto its neighbour.
  const changeRow = (key: string, values: Partial<AssetRow>) =>
    change((now) => ({
      rows: now.rows.map((row) => (row.key === key ? { ...row, ...values } : row)),
    }));
  // The answer may come after other changes, so the filter runs on the draft of that moment and
  // not on the rows of this render.
  const askToRemove = (key: string) =>
    confirmRemoval(t('fisheries.inventory.deleteConfirm'), () =>
      change((now) => ({ rows: now.rows.filter((row) => row.key !== key) })),
    );

  // Leaves the screen only after a successful write. Otherwise the form stays open with its draft
  // for another try.
  const save = async () => {
    if (!check()) return;
    const saved = await write({
      onNewest: true,
      // Filled anew for each request, so labels of an earlier try don't linger. A late change in
      // rows[2] is named with n 3, the number on its card.
      request: (farm) => {
        tooLate.current = rows.flatMap((row, at) =>
          isTooLate(row, linesOf(farm)) ? t('fisheries.inventory.lineN', { n: at + 1 }) : [],
        );
        // The request carries the complete list, so merging into the farm's present lines is what
        // keeps those the form never showed.
        const lines = merge(rows, linesOf(farm)).map(inventoryLinePayload);
        return api.updateFisheriesFarm(farmId, { inventory: { lines } });
      },
      proof: changed(linesOf, (lines) => isMerged(rows, lines)),
      // The save counts as done even when some changes came too late; the message then names their
      // rows instead of the plain success.
      done: () =>
        tooLate.current.length
          ? t('fisheries.inventory.changedMeanwhile', { lines: joinFacts(...tooLate.current) })
          : t('fisheries.saved'),
      failed: t('fisheries.saveError'),
    });
    if (saved) goBack();
  };

  return (
    <FormFocusProvider>
      <View style={styles.form}>
        <AssetTotal tons={totalTons(rows)} />
        {rows.map((row, position) => (
          <AssetRowCard
            key={row.key}
            row={row}
            number={position + 1}
            busy={busy}
            flaw={flawOf(row.key)}
            onChange={(values) => changeRow(row.key, values)}
            onRemove={rows.length > 1 && !row.sentToShop ? () => askToRemove(row.key) : undefined}
          />
        ))}
        <Button
          kind="tinted"
          accent={F_ACCENT}
          icon="add"
          label={t('fisheries.inventory.addLine')}
          disabled={busy}
          onPress={() => change((now) => ({ rows: [...now.rows, assetRow()] }))}
        />
        <FButton
          icon="checkmark"
          label={t('fisheries.inventory.save')}
          busy={busy}
          onPress={() => void save()}
        />
      </View>
    </FormFocusProvider>
  );
}

const linesOf = ({ inventory }: FarmRecord) => listOf(inventory?.lines);

const styles = StyleSheet.create({ form: { gap: spacing.sm, paddingTop: spacing.md } });
