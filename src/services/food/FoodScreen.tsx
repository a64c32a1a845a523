import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { formatDeadlineClock, shiftDayKey, todayGregorianTehran } from '../../core/dates';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation, type TextKey } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { Row } from '../../core/Row';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useMinute } from '../../core/useMinute';
import { api } from '../../gateway/api';
import { useAppActive } from '../../platform/useAppActive';
import { DayCard } from './DayCard';
import { lunchDaysOf, orderToOpen, type LunchDay, type Lunches } from './orders';
import { DEADLINE_HOUR } from './orderRules';
import { useCancelOrder } from './useCancelOrder';

const DAYS_AHEAD = 34;

interface Plan extends Lunches {
  setupHint: 'no_restaurants' | 'no_week_plan' | null | undefined;
}

const EMPTY_HINTS: Readonly<Record<string, TextKey>> = {
  no_restaurants: 'food.emptyNoRestaurants',
  no_week_plan: 'food.emptyNoWeekPlan',
};

/** The lunches of the next weeks, and what the employee has ordered. */
export function FoodScreen({ navigation }: ScreenProps<'Food'>) {
  const { t } = useTranslation();
  const today = todayGregorianTehran(new Date(useMinute()));
  const [deadline, setDeadline] = useState(() => formatDeadlineClock(DEADLINE_HOUR));

  const readPlan = async (): Promise<Plan> => {
    const from = todayGregorianTehran();
    const range = { from, to: shiftDayKey(from, DAYS_AHEAD) };
    const [days, own] = await Promise.all([
      api.getFoodAvailableDays(range),
      // Without them an ordered day would ask to be ordered again.
      api.getMyFoodOrders(range),
    ]);
    const { userOrderDeadlineHour, userOrderDeadlineMinute, setupHint } = days.meta ?? {};
    setDeadline(
      formatDeadlineClock(userOrderDeadlineHour ?? DEADLINE_HOUR, userOrderDeadlineMinute),
    );
    return {
      plans: listOf(days.data),
      orders: listOf(own.data),
      blocked: Boolean(own.meta?.blocked),
      maxDailyOrders: Number(own.meta?.maxDailyOrders) || 1,
      setupHint,
    };
  };
  const plan = useLoad(readPlan, { events: [AppEvent.FOOD], forgetOnFailure: true });
  const { recheck, reload } = plan;
  const inFront = useAppActive();

  const loadedDay = useRef(today);
  useEffect(() => {
    if (loadedDay.current === today) return;
    loadedDay.current = today;
    // Covered by another screen, it loads when that one closes.
    if (navigation.isFocused()) void recheck();
  }, [today, navigation, recheck]);

  const { busyId, cancel } = useCancelOrder(async (id) => {
    emitAppEvent(AppEvent.FOOD, { action: 'cancel', id });
    await reload();
  });

  const days = plan.data && lunchDaysOf(plan.data);
  const openOrder = (date: string, orderId: string | null) =>
    navigation.navigate('FoodOrder', { date, orderId });

  return (
    <ListScreen
      lead={{
        title: t('nav.food'),
        subtitle: t('food.deadlineHintDynamic', { time: deadline }),
        icon: 'restaurant',
        accent: colors.systemOrange,
      }}
      list={{ ...plan, data: days, refreshing: plan.refreshing && inFront }}
      keyOf={({ date, plan: { _id } }) => `${date} ${_id}`}
      row={(day) => (
        <DayCard
          day={day}
          isToday={day.date === today}
          deadline={deadline}
          busyId={busyId}
          onOpen={() => openOrder(day.date, orderToOpen(day))}
          onOpenOrder={(id) => openOrder(day.date, id)}
          onAdd={() => openOrder(day.date, null)}
          onCancel={cancel}
        />
      )}
      failed={t('food.loadDaysError')}
      empty={{
        icon: 'calendar-outline',
        label: t('food.emptyDays'),
        hint: t(EMPTY_HINTS[plan.data?.setupHint ?? ''] ?? 'food.emptyDaysHint'),
      }}
      top={
        days && plan.data ? (
          <>
            <Counters days={days} />
            {plan.data.blocked ? (
              <SoftBanner
                icon="ban-outline"
                color={colors.systemRed}
                text={t('food.blockedHint')}
              />
            ) : null}
          </>
        ) : null
      }
    />
  );
}

function Counters({ days }: { days: readonly LunchDay[] }) {
  const { t } = useTranslation();
  const counters = [
    [t('food.statOpen'), days.filter(({ status }) => status === 'open').length],
    [t('food.statOrdered'), days.filter(({ orders }) => orders.length > 0).length],
    [t('food.statDays'), days.length],
  ] as const;
  return (
    <FCard style={styles.counters}>
      <Row>
        {counters.map(([label, count]) => (
          <View
            key={label}
            accessible
            accessibilityLabel={`${label}: ${count}`}
            style={styles.counter}
          >
            <AppText style={styles.count}>{count}</AppText>
            <AppText style={styles.counterLabel}>{label}</AppText>
          </View>
        ))}
      </Row>
    </FCard>
  );
}

const styles = StyleSheet.create({
  counters: { paddingVertical: spacing.sm, paddingHorizontal: spacing.xs },
  counter: { flex: 1 },
  count: { ...typography.title3, fontWeight: '800', textAlign: 'center' },
  counterLabel: { ...typography.caption1, color: colors.secondaryLabel, textAlign: 'center' },
});
