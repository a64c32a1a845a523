import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { tabA11y } from './a11y';
import { AppText } from './AppText';
import type { Choice } from './ChoiceSheet';
import { Row } from './Row';
import { colors, spacing, typography } from './theme';
import { useLargeText } from './useLargeText';

export interface SegmentTabsProps<Id extends string> {
  tabs: readonly (Choice<Id> & { icon?: IconName })[];
  active: Id;
  onChange: (id: Id) => void;
  /** A six-digit hex colour. */
  accent?: string;
}

/** The parts of one screen, of which it shows one at a time. */
export function SegmentTabs<Id extends string>({
  tabs,
  active,
  onChange,
  accent = colors.label,
}: SegmentTabsProps<Id>) {
  const isLarge = useLargeText();
  return (
    <Row accessibilityRole="tablist" style={[styles.bar, isLarge && styles.wrapping]}>
      {tabs.map(({ id, label, icon }) => (
        <Pressable
          key={id}
          {...tabA11y(label, id === active)}
          onPress={() => onChange(id)}
          style={[styles.tab, isLarge && styles.wide, id === active && styles.active]}
        >
          {icon ? (
            <Icon name={icon} size={18} color={id === active ? accent : colors.secondaryLabel} />
          ) : null}
          <AppText
            style={[styles.label, id === active && { ...styles.activeLabel, color: accent }]}
          >
            {label}
          </AppText>
        </Pressable>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: 4,
    padding: 4,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  tab: {
    flex: 1,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  // As many in a row as their words leave room for.
  wrapping: { flexWrap: 'wrap' },
  wide: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto', paddingHorizontal: spacing.sm },
  active: { backgroundColor: colors.fill },
  label: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  activeLabel: { fontWeight: '700' },
});
