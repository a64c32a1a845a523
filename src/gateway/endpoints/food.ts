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

/** What the employee may order for one day; what is absent hinders nothing. */
export interface FoodOrderEligibility {
  canOrder?: boolean;
  /** Barred for not having come for an ordered lunch. */
  blocked?: boolean;
  missionBlocked?: boolean;
  leaveBlocked?: boolean;
  canAddOrder?: boolean;
  remainingOrders?: number | null;
  maxDailyOrders?: number;
  userOrderDeadlineHour?: number | null;
  userOrderDeadlineMinute?: number | null;
}

export interface FoodMenuItem {
  _id?: string;
  name?: string;
}

export interface FoodRestaurantMenu {
  foods?: FoodMenuItem[];
  drinks?: FoodMenuItem[];
}

export interface FoodOrderRequest {
  date: string;
  restaurantId: string;
  foodItemId: string;
  drinkItemId: string;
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
    food.get<FoodOrderEligibility>(path`/orders/eligibility`, formQuery(filter)),
  getFoodRestaurantMenu: (restaurantId: Id) =>
    food.get<FoodRestaurantMenu>(path`/restaurants/${restaurantId}/menu`),
  getMyFoodOrders: (filter?: Filter) =>
    food.get<FoodOrderRecord[], { meta?: OrdersMeta }>(path`/orders/me`, formQuery(filter)),
  createFoodOrder: (order: FoodOrderRequest) => food.post<FoodOrderRecord>(path`/orders`, order),
  updateFoodOrder: (id: Id, order: FoodOrderRequest) =>
    food.put<FoodOrderRecord>(path`/orders/${id}`, order),
  cancelFoodOrder: (id: Id) => food.delete<FoodOrderRecord>(path`/orders/${id}`),
  getFoodNotifications: (filter?: Filter) => food.get(path`/notifications/me`, formQuery(filter)),
  markFoodNotificationsRead: (ids: readonly Id[]) => food.post(path`/notifications/read`, { ids }),
};
