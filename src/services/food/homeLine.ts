import { todayGregorianTehran } from '../../core/dates';
import { AppEvent } from '../../core/events';
import type { HomeLine, HomeRead } from '../../core/homeLine';
import { listOf } from '../../core/listOf';
import { colors } from '../../core/theme';
import { api } from '../../gateway/api';
import type { FoodDayPlan, FoodOrderRecord } from '../../gateway/endpoints/food';
import { isFoodOrderDelivered } from './orders';

const today = () => {
  const day = todayGregorianTehran();
  return { from: day, to: day };
};

/** Today's lunch as it is planned. */
const plannedLunch: HomeRead<FoodDayPlan | null> = {
  load: async () => listOf((await api.getFoodAvailableDays(today())).data)[0] ?? null,
  events: [AppEvent.FOOD],
};

interface OwnLunch {
  order: FoodOrderRecord | null;
  /** The employee may not order for now. */
  blocked: boolean;
}

const ownLunch: HomeRead<OwnLunch> = {
  load: async () => {
    const { data, meta } = await api.getMyFoodOrders(today());
    return { order: listOf(data)[0] ?? null, blocked: Boolean(meta?.blocked) };
  },
  events: [AppEvent.FOOD],
};

export const foodLine: HomeLine = {
  tile: 'Food',
  reads: [plannedLunch, ownLunch],
  text: (known, { t }) => {
    const plan = known(plannedLunch);
    const own = known(ownLunch);
    if (plan === undefined || !own) return undefined;
    if (own.order && !isFoodOrderDelivered(plan, own.order)) return t('home.live.foodOrdered');
    if (own.blocked) return t('home.live.foodBlocked');
    if (!plan) return '';
    return plan.canOrder === false ? t('home.live.foodClosed') : t('home.live.foodOpen');
  },
  today: {
    icon: 'restaurant-outline',
    color: colors.systemOrange,
    text: (known, { t }) => {
      const plan = known(plannedLunch);
      const own = known(ownLunch);
      if (plan === undefined || !own) return undefined;
      const isOpen = plan && plan.canOrder !== false && !own.order && !own.blocked;
      return isOpen ? t('home.today.food') : '';
    },
  },
};
