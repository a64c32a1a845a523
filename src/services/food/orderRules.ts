import { formatDeadlineClock } from '../../core/dates';
import type { Translate } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import type { Problems } from '../../core/useDraft';
import type {
  FoodDayPlan,
  FoodOrderEligibility,
  FoodOrderRecord,
  FoodOrderRequest,
  FoodRestaurantMenu,
} from '../../gateway/endpoints/food';

/** The hour until which lunch can be ordered where the gateway doesn't say. */
const DEADLINE_HOUR = 11;

/** What is chosen so far; empty for what is not. */
export type Choice = Omit<FoodOrderRequest, 'date'>;

export const NO_CHOICE: Choice = { restaurantId: '', foodItemId: '', drinkItemId: '' };

export const choiceOf = (order: FoodOrderRecord): Choice => ({
  restaurantId: idOf(order.restaurantId),
  foodItemId: idOf(order.foodItemId),
  drinkItemId: idOf(order.drinkItemId),
});

/** What the gateway tells of the day; a part that it didn't tell hinders nothing. */
export interface OrderDay {
  plan: FoodDayPlan | null | undefined;
  eligibility: FoodOrderEligibility | null | undefined;
  /** The employee's own. */
  orders: readonly FoodOrderRecord[] | undefined;
  isNew: boolean;
}

/** For a new order, a restaurant counts once a day, unless the day admits several orders. */
export function offeredRestaurants({ plan, eligibility, orders, isNew }: OrderDay) {
  const all = listOf(plan?.restaurantIds);
  if (!isNew || Number(eligibility?.maxDailyOrders) > 1) return all;
  const ordered = new Set(listOf(orders).map(({ restaurantId }) => idOf(restaurantId)));
  return all.filter((restaurant) => !ordered.has(idOf(restaurant)));
}

/** Why nothing can be ordered or changed for the day; empty while that is possible. */
export function closedReason(t: Translate, { plan, eligibility, isNew }: OrderDay): string {
  if (eligibility?.blocked) return t('food.blockedHint');
  if (eligibility?.missionBlocked) return t('food.missionBlockedHint');
  if (eligibility?.leaveBlocked) return t('food.leaveBlockedHint');
  const isClosed = plan?.canOrder === false || eligibility?.canOrder === false;
  if (isClosed) return t('food.orderClosedHint', { time: deadlineOf(eligibility) || '—' });
  const isFull = eligibility?.canAddOrder === false || (eligibility?.remainingOrders ?? 1) <= 0;
  return isNew && isFull ? t('food.dailyLimitReached') : '';
}

type Deadline = Pick<FoodOrderEligibility, 'userOrderDeadlineHour' | 'userOrderDeadlineMinute'>;

/** Until when lunch can be ordered; empty while that isn't known. */
export const deadlineOf = (told: Deadline | null | undefined): string =>
  told
    ? formatDeadlineClock(told.userOrderDeadlineHour ?? DEADLINE_HOUR, told.userOrderDeadlineMinute)
    : '';

/** What the order still lacks. */
export const orderProblems = (
  { foodItemId, drinkItemId }: Choice,
  menu: FoodRestaurantMenu | undefined,
): Problems<Choice> => ({
  foodItemId: !foodItemId && 'food.selectRequired',
  drinkItemId:
    !drinkItemId && (listOf(menu?.drinks).length > 0 ? 'food.drinkRequired' : 'food.noDrinkItems'),
});
