import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const food = service('food');

export const foodEndpoints = {
  getFoodAvailableDays: <T>(filter?: Filter) =>
    food.get<T>(path`/day-plans/available`, formQuery(filter)),
  getFoodOrderEligibility: <T>(filter?: Filter) =>
    food.get<T>(path`/orders/eligibility`, formQuery(filter)),
  getFoodRestaurantMenu: <T>(restaurantId: Id) =>
    food.get<T>(path`/restaurants/${restaurantId}/menu`),
  getMyFoodOrders: <T>(filter?: Filter) => food.get<T>(path`/orders/me`, formQuery(filter)),
  createFoodOrder: <T>(order: object) => food.post<T>(path`/orders`, order),
  updateFoodOrder: <T>(id: Id, order: object) => food.put<T>(path`/orders/${id}`, order),
  cancelFoodOrder: <T>(id: Id) => food.delete<T>(path`/orders/${id}`),
  getFoodNotifications: <T>(filter?: Filter) =>
    food.get<T>(path`/notifications/me`, formQuery(filter)),
  markFoodNotificationsRead: <T>(ids: readonly Id[]) =>
    food.post<T>(path`/notifications/read`, { ids }),
};
