import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, F_ACCENT_SOFT, FCard, FPill } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { PressCard } from '../../../core/PressCard';
import { Row } from '../../../core/Row';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import { Icon, type IconName } from '../../../platform/Icon';

interface CompactRowProps {
  icon: IconName;
  title: string;
  /** How it stands, at the title's end. */
  pill?: string;
  pillColor: string;
  details: string;
  onPress?: () => void;
}

/** A line of a report, on a card of its own. */
export function CompactRow({ icon, title, pill, pillColor, details, onPress }: CompactRowProps) {
  const { navChevronName } = useNavigationDirection();
  const content = (
    <Row style={styles.row}>
      <View style={styles.icon}>
        <Icon name={icon} size={18} color={F_ACCENT} />
      </View>
      <View style={styles.texts}>
        <SideBySide style={styles.head}>
          <AppText numberOfLines={2} style={styles.title}>
            {title}
          </AppText>
          {pill ? <FPill label={pill} color={pillColor} /> : null}
        </SideBySide>
        <AppText style={styles.details}>{details}</AppText>
      </View>
      {onPress ? <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} /> : null}
    </Row>
  );
  return onPress ? (
    <PressCard
      label={[title, pill, details].filter(Boolean).join('. ')}
      onPress={onPress}
      style={styles.card}
    >
      {content}
    </PressCard>
  ) : (
    <FCard style={styles.card}>{content}</FCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12 },
  row: { gap: spacing.sm },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: F_ACCENT_SOFT,
  },
  texts: { flex: 1, gap: 2 },
  head: { gap: spacing.xs },
  title: { ...typography.subhead, flex: 1, fontWeight: '700' },
  details: { ...typography.footnote, color: colors.secondaryLabel },
});
