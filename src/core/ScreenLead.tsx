import { useNavigation, useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { AppText } from './AppText';
import { CountBadge } from './CountBadge';
import { useNavigationDirection } from './direction';
import { HeadButton } from './HeadButton';
import { useTranslation } from './i18n';
import { useLargeText } from './useLargeText';
import { colors, spacing, typography } from './theme';

export interface ScreenLeadProps {
  title: string;
  subtitle?: string;
  /** Cuts the title and the subtitle after one line each. */
  oneLine?: boolean;
  /** Mark shown where there is no back button. */
  icon?: IconName;
  /** A six-digit hex colour. */
  accent?: string;
  /** When absent: shown if something can be gone back to. */
  showBack?: boolean;
  onBackPress?: () => void;
  actionIcon?: IconName;
  onActionPress?: () => void;
  actionVariant?: 'filled' | 'outline';
  actionBadge?: number;
  actionAccessibilityLabel?: string;
}

const ICON_SIZE = 22;

export function ScreenLead({
  title,
  subtitle,
  oneLine = false,
  icon = 'grid-outline',
  accent = colors.systemGreen,
  showBack,
  onBackPress,
  ...action
}: ScreenLeadProps) {
  const { t } = useTranslation();
  const { rowDirection, backChevronName } = useNavigationDirection();
  const navigation = useNavigation();
  const route = useRoute();
  // The first screen may be drawn again while others cover it, and stays its own once they leave.
  const isFirst = navigation.getState()?.routes[0]?.key === route.key;
  // Long words need the whole width then.
  const isLarge = useLargeText() && !oneLine;
  const lines = oneLine ? 1 : undefined;
  const canGoBack = !isFirst && navigation.canGoBack();
  const withBack = showBack ?? (onBackPress !== undefined || canGoBack);

  const goBack = () => {
    if (onBackPress) onBackPress();
    else if (canGoBack) navigation.goBack();
  };

  const titles = (
    <View style={isLarge ? null : styles.titles}>
      <AppText
        accessibilityRole="header"
        numberOfLines={lines}
        // Large already, and beside the buttons there is no room for long words to grow.
        maxFontSizeMultiplier={isLarge ? undefined : 1.15}
        style={isLarge ? styles.largeTitle : styles.title}
      >
        {title}
      </AppText>
      {subtitle ? (
        <AppText numberOfLines={lines} style={styles.subtitle}>
          {subtitle}
        </AppText>
      ) : null}
    </View>
  );
  const buttons = (
    // The back button stands at the left in both languages.
    <View style={[styles.row, { flexDirection: withBack ? 'row' : rowDirection }]}>
      {withBack ? (
        <HeadButton icon={backChevronName} label={t('common.back')} onPress={goBack} />
      ) : (
        <View
          aria-hidden
          style={[
            styles.square,
            { backgroundColor: `${accent}16`, borderWidth: 1, borderColor: `${accent}24` },
          ]}
        >
          <Icon name={icon} size={ICON_SIZE} color={accent} />
        </View>
      )}
      {isLarge ? <View style={styles.titles} /> : titles}
      <ActionButton accent={accent} {...action} />
    </View>
  );
  return (
    <View style={styles.lead}>
      {buttons}
      {isLarge ? titles : null}
    </View>
  );
}

type ActionProps = Pick<
  ScreenLeadProps,
  'actionIcon' | 'onActionPress' | 'actionVariant' | 'actionBadge' | 'actionAccessibilityLabel'
> & { accent: string };

function ActionButton({
  accent,
  actionIcon,
  onActionPress,
  actionVariant,
  actionBadge = 0,
  actionAccessibilityLabel,
}: ActionProps) {
  const { t } = useTranslation();
  if (!actionIcon || !onActionPress) return null;
  const outline = actionVariant === 'outline';
  return (
    <Pressable
      {...buttonA11y(actionAccessibilityLabel || t('common.add'))}
      style={[
        styles.square,
        outline ? styles.plain : [styles.filledAction, { backgroundColor: accent }],
      ]}
      onPress={onActionPress}
    >
      <Icon name={actionIcon} size={ICON_SIZE} color={outline ? colors.label : '#fff'} />
      <CountBadge count={actionBadge} style={styles.badge} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  lead: { gap: spacing.xs, paddingTop: 18, paddingBottom: 14 },
  row: { alignItems: 'center', gap: 12 },
  square: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
  },
  plain: { backgroundColor: colors.card, borderWidth: 1, borderColor: colors.border },
  titles: { flex: 1 },
  title: typography.title2,
  // Grown like all texts, the longest words just fit the screen.
  largeTitle: typography.headline,
  subtitle: { ...typography.footnote, lineHeight: 19, color: colors.secondaryLabel },
  filledAction: { boxShadow: `0px 8px 16px ${colors.shadowSoft}` },
  badge: { position: 'absolute', top: -5, right: -5 },
});
