import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { confirmAlert } from '../../core/confirm';
import { delivery } from '../../core/delivery';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { listOf } from '../../core/listOf';
import { Row } from '../../core/Row';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { MissionAccountingLedger } from '../../gateway/endpoints/missionAccounting';
import { useAuth } from '../../session/AuthProvider';
import { mayBrowseMissionAccounts, maySettleMissions } from '../missionRoles';
import { AccountSummary } from './AccountSummary';
import { isOpenLine, openMissionIds } from './ledger';
import { LedgerLine } from './LedgerLine';

interface LedgerScreenProps {
  /** Empty while a user who signed in without the network has no id. */
  employeeId: string;
  /** The employee's name as the ledger has it when absent. */
  title?: string;
}

/** What an employee was due for each mission, what was paid, and the settling of it. */
export function LedgerScreen({ employeeId, title }: LedgerScreenProps) {
  const { t } = useTranslation();
  const { user } = useAuth();
  const maySettle = maySettleMissions(user);
  const account = useLoad(() => readLedger(employeeId), {
    key: employeeId,
    once: true,
    forgetOnFailure: true,
  });
  const ledger = account.data;
  const { selected, select } = useSelection(ledger);
  const { busy, send } = useSend();
  const openIds = openMissionIds(ledger);
  const deliver = useRef(delivery());

  const toggle = (id: string) =>
    select(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id]);
  const settle = async () => {
    const isSettled = await send(
      () =>
        deliver.current(
          () => api.settleMissionAccounting({ employeeId, missionIds: selected }),
          async () => {
            const open = openMissionIds(await readLedger(employeeId));
            return !selected.some((id) => open.includes(id));
          },
        ),
      { done: t('missionAccounting.settleSuccess') },
    );
    if (!isSettled) return;
    select([]);
    await account.reload();
  };
  const askToSettle = () =>
    confirmAlert(
      t('missionAccounting.settleTitle'),
      t('missionAccounting.settleConfirm', { count: selected.length }),
      [
        { text: t('common.cancel'), style: 'cancel' },
        { text: t('missionAccounting.settleAction'), onPress: () => void settle() },
      ],
    );

  return (
    <ListScreen
      lead={{
        title: title || ledger?.employee?.name || t('missionAccounting.myAccount'),
        subtitle: t(
          mayBrowseMissionAccounts(user)
            ? 'missionAccounting.ledgerSubtitle'
            : 'missionAccounting.mySubtitle',
        ),
        icon: 'calculator-outline',
        accent: colors.systemTeal,
      }}
      list={{ ...account, data: ledger && listOf(ledger.lines) }}
      keyOf={({ missionId }) => String(missionId)}
      row={(line) => {
        const id = String(line.missionId);
        return (
          <LedgerLine
            line={line}
            selected={maySettle && isOpenLine(line) ? selected.includes(id) : undefined}
            onToggle={() => toggle(id)}
          />
        );
      }}
      top={
        account.loading ? null : (
          <>
            <AccountSummary ledger={ledger} />
            {maySettle && openIds.length > 0 ? (
              <Row style={styles.tools}>
                <View style={styles.tool}>
                  <Button
                    kind="tinted"
                    accent={colors.systemTeal}
                    label={t('missionAccounting.selectAllOpen')}
                    disabled={busy}
                    onPress={() => select(openIds)}
                  />
                </View>
                <View style={styles.tool}>
                  <Button
                    label={t('missionAccounting.settleAction')}
                    busy={busy}
                    disabled={selected.length === 0}
                    onPress={askToSettle}
                  />
                </View>
              </Row>
            ) : null}
          </>
        )
      }
      empty={{ label: t('missionAccounting.noLines') }}
    />
  );
}

async function readLedger(employeeId: string): Promise<MissionAccountingLedger> {
  if (!employeeId) return {};
  return (await api.getMissionAccountingLedger({ employeeId })).data ?? {};
}

/** The marked missions; a ledger that was read anew starts without any. */
function useSelection(ledger: MissionAccountingLedger | undefined) {
  const [selection, setSelection] = useState<{
    ledger?: MissionAccountingLedger;
    ids: readonly string[];
  }>({ ids: [] });
  return {
    selected: selection.ledger === ledger ? [...selection.ids] : [],
    select: (ids: readonly string[]) => setSelection({ ledger, ids }),
  };
}

const styles = StyleSheet.create({
  tools: { alignItems: 'stretch', gap: spacing.sm },
  tool: { flexGrow: 1 },
});
