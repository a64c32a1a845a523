import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard } from '../../../core/cards';
import { colors, typography } from '../../../core/theme';

/** A record that only tells: its title, and all else in one text. */
export function FactCard({ title, text }: { title: string; text?: string }) {
  return (
    <FCard style={styles.card}>
      <AppText style={styles.title}>{title}</AppText>
      {text ? <AppText style={styles.text}>{text}</AppText> : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  title: { ...typography.callout, fontWeight: '700' },
  text: { ...typography.footnote, color: colors.secondaryLabel },
});
