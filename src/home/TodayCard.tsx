import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { FCard } from '../core/cards';
import type { NavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { colors, spacing, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { HomeTodayItem } from './homeDashboard';

interface TodayCardProps {
  items: HomeTodayItem[];
  onPress: (item: HomeTodayItem) => void;
  direction: NavigationDirection;
}

/** What needs the employee today. */
export const TodayCard = memo(function TodayCard({ items, onPress, direction }: TodayCardProps) {
  const { t } = useTranslation();
  const row = { flexDirection: direction.rowDirection };
  return (
    <FCard style={styles.card}>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('home.todayTitle')}
        </AppText>
        <AppText style={styles.subtitle}>{t('home.todaySubtitle')}</AppText>
      </View>
      {items.length === 0 ? (
        <View style={[styles.row, row]}>
          <Icon name="checkmark-circle" size={22} color={colors.systemGreen} />
          <AppText style={styles.text}>{t('home.todayEmpty')}</AppText>
        </View>
      ) : (
        items.map((item, index) => (
          <Pressable
            key={item.key}
            {...buttonA11y(item.text)}
            onPress={() => onPress(item)}
            style={({ pressed }) => [
              styles.row,
              row,
              index > 0 && styles.divided,
              pressed && styles.pressed,
            ]}
          >
            <View style={[styles.icon, { backgroundColor: `${item.color}1F` }]}>
              <Icon name={item.icon} size={18} color={item.color} />
            </View>
            <AppText numberOfLines={2} style={styles.text}>
              {item.text}
            </AppText>
            <Icon name={direction.navChevronName} size={18} color={colors.tertiaryLabel} />
          </Pressable>
        ))
      )}
    </FCard>
  );
});

const styles = StyleSheet.create({
  card: { padding: 0, paddingBottom: 6, overflow: 'hidden' },
  heading: { paddingHorizontal: spacing.md, paddingTop: 14, paddingBottom: 6 },
  title: { ...typography.headline, lineHeight: 26, fontWeight: '700' },
  subtitle: { ...typography.footnote, lineHeight: 20, color: colors.secondaryLabel },
  row: {
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 52,
    paddingHorizontal: spacing.md,
    paddingVertical: 8,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  pressed: { backgroundColor: colors.fill },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  text: { ...typography.subhead, flex: 1, lineHeight: 22 },
});
