import { idOf } from '../../core/idOf';
import type { FoodDayPlan, FoodOrderRecord } from '../../gateway/endpoints/food';

export function isFoodOrderDelivered(
  day: FoodDayPlan | null | undefined,
  order: FoodOrderRecord | null | undefined,
): boolean {
  const restaurant = idOf(order?.restaurantId);
  if (!day || !restaurant) return false;
  return (day.restaurantArrivedIds ?? []).some((arrived) => idOf(arrived) === restaurant);
}
