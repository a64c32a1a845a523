import { formatDateJalali } from '../../core/dates';
import type { Feature } from '../../core/feature';
import { i18n } from '../../core/i18n';
import { fieldOf } from '../../core/notificationItem';
import type { UnifiedInboxItem } from '../../gateway/endpoints/notifications';

export const foodNotificationTexts: Feature['notificationTexts'] = {
  food_restaurant_changed: (t, item) => ({
    title: t('food.notificationRestaurantChangedTitle'),
    body: t('food.notificationRestaurantChangedBody', { date: dayOf(item) }),
  }),
  food_arrived: (t, item) => ({
    title: t('food.notificationArrivedTitle'),
    body: t('food.notificationArrivedBody', {
      restaurant: fieldOf(item, 'restaurantName'),
      date: dayOf(item),
    }),
  }),
  food_list_ready: (t, item) => ({
    title: t('food.notificationListReadyTitle'),
    body: t('food.notificationListReadyBody', { date: dayOf(item) }),
  }),
  food_order_cancelled_restaurant: (t, item) => ({
    title: t('food.notificationCancelledRestaurantTitle'),
    body: t('food.notificationCancelledRestaurantBody', {
      restaurant: fieldOf(item, 'restaurantName'),
      date: dayOf(item),
    }),
  }),
  food_order_cancelled_item: (t, item) => ({
    title: t('food.notificationCancelledItemTitle'),
    body: t('food.notificationCancelledItemBody', {
      item: fieldOf(item, 'foodName') || fieldOf(item, 'drinkName'),
      restaurant: fieldOf(item, 'restaurantName'),
      date: dayOf(item),
    }),
  }),
};

function dayOf(item: UnifiedInboxItem): string {
  const day = fieldOf(item, 'dateKey');
  return (i18n.language === 'fa' && formatDateJalali(day)) || day;
}
