/*
 * Lists the planned lunch days from today on, each as a DayCard, with counters on top. The plan
 * and the user's own orders load separately and are merged by `lunchDaysOf`; if only the orders
 * fail, the days still appear, marked as having unknown orders. Opening, changing and adding lead
 * to the FoodOrder screen, while cancelling happens here. Both loads are tied to the FOOD event,
 * which the order screen also sends, and both run again when the day changes.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { shiftDayKey, todayGregorianTehran } from '../../core/dates';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation, type TextKey } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { SoftBanner } from '../../core/SoftBanner';
import { SideBySide } from '../../core/SideBySide';
import { colors, spacing, typography } from '../../core/theme';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useLoad } from '../../core/useLoad';
import { useMinute } from '../../core/useMinute';
import { api } from '../../gateway/api';
import { useAppActive } from '../../platform/useAppActive';
import { DayCard } from './DayCard';
import { ordersNotLoaded } from './errorMessage';
import { lunchDaysOf, orderToOpen, type LunchDay } from './orders';
import { deadlineOf } from './orderRules';
import { readOwnOrders, useCancelOrder } from './ownOrders';

/**
 * Counted from today: if today is day 1, the range ends on day 35.
 */
const DAYS_AHEAD = 34;

/**
 * Shared by both loads, so plan and orders follow the same event and don't drift apart.
 */
const LOADING = { events: [AppEvent.FOOD] };

/** While they can't be read, which the screen says, lunch can be ordered all the same. */
const NO_ORDERS = { orders: [], blocked: false, maxDailyOrders: 1 };

/**
 * Worked out on each call instead of once, so a load after midnight in Tehran starts from the new
 * day.
 */
function plannedDays() {
  const from = todayGregorianTehran();
  return { from, to: shiftDayKey(from, DAYS_AHEAD) };
}

/**
 * Keyed by the setup hint that comes with the plan; a hint not listed here, or none, gets the
 * general text.
 */
const EMPTY_HINTS: Readonly<Record<string, TextKey>> = {
  no_restaurants: 'food.emptyNoRestaurants',
  no_week_plan: 'food.emptyNoWeekPlan',
};

/** The lunches of the next weeks, and what the employee has ordered. */
export function FoodScreen({ navigation }: ScreenProps<'Food'>) {
  const { t } = useTranslation();
  // Derived from the minute's time, so a screen left open past midnight moves on to the new day.
  const today = todayGregorianTehran(new Date(useMinute()));

  // The deadline and the setup hint arrive with the plan, in its `meta`, so they are kept in the
  // same load.
  const readPlan = async () => {
    const { data, meta } = await api.getFoodAvailableDays(plannedDays());
    return { plans: listOf(data), setupHint: meta?.setupHint, deadline: deadlineOf(meta ?? {}) };
  };
  const plan = useLoad(readPlan, LOADING);
  const own = useLoad(() => readOwnOrders(plannedDays()), LOADING);
  const all = useAllLoaded([plan, own], []);
  // `own.data` is undefined both while loading and after a failure, and the fallback covers both.
  // Whether the orders are really known is passed on separately as `areOrdersKnown`.
  const { orders, blocked, maxDailyOrders } = own.data ?? NO_ORDERS;
  const deadline = plan.data?.deadline ?? '';
  // Taken out of the load objects so that the effect below depends on these functions and not on
  // the whole objects.
  const { recheck } = plan;
  const { recheck: recheckOwn } = own;
  // Limits the refresh indicator to the time the app is active.
  const inFront = useAppActive();

  // Remembers which day was last dealt with. Being a ref, it can change without another render.
  const loadedDay = useRef(today);
  useEffect(() => {
    // The effect also runs on mount and when one of its functions changes; this lets only a new
    // day through.
    if (loadedDay.current === today) return;
    // Set before the focus check, so a day change counts as handled even when the screen is
    // covered.
    loadedDay.current = today;
    // Covered by another screen, it loads when that one closes.
    if (!navigation.isFocused()) return;
    void recheck();
    void recheckOwn();
  }, [today, navigation, recheck, recheckOwn]);

  // `busyId` names the order being cancelled, and each card compares it with its own orders.
  const { busyId, cancel } = useCancelOrder(own, (id) =>
    emitAppEvent(AppEvent.FOOD, { action: 'cancel', id }),
  );

  // Stays falsy until the plan is there, which also keeps the counters and the blocked banner
  // away.
  const days =
    all.data &&
    plan.data &&
    lunchDaysOf({ plans: plan.data.plans, orders, blocked, maxDailyOrders });
  // An id opens that order for change; null starts a new one.
  const openOrder = (date: string, orderId: string | null) =>
    navigation.navigate('FoodOrder', { date, orderId });

  return (
    <ListScreen
      lead={{
        title: t('nav.food'),
        subtitle: deadline && t('food.deadlineHintDynamic', { time: deadline }),
        icon: 'restaurant',
        accent: colors.systemOrange,
      }}
      list={{ ...all, data: days, refreshing: all.refreshing && inFront }}
      keyOf={({ date, plan: { _id } }) => `${date} ${_id}`}
      row={(day) => (
        <DayCard
          day={day}
          areOrdersKnown={own.data !== undefined}
          isToday={day.date === today}
          deadline={deadline}
          busyId={busyId}
          onOpen={() => openOrder(day.date, orderToOpen(day))}
          onOpenOrder={(id) => openOrder(day.date, id)}
          onAdd={() => openOrder(day.date, null)}
          onCancel={cancel}
        />
      )}
      failed={plan.error === undefined ? ordersNotLoaded() : t('food.loadDaysError')}
      empty={{
        icon: 'calendar-outline',
        label: t('food.emptyDays'),
        hint: t(EMPTY_HINTS[plan.data?.setupHint ?? ''] ?? 'food.emptyDaysHint'),
      }}
      top={
        days ? (
          <>
            <Counters days={days} areOrdersKnown={own.data !== undefined} />
            {blocked ? (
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

interface CountersProps {
  days: readonly LunchDay[];
  areOrdersKnown: boolean;
}

function Counters({ days, areOrdersKnown }: CountersProps) {
  const { t } = useTranslation();
  // Both counts that depend on orders turn into a dash when the orders are unknown, since a 0
  // would read as a fact.
  const ifKnown = (count: number) => (areOrdersKnown ? count : '—');
  // The first counts by status, the second by orders held. A 'partial' day with one order
  // therefore counts as ordered but not as open, and the numbers need not add up to the total. The
  // total comes from the plan alone, so it needs no dash.
  const counters = [
    [t('food.statOpen'), ifKnown(days.filter(({ status }) => status === 'open').length)],
    [t('food.statOrdered'), ifKnown(days.filter(({ orders }) => orders.length > 0).length)],
    [t('food.statDays'), days.length],
  ] as const;
  // Each counter is a single accessible element, read as "label: count" instead of as two loose
  // texts.
  return (
    <FCard style={styles.counters}>
      <SideBySide>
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
      </SideBySide>
    </FCard>
  );
}

const styles = StyleSheet.create({
  counters: { paddingVertical: spacing.sm, paddingHorizontal: spacing.xs },
  counter: { flex: 1 },
  count: { ...typography.title3, fontWeight: '800', textAlign: 'center' },
  counterLabel: { ...typography.caption1, color: colors.secondaryLabel, textAlign: 'center' },
});
