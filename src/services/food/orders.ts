/** An id, or the record itself. */
export type FoodReference = string | { _id?: string; name?: string } | null;

/** One planned lunch day. */
export interface FoodDayPlan {
  _id?: string;
  date?: string;
  dateKey?: string;
  restaurantIds?: { _id?: string; name?: string }[];
  /** Ordering is open unless this is false. */
  canOrder?: boolean;
  /** The restaurants whose food is here. */
  restaurantArrivedIds?: FoodReference[] | null;
}

export interface FoodOrderRecord {
  _id?: string;
  date?: string;
  restaurantId?: FoodReference;
  foodItemId?: FoodReference;
  drinkItemId?: FoodReference;
}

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
