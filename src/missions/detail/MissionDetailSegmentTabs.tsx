import { Pressable, StyleSheet } from 'react-native';
import { tabA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import type { Choice } from '../../core/ChoiceSheet';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';

interface MissionDetailSegmentTabsProps<Id extends string> {
  tabs: readonly Choice<Id>[];
  active: Id;
  onChange: (id: Id) => void;
}

export function MissionDetailSegmentTabs<Id extends string>({
  tabs,
  active,
  onChange,
}: MissionDetailSegmentTabsProps<Id>) {
  return (
    <Row accessibilityRole="tablist" style={styles.bar}>
      {tabs.map(({ id, label }) => (
        <Pressable
          key={id}
          {...tabA11y(label, id === active)}
          onPress={() => onChange(id)}
          style={[styles.tab, id === active && styles.active]}
        >
          <AppText style={[styles.label, id === active && styles.activeLabel]}>{label}</AppText>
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
  active: { backgroundColor: colors.fill },
  label: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  activeLabel: { fontWeight: '700', color: colors.systemOrange },
});
