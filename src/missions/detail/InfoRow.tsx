/*
 * Lays out the facts of a mission as labelled values, grouped under headings. SectionBlock
 * provides a wrapping row, and each InfoRow in it fills a whole line or shares one, depending on
 * its half flag and the user's text size.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { AppText } from '../../core/AppText';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { useLargeText } from '../../core/useLargeText';
import { Icon, type IconName } from '../../platform/Icon';

interface InfoRowProps {
  icon?: IconName;
  label: string;
  /**
   * Cut off after ten lines when shown.
   */
  value: string;
  valueStyle?: StyleProp<TextStyle>;
  /** Leaves room for another one beside it. */
  half?: boolean;
}

/** A value below its name. */
export function InfoRow({ icon, label, value, valueStyle, half }: InfoRowProps) {
  // With large text the half flag is ignored, since two narrow columns would break the words too
  // often.
  const isLarge = useLargeText();
  return (
    <Row style={[styles.info, half && !isLarge && styles.half]}>
      {icon ? <Icon name={icon} size={18} color={colors.tertiaryLabel} /> : null}
      <View accessible style={styles.texts}>
        <AppText style={styles.label}>{label}</AppText>
        <AppText numberOfLines={10} style={[styles.value, valueStyle]}>
          {ownWords(value)}
        </AppText>
      </View>
    </Row>
  );
}

/** A part of a card, set off from what stands above. */
export function SectionBlock({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <Row style={styles.rows}>{children}</Row>
    </View>
  );
}

/**
 * The half style comes after info and has to undo its full width, or the basis would have no say.
 * Two rows of 40% fit on a line with their gap and grow to fill it; a third would need 120% and
 * wraps.
 */
const styles = StyleSheet.create({
  info: { width: '100%', gap: spacing.sm },
  half: { width: undefined, flexGrow: 1, flexBasis: '40%' },
  texts: { flex: 1 },
  label: { ...typography.caption1, color: colors.tertiaryLabel },
  value: typography.callout,
  section: {
    gap: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  title: {
    ...typography.footnote,
    fontWeight: '700',
    color: colors.secondaryLabel,
    textTransform: 'uppercase',
  },
  rows: { flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.sm },
});
