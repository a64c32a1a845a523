/*
 * Lists the tasks of the day, or tells in one row why there are none. The choice rests on two
 * values: items, which are drawn whenever there are some, and unknown, which separates a truly
 * empty day from one that could not be read. A press hands the whole item back to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { IconRow } from '../core/IconRow';
import { RowCard } from '../core/RowCard';
import { colors, spacing, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import type { HomeTasks, HomeTodayItem } from './homeDashboard';

interface TodayCardProps {
  tasks: HomeTasks;
  onPress: (item: HomeTodayItem) => void;
}

/** What needs the employee today. */
export function TodayCard({ tasks: { items, unknown }, onPress }: TodayCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  // Without items there are three cases: 'awaited' draws nothing, as it is too early to say;
  // another set value draws the orange unread row; an unset one draws the green empty row. This
  // return must stay below the hooks, which React needs to run in the same order on every render.
  if (items.length === 0 && unknown === 'awaited') return null;
  // Rows are keyed by screen, so no two tasks may share one. The label carries the whole text,
  // though the drawn one is cut after two lines.
  return (
    <RowCard style={styles.card}>
      <View style={styles.heading}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('home.todayTitle')}
        </AppText>
        <AppText style={styles.subtitle}>{t('home.todaySubtitle')}</AppText>
      </View>
      {items.length === 0 ? (
        <Row style={[styles.row, styles.empty]}>
          {unknown ? (
            <Icon name="cloud-offline-outline" size={22} color={colors.systemOrange} />
          ) : (
            <Icon name="checkmark-circle" size={22} color={colors.systemGreen} />
          )}
          <AppText style={styles.text}>
            {t(unknown ? 'home.todayUnread' : 'home.todayEmpty')}
          </AppText>
        </Row>
      ) : (
        items.map((item, index) => (
          <IconRow
            key={item.screen}
            icon={item.icon}
            color={item.color}
            label={item.text}
            divided={index > 0}
            onPress={() => onPress(item)}
            style={styles.row}
          >
            <AppText numberOfLines={2} style={styles.text}>
              {item.text}
            </AppText>
            <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
          </IconRow>
        ))
      )}
    </RowCard>
  );
}

/**
 * The flex of text fills the row and pushes the chevron to its far side.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: 6 },
  heading: { paddingHorizontal: spacing.md, paddingTop: 14, paddingBottom: 6 },
  title: { ...typography.headline, fontWeight: '700' },
  subtitle: { ...typography.footnote, color: colors.secondaryLabel },
  row: { gap: spacing.sm, minHeight: 52, paddingVertical: 8 },
  empty: { paddingHorizontal: spacing.md },
  text: { ...typography.subhead, flex: 1 },
});
