import { StyleSheet, View } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { PressCard } from '../../core/PressCard';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { MissionAccountingLine } from '../../gateway/endpoints/missionAccounting';
import { Icon } from '../../platform/Icon';
import { balanceColor, balanceLabel, lineStatus, lineTitle } from './ledger';

interface LedgerLineProps {
  line: MissionAccountingLine;
  /** Given for a line that the user can settle: a press marks it, and a long one opens the mission. */
  selected?: boolean;
  onToggle: () => void;
}

export function LedgerLine({ line, selected, onToggle }: LedgerLineProps) {
  const words = useTranslation();
  const { t, i18n } = words;
  const { navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  const { balanceDirection, netBalance, entitledAmount, paidAmount } = line.accounting ?? {};
  const title = lineTitle(line);
  const balance = balanceLabel(words, balanceDirection, netBalance);
  const open = () => navigation.navigate('MissionDetail', { missionId: String(line.missionId) });
  const status = lineStatus(words, line);
  const amounts = (
    [
      [t('missionAccounting.entitled'), entitledAmount],
      [t('missionAccounting.paid'), paidAmount],
    ] as const
  ).map(([label, amount]) => `${label}: ${formatNumber(amount, i18n.language)}`);
  return (
    <PressCard
      label={[title, balance, status, ...amounts]}
      selected={selected}
      onPress={selected === undefined ? open : onToggle}
      onLongPress={open}
      style={selected && styles.selected}
    >
      <Row style={styles.line}>
        {selected === undefined ? null : (
          <Icon
            name={selected ? 'checkbox' : 'square-outline'}
            size={24}
            color={selected ? colors.systemGreen : colors.tertiaryLabel}
          />
        )}
        <View style={styles.texts}>
          <Row style={styles.head}>
            <AppText style={styles.title}>{title}</AppText>
            <AppText style={[styles.balance, { color: balanceColor(balanceDirection) }]}>
              {balance}
            </AppText>
          </Row>
          <AppText style={styles.detail}>{status}</AppText>
          <Row style={styles.head}>
            {amounts.map((amount) => (
              <AppText key={amount} style={styles.detail}>
                {amount}
              </AppText>
            ))}
          </Row>
        </View>
        {selected === undefined ? (
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
        ) : null}
      </Row>
    </PressCard>
  );
}

const styles = StyleSheet.create({
  selected: { borderColor: colors.systemGreen },
  line: { gap: spacing.sm },
  texts: { flex: 1 },
  head: { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
  title: { ...typography.callout, fontWeight: '700' },
  balance: { ...typography.footnote, fontWeight: '700' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
