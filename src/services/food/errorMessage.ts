import { failureText } from '../../core/failureText';
import type { TextKey, Translate } from '../../core/i18n';
import { ownText } from '../../core/ownText';

/** What is said of a refusal, by the gateway's code. */
const CODE_TEXTS: Readonly<Record<string, TextKey | 'food.orderClosedHint'>> = {
  FOOD_DATE_INVALID: 'food.errors.dateInvalid',
  FOOD_ORDER_CLOSED: 'food.orderClosedHint',
  FOOD_EDIT_CLOSED: 'food.orderClosedHint',
  FOOD_CANCEL_CLOSED: 'food.orderClosedHint',
  FOOD_FIELDS_REQUIRED: 'food.selectRequired',
  FOOD_NO_DAY_PLAN: 'food.emptyNoWeekPlan',
  FOOD_RESTAURANT_NOT_TODAY: 'food.errors.restaurantNotToday',
  FOOD_RESTAURANT_NOT_FOUND: 'food.errors.restaurantNotFound',
  FOOD_ITEM_INVALID: 'food.errors.itemInvalid',
  FOOD_DRINK_REQUIRED: 'food.drinkRequired',
  FOOD_DRINK_INVALID: 'food.errors.drinkInvalid',
  FOOD_DAILY_LIMIT: 'food.dailyLimitReached',
  FOOD_ALREADY_ORDERED: 'food.errors.alreadyOrdered',
  FOOD_LEAVE_BLOCKED: 'food.leaveBlockedHint',
  FOOD_MISSION_BLOCKED: 'food.missionBlockedHint',
  FOOD_NOSHOW_BLOCKED: 'food.blockedHint',
  FOOD_ORDER_NOT_FOUND: 'food.errors.orderNotFound',
};

interface FoodFailure {
  code?: unknown;
  details?: { deadline?: string };
}

/** What a person reads when ordering, changing or cancelling lunch has failed. */
export function foodErrorMessage(
  t: Translate,
  failure: unknown,
  fallback: TextKey = 'food.submitError',
): string {
  const { code, details } = (failure ?? {}) as FoodFailure;
  const known = String(code ?? '');
  const key = Object.hasOwn(CODE_TEXTS, known) ? CODE_TEXTS[known] : undefined;
  if (!key) return failureText(failure, t(fallback));
  return key === 'food.orderClosedHint' ? t(key, { time: details?.deadline || '—' }) : t(key);
}

export const ordersNotLoaded = () =>
  ownText(['سفارش‌های شما بارگذاری نشد.', 'Could not load your orders.']);
