import { StyleSheet, View } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { listOf } from '../../core/listOf';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { PressCard } from '../../core/PressCard';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { MissionAccountingAssignee } from '../../gateway/endpoints/missionAccounting';
import { balanceColor, directionOf } from './ledger';

/** Everybody with an open mission account. */
export function AssigneesScreen() {
  const { t } = useTranslation();
  const assignees = useLoad(async () => listOf((await api.getMissionAccountingAssignees()).data));
  return (
    <ListScreen
      lead={{
        title: t('missionAccounting.title'),
        subtitle: t('missionAccounting.expertSubtitle'),
        icon: 'calculator-outline',
        accent: colors.systemTeal,
      }}
      list={assignees}
      keyOf={({ employeeId }) => String(employeeId)}
      row={(assignee) => <AssigneeCard {...assignee} />}
      empty={{ label: t('missionAccounting.noAssignees') }}
    />
  );
}

function AssigneeCard({ employeeId, name, totals }: MissionAccountingAssignee) {
  const { t, i18n } = useTranslation();
  const navigation = useMainNavigation();
  const { openCount = 0, netBalance = 0 } = totals ?? {};
  const open = () => {
    // A second press would lay the same account over the first.
    if (!navigation.isFocused()) return;
    navigation.push('MissionAccounting', { employeeId, employeeName: name });
  };
  const count = t('missionAccounting.openCount', { count: openCount });
  const balance = formatNumber(netBalance, i18n.language);
  return (
    <PressCard
      label={[name || '—', count, `${t('missionAccounting.netBalance')}: ${balance}`]}
      onPress={open}
    >
      <SideBySide style={styles.card}>
        <View style={styles.person}>
          <AppText style={styles.name}>{name || '—'}</AppText>
          <AppText style={styles.detail}>{count}</AppText>
        </View>
        <View>
          <AppText style={styles.detail}>{t('missionAccounting.netBalance')}</AppText>
          <AppText style={[styles.name, { color: balanceColor(directionOf(netBalance)) }]}>
            {balance}
          </AppText>
        </View>
      </SideBySide>
    </PressCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  person: { flex: 1 },
  name: { ...typography.callout, fontWeight: '700' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
