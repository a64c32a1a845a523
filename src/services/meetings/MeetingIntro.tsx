import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FPill, FSection } from '../../core/cards';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';

interface MeetingIntroProps {
  title: string;
  /** Stands out below the title. */
  lead: string;
  hint: string;
  accent: string;
  /** The heading of the list below, and how much there is in it. */
  section: string;
  count: string | false;
}

/** What stands above one's own requests. */
export function MeetingIntro({ title, lead, hint, accent, section, count }: MeetingIntroProps) {
  return (
    <>
      <FCard style={styles.card}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={[styles.lead, { color: accent }]}>{lead}</AppText>
        <AppText style={styles.hint}>{hint}</AppText>
      </FCard>
      <SideBySide style={styles.section}>
        <FSection compact title={section} style={styles.heading} />
        {count ? <FPill label={count} color={accent} /> : null}
      </SideBySide>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  title: { ...typography.headline, fontWeight: '700' },
  lead: { ...typography.subhead, fontWeight: '600' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  section: { gap: spacing.sm, marginTop: spacing.xs },
  heading: { flex: 1, marginBottom: 0 },
});
