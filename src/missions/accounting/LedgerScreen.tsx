import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { confirmAlert } from '../../core/confirm';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { listOf } from '../../core/listOf';
import { changed } from '../../core/proofs';
import { Row } from '../../core/Row';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { MissionAccountingLedger } from '../../gateway/endpoints/missionAccounting';
import { RequestFailure } from '../../gateway/failures';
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
  });
  const ledger = account.data;
  const { busy, write } = useWrite(`mission account ${employeeId}`, account);
  const openIds = openMissionIds(ledger);
  const [marked, select] = useState<readonly string[]>([]);
  const selected = marked.filter((id) => openIds.includes(id));

  const toggle = (id: string) =>
    select(selected.includes(id) ? selected.filter((other) => other !== id) : [...selected, id]);
  const settle = async () => {
    const isSettled = await write({
      request: () => api.settleMissionAccounting({ employeeId, missionIds: selected }),
      proof: changed(
        (now) => listOf(now.lines).filter((line) => !isOpenLine(line)),
        (settled) =>
          selected.every((id) => settled.some(({ missionId }) => String(missionId) === id)),
      ),
      done: t('missionAccounting.settleSuccess'),
    });
    if (isSettled) select([]);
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
      list={{
        ...account,
        data: ledger && listOf(ledger.lines),
        refresh: () => {
          select([]);
          return account.refresh();
        },
      }}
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
  // Signed in without the network: whose account it is will be known with the first answer.
  if (!employeeId) throw new RequestFailure('offline', 'The user has no id yet.');
  return (await api.getMissionAccountingLedger({ employeeId })).data ?? {};
}

const styles = StyleSheet.create({
  tools: { alignItems: 'stretch', gap: spacing.sm },
  tool: { flexGrow: 1 },
});
