import { tehranDayAndClock } from '../../core/dates';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type { FoodDayPlan, FoodOrderRecord } from '../../gateway/endpoints/food';
import type { OwnOrders } from './ownOrders';

export function isFoodOrderDelivered(
  day: FoodDayPlan | null | undefined,
  order: FoodOrderRecord | null | undefined,
): boolean {
  const restaurant = idOf(order?.restaurantId);
  if (!day || !restaurant) return false;
  return (day.restaurantArrivedIds ?? []).some((arrived) => idOf(arrived) === restaurant);
}

/** Lunch that has arrived is nothing to order or change any more. */
export function shouldHideFoodDayCard(
  day: FoodDayPlan | null | undefined,
  orders: readonly FoodOrderRecord[] | null | undefined,
): boolean {
  const own = listOf(orders);
  return own.length > 0 && own.every((order) => isFoodOrderDelivered(day, order));
}

/** How far a day is for the employee. */
export type FoodDayStatus = 'blocked' | 'ordered' | 'partial' | 'open' | 'closed';

/** The planned days with the employee's own orders, as the gateway tells them. */
export interface Lunches extends OwnOrders {
  plans: readonly FoodDayPlan[];
}

/** One planned day as its card shows it. */
export interface LunchDay {
  /** The day's key; empty for a plan without a date. */
  date: string;
  plan: FoodDayPlan;
  orders: readonly FoodOrderRecord[];
  status: FoodDayStatus;
  /** How many orders a day may hold, and how many more this one admits. */
  max: number;
  remaining: number;
  canAdd: boolean;
  canCancel: boolean;
  /** Nothing can be ordered, and there is nothing to look at. */
  disabled: boolean;
}

const tehranDayOf = (date: string | undefined) => tehranDayAndClock(date)?.day ?? '';

/** The days to show, the earliest first. */
export function lunchDaysOf({ plans, orders, blocked, maxDailyOrders }: Lunches): LunchDay[] {
  return plans
    .map((plan): LunchDay => {
      const date = plan.dateKey || tehranDayOf(plan.date);
      const own = orders.filter((order) => date && tehranDayOf(order.date) === date);
      const isOpen = plan.canOrder !== false;
      const remaining = Math.max(0, maxDailyOrders - own.length);
      const status = statusOf(own.length, remaining, isOpen, blocked);
      return {
        date,
        plan,
        orders: own,
        status,
        max: maxDailyOrders,
        remaining,
        canAdd: !blocked && isOpen && remaining > 0,
        canCancel: !blocked && isOpen && own.length > 0,
        disabled: blocked || status === 'closed',
      };
    })
    .filter((day) => !shouldHideFoodDayCard(day.plan, day.orders))
    .sort((a, b) => (a.date < b.date ? -1 : Number(a.date > b.date)));
}

function statusOf(
  ordered: number,
  remaining: number,
  isOpen: boolean,
  blocked: boolean,
): FoodDayStatus {
  if (blocked) return 'blocked';
  if (remaining === 0) return 'ordered';
  if (ordered > 0) return 'partial';
  return isOpen ? 'open' : 'closed';
}

/** The order that a press on the day's card opens; null for a new one. */
export function orderToOpen({ orders, canAdd }: LunchDay): string | null {
  const addsByPress = canAdd && orders.length !== 1;
  return addsByPress ? null : idOf(orders[0]) || null;
}
