import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { formatDateJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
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
    <Pressable
      {...buttonA11y(joinFacts(title, i18n.tValue('legal.status.', status ?? '', status), facts))}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <FCard style={styles.card}>
        <AppText numberOfLines={2} style={styles.title}>
          {ownWords(title)}
        </AppText>
        <AppText style={styles.facts}>{facts}</AppText>
        <StatusPill status={status} />
      </FCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  card: { gap: spacing.xs },
  title: { ...typography.headline, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
});
