export const foodTexts = {
  'food.notificationRestaurantChangedTitle': [
    'برنامهٔ رستوران‌ها تغییر کرد',
    'Restaurant plan changed',
  ],
  'food.notificationRestaurantChangedBody': [
    'رستوران‌های {{date}} تغییر کرد. لطفاً دوباره سفارش دهید.',
    'Restaurants changed for {{date}}. Please order again.',
  ],
  'food.notificationArrivedTitle': ['غذا رسید', 'Food arrived'],
  'food.notificationArrivedBody': [
    'غذای {{restaurant}} برای {{date}} رسید.',
    '{{restaurant}} food for {{date}} has arrived.',
  ],
  'food.notificationListReadyTitle': ['لیست سفارش غذا', 'Food order list'],
  'food.notificationListReadyBody': [
    'لیست سفارش‌های {{date}} نهایی شد.',
    'Orders for {{date}} are finalized.',
  ],
  'food.notificationCancelledRestaurantTitle': ['رستوران سرویس ندارد', 'Restaurant unavailable'],
  'food.notificationCancelledRestaurantBody': [
    '{{restaurant}} امروز ({{date}}) سرویس ندارد. لطفاً دوباره سفارش دهید.',
    '{{restaurant}} is not serving today ({{date}}). Please order again.',
  ],
  'food.notificationCancelledItemTitle': ['غذا موجود نیست', 'Dish unavailable'],
  'food.notificationCancelledItemBody': [
    '{{item}} در {{restaurant}} ({{date}}) موجود نیست. سفارش را عوض کنید.',
    '{{item}} is not available at {{restaurant}} ({{date}}). Please change your order.',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    food: typeof foodTexts;
  }
}
