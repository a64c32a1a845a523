import type { Feature } from '../../core/feature';
import { fieldOf } from '../../core/notificationItem';

export const foodNotificationTexts: Feature['notificationTexts'] = {
  food_restaurant_changed: (t, item) => ({
    title: t('food.notificationRestaurantChangedTitle'),
    body: t('food.notificationRestaurantChangedBody', { date: fieldOf(item, 'dateKey') }),
  }),
  food_arrived: (t, item) => ({
    title: t('food.notificationArrivedTitle'),
    body: t('food.notificationArrivedBody', {
      restaurant: fieldOf(item, 'restaurantName'),
      date: fieldOf(item, 'dateKey'),
    }),
  }),
  food_list_ready: (t, item) => ({
    title: t('food.notificationListReadyTitle'),
    body: t('food.notificationListReadyBody', { date: fieldOf(item, 'dateKey') }),
  }),
  food_order_cancelled_restaurant: (t, item) => ({
    title: t('food.notificationCancelledRestaurantTitle'),
    body: t('food.notificationCancelledRestaurantBody', {
      restaurant: fieldOf(item, 'restaurantName'),
      date: fieldOf(item, 'dateKey'),
    }),
  }),
  food_order_cancelled_item: (t, item) => ({
    title: t('food.notificationCancelledItemTitle'),
    body: t('food.notificationCancelledItemBody', {
      item: fieldOf(item, 'foodName') || fieldOf(item, 'drinkName'),
      restaurant: fieldOf(item, 'restaurantName'),
      date: fieldOf(item, 'dateKey'),
    }),
  }),
};
