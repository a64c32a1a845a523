/*
 * Shows one period and takes it from draft to submitted to finalized. Lines are added and deleted
 * in the draft, and their amounts are set after it by users whom `allocatesBudget` accepts. The
 * status moves, allocations and deletions share one `write`: its key tells which button spins, its
 * proof recognises the change in a period, and `show` builds the period with the change applied. A
 * finished status move also tells the parent, whose list shows the status.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import { changed, decided, removed } from '../../core/proofs';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { BudgetAllocation, BudgetPeriod } from '../../gateway/endpoints/budget';
import { ifThere, recordOf } from '../../gateway/failures';
import { onSystemBack } from '../../platform/backButton';
import { useAuth } from '../../session/AuthProvider';
import { allocatesBudget, isAllocated, statusLabel } from './budget';
import { LineCard } from './LineCard';
import { NewLineForm } from './NewLineForm';

interface PeriodScreenProps {
  id: string;
  onClose: () => void;
  /**
   * Called after a change of status only. The parent's list shows week, year and status, so edits
   * to lines would not alter it.
   */
  onChange: () => void;
}

/** One week's budget. It stands in the budget's own screen, so it leaves by itself. */
export function PeriodScreen({ id, onClose, onChange }: PeriodScreenProps) {
  const { t } = useTranslation();
  const isElevated = allocatesBudget(useAuth().user);
  const period = useLoad(() => recordOf(api.budgetGetPeriod(id)), { key: id, once: true });
  const { busy, busyKey, write } = useWrite(`budget ${id}`, period);
  // Holds a single id, so opening the form on one line closes it on another.
  const [editedLine, setEditedLine] = useState<string>();
  // Holds the newest `onClose`, refreshed by the effect below after each render. The parent passes
  // a new function every time it renders, and the back handler, which is registered once, would
  // otherwise keep calling the first one.
  const close = useRef(onClose);
  useEffect(() => {
    close.current = onClose;
  });
  // Whatever `onSystemBack` returns becomes the cleanup, so the handler goes away with the screen.
  // The inner `true` follows React Native's convention for a back press that has been dealt with.
  useEffect(
    () =>
      onSystemBack(() => {
        close.current();
        return true;
      }),
    [],
  );

  // `next` plays three parts: it picks the request, it is the key that marks the busy button, and
  // it is the status that the proof waits for.
  const moveOn = async (next: 'submitted' | 'finalized') => {
    const isDone = await write({
      key: next,
      request: () =>
        next === 'submitted' ? api.budgetSubmitPeriod(id) : api.budgetFinalizePeriod(id),
      proof: decided(statusOf, (now) => now === next),
      show: (now) => ({ ...now, status: next }),
    });
    if (isDone) onChange();
  };
  // The proof compares only the amounts that were sent, so a save of one field does not depend on
  // the other.
  const allocate = async (lineId: string, amounts: BudgetAllocation) => {
    const isDone = await write({
      key: lineId,
      request: () => api.budgetUpdateLine(lineId, amounts),
      proof: changed(
        (now) => lineOf(now, lineId),
        (line) => isAllocated(line, amounts),
      ),
      // The spread overwrites only the amounts present: `{ allocatedAmount: 0 }` sets the
      // allocation to 0 and keeps the approved amount.
      show: (now) => ({
        ...now,
        lines: listOf(now.lines).map((line) =>
          isSameId(line._id, lineId) ? { ...line, ...amounts } : line,
        ),
      }),
    });
    // On failure the form stays open, so the amounts can be sent again.
    if (isDone) setEditedLine(undefined);
  };
  // The reverse of the proof in `allocate`: here the change has arrived once `lineOf` finds no
  // such line.
  const remove = (lineId: string) =>
    write({
      key: lineId,
      request: () => ifThere(api.budgetDeleteLine(lineId)),
      proof: removed((now) => lineOf(now, lineId)),
      show: (now) => ({
        ...now,
        lines: listOf(now.lines).filter(({ _id }) => !isSameId(_id, lineId)),
      }),
    });

  // Read outside the render function below, because the title and the flags are needed before any
  // data is there. The empty object makes all three undefined until then.
  const { year, week, status } = period.data ?? {};
  const isDraft = status === 'draft';
  // Amounts can still be set after finalizing, but not in a draft. Since deleting needs a draft, a
  // line is never offered both.
  const allocates = isElevated && (status === 'submitted' || status === 'finalized');
  return (
    <LoadedScreen
      lead={{
        title: period.data ? t('budget.weekLabel', { year, week }) : t('nav.budget'),
        subtitle: period.data && statusLabel(period.data, t),
        accent: colors.systemBlue,
        onBackPress: onClose,
      }}
      loaded={period}
    >
      {({ lines }) => (
        <View style={styles.content}>
          {isDraft ? (
            <>
              <Button
                label={t('budget.submit')}
                busy={busyKey === 'submitted'}
                disabled={busy}
                onPress={() => void moveOn('submitted')}
              />
              <NewLineForm id={id} period={period} disabled={busy} />
            </>
          ) : null}
          {isElevated && status === 'submitted' ? (
            <Button
              label={t('budget.finalize')}
              busy={busyKey === 'finalized'}
              disabled={busy}
              onPress={() => void moveOn('finalized')}
            />
          ) : null}
          <FSection compact title={t('budget.linesSection')} style={styles.section} />
          {listOf(lines).map((line) => {
            const { _id: lineId = '' } = line;
            // The spread gives the card `onAllocate` for the line being edited, `onEdit` for the
            // others, and neither when the user may not allocate, as spreading undefined adds
            // nothing.
            return (
              <LineCard
                key={lineId}
                line={line}
                busy={busyKey === lineId}
                disabled={busy}
                onDelete={isDraft ? () => void remove(lineId) : undefined}
                {...(allocates
                  ? lineId === editedLine
                    ? { onAllocate: (amounts) => void allocate(lineId, amounts) }
                    : { onEdit: () => setEditedLine(lineId) }
                  : undefined)}
              />
            );
          })}
        </View>
      )}
    </LoadedScreen>
  );
}

const statusOf = ({ status }: BudgetPeriod) => status;
/**
 * Undefined when the line is not there, which is what the proof of a deletion looks for.
 */
const lineOf = ({ lines }: BudgetPeriod, lineId: string) =>
  listOf(lines).find(({ _id }) => isSameId(_id, lineId));

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  section: { marginTop: spacing.xs, marginBottom: 0 },
});
