/*
 * Lets the user mark what an hourly mission claims and adds up the amounts. The chosen items
 * belong to the caller: a press works out a new list for `onChange`, and rows and total are drawn
 * from the `value` that comes back. The only state kept here is whether the last press was
 * refused.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { useTranslation } from '../../core/i18n';
import { MarkedRow } from '../../core/MarkedRow';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import { HOURLY_ITEMS, MAX_HOURLY_ITEMS } from './options';

interface HourlyItemsProps extends Omit<FieldProps<string[]>, 'label'> {
  rate: RateSnapshot;
}

/** What an hourly mission claims, each at the destination's rate. */
export function HourlyItems({ rate, value: chosen, onChange, error, reveal }: HourlyItemsProps) {
  const { t, i18n } = useTranslation();
  const [refused, setRefused] = useState(false);
  // A missing or unreadable rate counts as 0, which keeps NaN out of the total.
  const amountOf = (item: (typeof HOURLY_ITEMS)[number]) => Number(rate[item]) || 0;
  // Walks the known items and not `chosen`, so an unknown item adds nothing and a doubled one
  // counts once. Two chosen items at 200 and 300 give 500.
  const total = HOURLY_ITEMS.filter((item) => chosen.includes(item)).reduce(
    (sum, item) => sum + amountOf(item),
    0,
  );
  const toggle = (item: string) => {
    // Taking an item away works even at the limit; only adding one is refused. The error goes with
    // the next press that is accepted.
    const isTooMuch = !chosen.includes(item) && chosen.length >= MAX_HOURLY_ITEMS;
    setRefused(isTooMuch);
    if (chosen.includes(item)) onChange(chosen.filter((other) => other !== item));
    else if (!isTooMuch) onChange([...chosen, item]);
  };
  return (
    <FieldFrame
      label={t('missionCreate.sectionHourlyAllowance')}
      error={refused ? t('missionCreate.hourlyAllItemsNotAllowedError') : error}
      reveal={reveal}
    >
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
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  total: { ...typography.headline, marginTop: spacing.xs, color: colors.systemGreen },
});
