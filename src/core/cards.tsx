import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, StyleSheet, View } from 'react-native';
import type { IconName } from '../platform/Icon';
import { Icon } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { Row } from './Row';
import { AppText } from './AppText';
import { Button, type ButtonProps } from './Button';
import { useNavigationDirection } from './direction';
import { colors, spacing, tint, tintBorder, typography } from './theme';
import { useLargeText } from './useLargeText';

/** Six hexadecimal digits after a number sign: the kit appends two digits of opacity. */
type HexColor = string;

export const F_ACCENT: HexColor = colors.systemBlue;
export const F_ACCENT_SOFT = tint(F_ACCENT);
export const F_ACCENT_BORDER = tintBorder(F_ACCENT);

const WHITE = '#FFFFFF';

export function FCard(props: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.card, props.style]}>{props.children}</View>;
}

interface FSectionProps {
  title: string;
  hint?: string;
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
  compact?: boolean;
  accent?: HexColor;
}

export function FSection({ title, hint, icon, style, compact, accent = F_ACCENT }: FSectionProps) {
  return (
    <Row style={[styles.section, compact && styles.sectionCompact, style]}>
      {icon && (
        <View style={[styles.sectionIcon, { backgroundColor: tint(accent) }]}>
          <Icon name={icon} size={15} color={accent} />
        </View>
      )}
      <View style={styles.grow}>
        <AppText style={styles.sectionTitle} accessibilityRole="header">
          {title}
        </AppText>
        {hint ? <AppText style={styles.sectionHint}>{hint}</AppText> : null}
      </View>
    </Row>
  );
}

export function FPill({ label, color = F_ACCENT }: { label: string; color?: HexColor }) {
  // The outer row keeps the pill at the reading start of a column and as wide as its text.
  return (
    <Row style={styles.pillRow}>
      <View style={[styles.pill, { backgroundColor: `${color}22`, borderColor: `${color}55` }]}>
        <AppText style={[styles.pillText, { color }]}>{label}</AppText>
      </View>
    </Row>
  );
}

interface FStatProps {
  label: string;
  value?: string | number | null;
  icon?: IconName;
  danger?: boolean;
  wide?: boolean;
}

export function FStat({ label, value, icon = 'stats-chart-outline', danger, wide }: FStatProps) {
  const { isRtl } = useNavigationDirection();
  const isLarge = useLargeText();
  const size = isLarge ? styles.statRow : ({ flexBasis: wide ? '62%' : '30%' } as const);
  const color = danger ? colors.systemRed : F_ACCENT;
  return (
    <View style={[styles.stat, size]}>
      <View
        style={[
          styles.statIcon,
          { backgroundColor: `${color}1A`, alignSelf: isRtl ? 'flex-end' : 'flex-start' },
        ]}
      >
        <Icon name={icon} size={16} color={color} />
      </View>
      <AppText style={[styles.statValue, { color: danger ? colors.systemRed : colors.label }]}>
        {String(value ?? 0)}
      </AppText>
      <AppText style={styles.statLabel}>{label}</AppText>
    </View>
  );
}

interface FProgressBarProps {
  /** Read out: what advances. */
  label: string;
  percent?: number | string | null;
  color?: HexColor;
}

export function FProgressBar({ label, percent, color = F_ACCENT }: FProgressBarProps) {
  const now = Math.min(100, Math.max(0, Number(percent) || 0));
  return (
    <Row
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: Math.round(now) }}
      style={styles.track}
    >
      <View style={[styles.bar, { width: `${now}%`, backgroundColor: color }]} />
    </Row>
  );
}

interface FEmptyProps {
  icon?: IconName;
  label: string;
  /** What to do about it. */
  hint?: string;
  actionLabel?: string;
  onAction?: () => void;
  accent?: HexColor;
}

export function FEmpty({
  icon = 'fish-outline',
  label,
  hint,
  actionLabel,
  onAction,
  accent = F_ACCENT,
}: FEmptyProps) {
  return (
    <View style={styles.empty}>
      <View style={[styles.emptyIcon, { backgroundColor: tint(accent) }]}>
        <Icon name={icon} size={22} color={accent} />
      </View>
      <AppText style={styles.emptyLabel}>{label}</AppText>
      {hint ? <AppText style={styles.emptyHint}>{hint}</AppText> : null}
      {actionLabel && onAction ? (
        <Pressable
          {...buttonA11y(actionLabel)}
          onPress={onAction}
          style={({ pressed }) => [
            styles.emptyAction,
            { backgroundColor: accent },
            pressed && styles.pressed,
          ]}
        >
          <AppText style={styles.emptyActionText}>{actionLabel}</AppText>
        </Pressable>
      ) : null}
    </View>
  );
}

type FButtonProps = Pick<ButtonProps, 'label' | 'icon' | 'onPress' | 'disabled' | 'busy'> & {
  danger?: boolean;
};

export function FButton({ danger, ...button }: FButtonProps) {
  return <Button {...button} kind="pill" iconLast accent={danger ? colors.systemRed : F_ACCENT} />;
}

interface FTimelineProps<Stage extends string> {
  /** Distinct, in order. */
  stages: readonly Stage[];
  /** The stages before it are done. */
  currentIndex: number;
  labelFor: (stage: Stage) => string;
}

export function FTimeline<Stage extends string>({
  stages,
  currentIndex,
  labelFor,
}: FTimelineProps<Stage>) {
  return (
    <View>
      {stages.map((stage, index) => {
        const state = index < currentIndex ? 'done' : index === currentIndex ? 'current' : 'open';
        return (
          <Row key={stage} style={styles.stage}>
            <View style={styles.rail}>
              <View style={[styles.dot, DOT_STYLES[state]]}>
                {state === 'done' && <Icon name="checkmark" size={12} color={WHITE} />}
              </View>
              {index < stages.length - 1 && (
                <View style={[styles.line, state === 'done' && styles.lineDone]} />
              )}
            </View>
            <AppText style={[styles.stageText, STAGE_TEXT_STYLES[state]]}>
              {labelFor(stage)}
            </AppText>
          </Row>
        );
      })}
    </View>
  );
}

const DOT_STYLES = StyleSheet.create({
  done: { backgroundColor: colors.systemGreen, borderColor: colors.systemGreen },
  current: { backgroundColor: F_ACCENT, borderColor: F_ACCENT },
  open: { backgroundColor: colors.background, borderColor: colors.tertiaryLabel },
});

const STAGE_TEXT_STYLES = StyleSheet.create({
  done: { color: colors.secondaryLabel },
  current: { color: colors.label, fontWeight: '700' },
  open: { color: colors.tertiaryLabel },
});

const styles = StyleSheet.create({
  grow: { flex: 1 },
  pressed: { opacity: 0.8 },
  card: {
    backgroundColor: colors.card,
    borderRadius: 24,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.borderLight,
  },
  section: { gap: 10, marginTop: 20, marginBottom: 10 },
  sectionCompact: { marginTop: 0, marginBottom: 12 },
  sectionIcon: {
    width: 28,
    height: 28,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sectionTitle: { ...typography.headline, fontWeight: '700', color: colors.label },
  sectionHint: { ...typography.caption1, color: colors.tertiaryLabel, lineHeight: 18 },
  pillRow: { maxWidth: '100%' },
  pill: {
    flexShrink: 1,
    borderRadius: 999,
    borderWidth: 1,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  pillText: { ...typography.caption1, fontWeight: '700' },
  stat: {
    flexGrow: 1,
    backgroundColor: colors.cardElevated,
    borderRadius: 24,
    padding: 14,
    borderWidth: 1,
    borderColor: colors.border,
  },
  statRow: { width: '100%' },
  statIcon: {
    width: 30,
    height: 30,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.xs,
  },
  statValue: { fontSize: 22, fontWeight: '800' },
  statLabel: { ...typography.caption1, color: colors.secondaryLabel },
  track: {
    alignItems: 'stretch',
    height: 7,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.fill,
  },
  bar: { height: 7, borderRadius: 4 },
  empty: { alignItems: 'center', gap: spacing.sm, padding: spacing.lg },
  emptyIcon: {
    width: 48,
    height: 48,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyLabel: {
    ...typography.subhead,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  emptyHint: {
    ...typography.footnote,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
  emptyAction: {
    minHeight: spacing.minTouchTarget,
    borderRadius: 14,
    paddingHorizontal: 20,
    paddingVertical: 8,
    justifyContent: 'center',
  },
  emptyActionText: {
    ...typography.subhead,
    fontWeight: '800',
    color: WHITE,
    textAlign: 'center',
  },
  stage: { alignItems: 'stretch', gap: spacing.sm },
  rail: { width: 20, alignItems: 'center' },
  dot: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  line: { flex: 1, width: 2, minHeight: 14, backgroundColor: colors.border },
  lineDone: { backgroundColor: colors.systemGreen },
  stageText: { ...typography.subhead, flex: 1, paddingBottom: spacing.sm },
});
