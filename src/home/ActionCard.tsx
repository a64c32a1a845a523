import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import type { NavigationDirection } from '../core/direction';
import { colors, spacing, tint, tintBorder, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { HomeModuleItem } from './catalogue';

interface ActionCardProps {
  item: Pick<HomeModuleItem, 'icon' | 'color' | 'tone' | 'screen'>;
  title: string;
  desc: string;
  /** A live line in the accent colour. */
  detail?: string;
  detailColor?: string;
  onPress: (item: ActionCardProps['item']) => void;
  direction: NavigationDirection;
}

export const ActionCard = memo(function ActionCard({
  item,
  title,
  desc,
  detail,
  detailColor = colors.systemGreen,
  onPress,
  direction,
}: ActionCardProps) {
  const primary = item.tone === 'primary';
  const titleRoom = direction.isRtl ? styles.roomLeft : styles.roomRight;
  return (
    <Pressable
      {...buttonA11y([title, desc, detail])}
      onPress={() => onPress(item)}
      style={({ pressed }) => [styles.card, primary && styles.primary, pressed && styles.pressed]}
    >
      <View style={[styles.heading, { flexDirection: direction.rowDirection }]}>
        <View
          style={[
            styles.icon,
            primary && styles.primaryIcon,
            { backgroundColor: tint(item.color) },
          ]}
        >
          <Icon name={item.icon} size={primary ? 28 : 22} color={item.color} />
        </View>
        <View style={styles.texts}>
          <AppText
            numberOfLines={1}
            // As far as one word fits beside the icon.
            maxFontSizeMultiplier={1.6}
            style={[styles.title, titleRoom]}
          >
            {title}
          </AppText>
          <AppText numberOfLines={detail ? 1 : 2} style={styles.desc}>
            {desc}
          </AppText>
        </View>
      </View>
      {detail ? (
        <AppText numberOfLines={2} style={[styles.detail, { color: detailColor }]}>
          {isolateForeignParts(detail, direction.isRtl)}
        </AppText>
      ) : null}
      <View style={[styles.chevron, { [direction.chevronSide]: spacing.md }]}>
        <Icon name={direction.navChevronName} size={18} color={colors.tertiaryLabel} />
      </View>
    </Pressable>
  );
});

/** A name in the other script would pull the number behind it to its wrong side. */
function isolateForeignParts(line: string, isRtl: boolean): string {
  const foreign = isRtl ? /[a-z]/i : /[\u0600-\u06ff]/;
  return line
    .split(' · ')
    .map((part) => (foreign.test(part) ? `\u2068${part}\u2069` : part))
    .join(' · ');
}

const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    gap: 10,
    padding: spacing.md,
    minHeight: 84,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  primary: {
    // Room for two live lines: the cards below stay in place when the second comes.
    minHeight: 142,
    borderColor: tintBorder(colors.systemGreen),
    backgroundColor: '#0F2A2A',
  },
  pressed: { opacity: 0.75 },
  heading: { alignItems: 'center', gap: 14 },
  icon: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  primaryIcon: { width: 54, height: 54, borderRadius: 18 },
  texts: { flex: 1 },
  title: { ...typography.title3, fontWeight: '700' },
  roomLeft: { paddingLeft: 26 },
  roomRight: { paddingRight: 26 },
  desc: { ...typography.footnote, color: colors.secondaryLabel },
  detail: { ...typography.subhead, fontWeight: '600' },
  chevron: { position: 'absolute', top: spacing.md },
});
