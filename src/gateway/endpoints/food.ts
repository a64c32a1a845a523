import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const food = service('food');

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

interface DayPlansMeta {
  /** Until when lunch of the day can be ordered; 11:00 where they are absent. */
  userOrderDeadlineHour?: number | null;
  userOrderDeadlineMinute?: number | null;
  setupHint?: 'no_restaurants' | 'no_week_plan' | null;
}

interface OrdersMeta {
  /** Whether the employee may not order. */
  blocked?: boolean;
  maxDailyOrders?: number;
}

export const foodEndpoints = {
  getFoodAvailableDays: (filter?: Filter) =>
    food.get<FoodDayPlan[], { meta?: DayPlansMeta }>(path`/day-plans/available`, formQuery(filter)),
  getFoodOrderEligibility: (filter?: Filter) =>
    food.get(path`/orders/eligibility`, formQuery(filter)),
  getFoodRestaurantMenu: (restaurantId: Id) => food.get(path`/restaurants/${restaurantId}/menu`),
  getMyFoodOrders: (filter?: Filter) =>
    food.get<FoodOrderRecord[], { meta?: OrdersMeta }>(path`/orders/me`, formQuery(filter)),
  createFoodOrder: (order: object) => food.post(path`/orders`, order),
  updateFoodOrder: (id: Id, order: object) => food.put(path`/orders/${id}`, order),
  cancelFoodOrder: (id: Id) => food.delete(path`/orders/${id}`),
  getFoodNotifications: (filter?: Filter) => food.get(path`/notifications/me`, formQuery(filter)),
  markFoodNotificationsRead: (ids: readonly Id[]) => food.post(path`/notifications/read`, { ids }),
};
