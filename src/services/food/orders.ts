import type { FoodDayPlan, FoodOrderRecord, FoodReference } from '../../gateway/endpoints/food';

export function foodReferenceId(reference: FoodReference | undefined): string {
  return String((typeof reference === 'object' ? reference?._id : reference) ?? '');
}

export function isFoodOrderDelivered(
  day: FoodDayPlan | null | undefined,
  order: FoodOrderRecord | null | undefined,
): boolean {
  const restaurant = foodReferenceId(order?.restaurantId);
  if (!day || !restaurant) return false;
  return (day.restaurantArrivedIds ?? []).some(
    (arrived) => foodReferenceId(arrived) === restaurant,
  );
}
