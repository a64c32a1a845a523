import { StyleSheet } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { MarkedRow } from '../../core/MarkedRow';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import { toastError } from '../../core/toast';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import { FieldGroup } from './FieldGroup';
import { HOURLY_ITEMS, MAX_HOURLY_ITEMS } from './options';

interface HourlyItemsProps {
  rate: RateSnapshot;
  chosen: readonly string[];
  onChange: (items: string[]) => void;
}

/** What an hourly mission claims, each at the destination's rate. */
export function HourlyItems({ rate, chosen, onChange }: HourlyItemsProps) {
  const { t, i18n } = useTranslation();
  const amountOf = (item: (typeof HOURLY_ITEMS)[number]) => Number(rate[item]) || 0;
  const total = HOURLY_ITEMS.filter((item) => chosen.includes(item)).reduce(
    (sum, item) => sum + amountOf(item),
    0,
  );
  const toggle = (item: string) => {
    if (chosen.includes(item)) onChange(chosen.filter((other) => other !== item));
    else if (chosen.length < MAX_HOURLY_ITEMS) onChange([...chosen, item]);
    else toastError(t('missionCreate.hourlyAllItemsNotAllowedError'));
  };
  return (
    <FieldGroup title={t('missionCreate.sectionHourlyAllowance')}>
      <RowCard>
        {HOURLY_ITEMS.map((item, index) => {
          const amount = formatNumber(amountOf(item));
          return (
            <MarkedRow
              key={item}
              label={t('missionCreate.hourlyItemLine', {
                item: i18n.tValue('missionCreate.hourlyItems.', item),
                amount,
              })}
              marked={chosen.includes(item)}
              divided={index > 0}
              onPress={() => toggle(item)}
            />
          );
        })}
      </RowCard>
      <AppText style={styles.total}>
        {t('missionCreate.hourlyEstimateTotalLine', { amount: formatNumber(total) })}
      </AppText>
    </FieldGroup>
  );
}

const styles = StyleSheet.create({
  total: { ...typography.headline, marginTop: spacing.xs, color: colors.systemGreen },
});
