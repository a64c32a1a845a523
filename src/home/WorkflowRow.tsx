/*
 * Draws one module as a pressable row with an icon, a label, an optional channel chip, a hint and
 * a chevron. Texts arrive already translated and the item is passed back on a press, so one
 * onPress can serve many rows and memo can skip those whose props are unchanged.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import type { NavigationDirection } from '../core/direction';
import { IconRow } from '../core/IconRow';
import { colors, typography } from '../core/theme';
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
  // Leaves out empty parts, so Chats without a channel becomes 'Chats. Chat with colleagues' with
  // no stray full stop between. The hint is given whole here even where the screen cuts it after
  // two lines.
  const spoken = [label, channelLabel, hint].filter(Boolean).join('. ');
  return (
    <IconRow
      large
      icon={item.icon}
      color={item.color}
      label={spoken}
      onPress={() => onPress(item)}
      style={styles.row}
    >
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
    </IconRow>
  );
});

/**
 * heading may wrap, so a chip that does not fit beside a long label drops below it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 68 },
  texts: { flex: 1 },
  heading: { alignItems: 'center', flexWrap: 'wrap', columnGap: 8 },
  label: { ...typography.callout, fontWeight: '600' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 999,
    backgroundColor: colors.fill,
  },
  chipText: { ...typography.caption2, color: colors.secondaryLabel },
});
