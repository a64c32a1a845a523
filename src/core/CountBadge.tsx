import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { colors, typography } from './theme';
import { fromLeft } from './twoScripts';

/** Isolated, or a Persian line would put the plus sign first. */
const NINE_AND_MORE = fromLeft('9+');

interface CountBadgeProps {
  count: number;
  style?: StyleProp<ViewStyle>;
}

/** How many are new; nothing for none. */
export function CountBadge({ count, style }: CountBadgeProps) {
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, style]}>
      {/* Or it would lie over what it belongs to. */}
      <AppText maxFontSizeMultiplier={1.3} style={styles.text}>
        {count > 9 ? NINE_AND_MORE : count}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 999,
    backgroundColor: colors.systemRed,
  },
  text: { ...typography.caption2, fontWeight: '700', color: '#fff', textAlign: 'center' },
});
