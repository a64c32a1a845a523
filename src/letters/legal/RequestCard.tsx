import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { formatDateJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { PressCard } from '../../core/PressCard';
import { colors, spacing, typography } from '../../core/theme';
import type { LegalRequest } from '../../gateway/endpoints/legal';
import { joinFacts } from '../../core/joinFacts';
import { StatusPill } from './StatusPill';

interface RequestCardProps {
  request: LegalRequest;
  withRequester: boolean;
  onPress: () => void;
}

export function RequestCard({ request, withRequester, onPress }: RequestCardProps) {
  const { i18n } = useTranslation();
  const { title, contractType = '', status, requesterName, updatedAt, createdAt } = request;
  const facts = joinFacts(
    i18n.tValue('legal.types.', contractType, contractType),
    withRequester && ownWords(requesterName),
    formatDateJalali(updatedAt || createdAt),
  );
  return (
    <PressCard
      label={joinFacts(title, i18n.tValue('legal.status.', status ?? '', status), facts)}
      onPress={onPress}
      style={styles.card}
    >
      <AppText numberOfLines={2} style={styles.title}>
        {ownWords(title)}
      </AppText>
      <AppText style={styles.facts}>{facts}</AppText>
      <StatusPill status={status} />
    </PressCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  title: { ...typography.headline, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
});
