import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import type { NavigationDirection } from '../core/direction';
import { colors, spacing, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { HomeModuleItem } from './catalogue';

interface WorkflowRowProps {
  item: HomeModuleItem;
  label: string;
  hint: string;
  /** Names the only client that offers the module; may be empty. */
  channelLabel: string;
  onPress: (item: HomeModuleItem) => void;
  direction: NavigationDirection;
}

export const WorkflowRow = memo(function WorkflowRow({
  item,
  label,
  hint,
  channelLabel,
  onPress,
  direction,
}: WorkflowRowProps) {
  const spoken = [label, channelLabel, hint].filter(Boolean).join('. ');
  return (
    <Pressable
      {...buttonA11y(spoken)}
      onPress={() => onPress(item)}
      style={({ pressed }) => [
        styles.row,
        { flexDirection: direction.rowDirection },
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.icon, { backgroundColor: `${item.color}1F` }]}>
        <Icon name={item.icon} size={20} color={item.color} />
      </View>
      <View style={styles.texts}>
        <View style={[styles.heading, { flexDirection: direction.rowDirection }]}>
          <AppText style={styles.label}>{label}</AppText>
          {channelLabel ? (
            <View style={styles.chip}>
              <AppText style={styles.chipText}>{channelLabel}</AppText>
            </View>
          ) : null}
        </View>
        <AppText numberOfLines={2} style={styles.hint}>
          {hint}
        </AppText>
      </View>
      <Icon name={direction.navChevronName} size={18} color={colors.tertiaryLabel} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    gap: 14,
    minHeight: 68,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: colors.fill },
  icon: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  texts: { flex: 1 },
  heading: { alignItems: 'center', flexWrap: 'wrap', columnGap: 8 },
  label: { ...typography.callout, lineHeight: 25, fontWeight: '600' },
  hint: { ...typography.footnote, lineHeight: 20, color: colors.secondaryLabel },
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 999,
    backgroundColor: colors.fill,
  },
  chipText: { ...typography.caption2, lineHeight: 17, color: colors.secondaryLabel },
});
