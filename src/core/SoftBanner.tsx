import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { useNavigationDirection } from './direction';
import { useReadOut } from './readOut';
import { spacing, tinted, typography } from './theme';
import { Icon, type IconName } from '../platform/Icon';

interface SoftBannerProps {
  icon: IconName;
  /** In the banner's colour, above the text. */
  title?: string;
  text: string;
  /** A six-digit hex colour. */
  color: string;
  action?: { label: string; onPress: () => void };
  /** Read out at once. */
  urgent?: boolean;
}

/** One thing to know, and maybe to do, between the cards of a screen. */
export function SoftBanner({ icon, title, text, color, action, urgent }: SoftBannerProps) {
  const { rowDirection } = useNavigationDirection();
  useReadOut(urgent && text);
  const style = [styles.banner, { flexDirection: rowDirection }, tinted(color)];
  const content = (
    <>
      <Icon name={icon} size={20} color={color} />
      <View style={styles.texts}>
        {title ? <AppText style={[styles.title, { color }]}>{title}</AppText> : null}
        <AppText style={styles.text}>{text}</AppText>
      </View>
      {action ? <AppText style={[styles.action, { color }]}>{action.label}</AppText> : null}
    </>
  );
  if (!action) {
    return (
      <View accessibilityRole={urgent ? 'alert' : undefined} style={style}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      {...buttonA11y([title, text, action.label])}
      onPress={action.onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: 10,
    minHeight: spacing.minTouchTarget,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    borderWidth: 1,
  },
  texts: { flex: 1 },
  title: { ...typography.subhead, fontWeight: '700' },
  text: typography.footnote,
  action: { ...typography.subhead, fontWeight: '800' },
  pressed: { opacity: 0.8 },
});
