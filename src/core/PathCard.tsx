import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from './a11y';
import { Row } from './Row';
import { SideBySide } from './SideBySide';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { colors, spacing, tint, tinted, typography } from './theme';
import { useLargeText } from './useLargeText';
import { Icon, type IconName } from '../platform/Icon';

interface PathCardProps {
  icon: IconName;
  title: string;
  hint?: string;
  /** A six-digit hex colour. */
  color?: string;
  /** The first thing to do on its screen: taller, and tinted with its colour. */
  primary?: boolean;
  onPress?: () => void;
  busy?: boolean;
  /** Stands beside another one, with its icon and value above the text. */
  half?: boolean;
  /** How many wait there, or another figure, in the card's colour. */
  value?: string | number;
}

/** A card that leads somewhere, does something or just tells. */
export function PathCard({
  icon,
  title,
  hint,
  value,
  primary,
  color = primary ? colors.systemGreen : colors.systemBlue,
  onPress,
  busy = false,
  half: isHalf,
}: PathCardProps) {
  const isLarge = useLargeText();
  const half = isHalf || isLarge;
  const { rowDirection, navChevronName } = useNavigationDirection();
  const iconSize = primary ? 30 : 20;
  const chevron = onPress ? (
    <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
  ) : null;
  const figure =
    value === undefined ? null : <AppText style={[styles.value, { color }]}>{value}</AppText>;
  const mark = (
    <View style={[styles.icon, primary && styles.primaryIcon, { backgroundColor: tint(color) }]}>
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <Icon name={icon} size={iconSize} color={color} />
      )}
    </View>
  );
  return (
    <Pressable
      {...buttonA11y([title, value, hint], {
        disabled: !onPress || busy,
      })}
      disabled={!onPress || busy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        primary && [styles.primary, tinted(color)],
        isHalf && styles.half,
        half ? styles.stacked : { flexDirection: rowDirection },
        pressed && styles.pressed,
      ]}
    >
      {half ? (
        <Row style={styles.halfTop}>
          {mark}
          <View style={styles.texts}>{figure}</View>
          {chevron}
        </Row>
      ) : (
        mark
      )}
      <View style={half ? null : styles.texts}>
        <AppText style={[styles.title, primary && styles.primaryTitle]}>{title}</AppText>
        {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
      </View>
      {half ? null : figure}
      {half ? null : chevron}
    </Pressable>
  );
}

/** Two cards of the same height. */
export function CardPair({ children }: { children: ReactNode }) {
  return <SideBySide style={styles.pair}>{children}</SideBySide>;
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 64,
    padding: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  half: { flex: 1 },
  stacked: { alignItems: 'stretch' },
  halfTop: { gap: 10 },
  primary: {
    minHeight: 104,
    padding: 18,
  },
  pressed: { opacity: 0.8 },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
  },
  primaryIcon: { width: 58, height: 58, borderRadius: 19 },
  texts: { flex: 1 },
  value: { ...typography.title3, fontWeight: '800' },
  title: { ...typography.subhead, fontWeight: '700' },
  primaryTitle: { ...typography.headline, fontWeight: '800' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  pair: { gap: spacing.sm, alignItems: 'stretch' },
});
