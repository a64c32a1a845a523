export const foodTexts = {
  'food.statOpen': ['قابل سفارش', 'Open to order'],
  'food.statOrdered': ['سفارش‌شده', 'Ordered'],
  'food.statDays': ['روزهای برنامه', 'Scheduled days'],
  'food.todayBadge': ['امروز', 'Today'],
  'food.yourOrders': ['سفارش‌ها ({{count}}/{{max}})', 'Orders ({{count}}/{{max}})'],
  'food.addAnotherOrder': [
    'سفارش غذای دیگر ({{remaining}} باقی‌مانده)',
    'Add another meal ({{remaining}} left)',
  ],
  'food.dailyLimitReached': ['حداکثر سفارش روزانه پر شده است.', 'Daily order limit reached.'],
  'food.tapToOrder': ['برای سفارش بزنید', 'Tap to place order'],
  'food.status_ordered': ['سفارش ثبت شده', 'Ordered'],
  'food.status_partial': ['باز هم می‌توانید سفارش دهید', 'Partial — you can order more'],
  'food.status_open': ['باز', 'Open'],
  'food.status_closed': ['بسته', 'Closed'],
  'food.status_blocked': ['مسدود', 'Blocked'],
  'food.stepRestaurant': ['رستوران', 'Restaurant'],
  'food.stepMenu': ['منو', 'Menu'],
  'food.changeRestaurant': ['تغییر رستوران', 'Change restaurant'],
  'food.orderSummary': ['خلاصهٔ سفارش', 'Order summary'],
  'food.noFoodItems': ['غذایی در منو نیست', 'No food items on menu'],
  'food.noDrinkItems': ['نوشیدنی‌ای در منو نیست', 'No drink items on menu'],
  'food.deadlineHintDynamic': [
    'سفارش تا ساعت {{time}} همان روز (به وقت تهران) باز است.',
    'Orders open until {{time}} Tehran on each day.',
  ],
  'food.orderClosedHint': [
    'مهلت سفارش این روز گذشته است (بعد از {{time}}).',
    'Ordering closed for this day (after {{time}}).',
  ],
  'food.emptyDays': ['برای هیچ روزی رستورانی فعال نیست.', 'No days with active restaurants.'],
  'food.emptyDaysHint': [
    'ادمین باید در داشبورد: ۱) رستوران و منو بسازد ۲) در برنامهٔ هفته برای هر روز رستوران را فعال کند. بعد اینجا روزها و نام رستوران‌ها را می‌بینید.',
    'An admin must: 1) create restaurants and menus in the dashboard 2) enable restaurants per day in the week plan. Then days will appear here.',
  ],
  'food.emptyNoRestaurants': [
    'هنوز رستورانی در سیستم ثبت نشده. ادمین باید از داشبورد رستوران بسازد.',
    'No restaurants in the system yet. An admin must create them in the dashboard.',
  ],
  'food.emptyNoWeekPlan': [
    'رستوران هست ولی برای هیچ روزی برنامه نگذاشته‌اند. ادمین: داشبورد ← برنامهٔ هفته ← «فعال‌سازی همهٔ رستوران‌ها برای این هفته».',
    'Restaurants exist but no days are scheduled. Admin: dashboard → Week plan → Enable all restaurants for this week.',
  ],
  'food.loadDaysError': [
    'برنامهٔ غذا بارگذاری نشد. اتصال یا دسترسی خود را بررسی کنید.',
    'Could not load the food schedule. Check connection or access.',
  ],
  'food.noRestaurants': ['رستورانی تعیین نشده', 'No restaurants assigned'],
  'food.newOrder': ['ثبت سفارش', 'Place order'],
  'food.editOrder': ['ویرایش سفارش', 'Edit order'],
  'food.cancelOrder': ['لغو سفارش', 'Cancel order'],
  'food.cancelOrderTitle': ['لغو سفارش غذا', 'Cancel food order'],
  'food.cancelOrderConfirm': [
    'سفارش این روز حذف شود؟ بعداً تا قبل از مهلت می‌توانید دوباره ثبت کنید.',
    "Remove this day's order? You can order again before the deadline.",
  ],
  'food.cancelOrderSuccess': ['سفارش لغو شد', 'Order cancelled'],
  'food.cancelOrderError': ['لغو سفارش ناموفق بود', 'Could not cancel order'],
  'food.pickRestaurant': ['رستوران', 'Restaurant'],
  'food.pickFood': ['غذا', 'Food'],
  'food.pickDrink': ['نوشیدنی', 'Drink'],
  'food.confirmOrder': ['تأیید سفارش', 'Confirm order'],
  'food.selectRequired': ['رستوران و غذا را انتخاب کنید.', 'Select restaurant and food.'],
  'food.drinkRequired': ['نوشیدنی را انتخاب کنید.', 'Select a drink.'],
  'food.submitSuccess': ['سفارش ثبت شد.', 'Order saved.'],
  'food.submitError': ['ثبت سفارش ناموفق بود.', 'Could not save order.'],
  'food.blockedHint': [
    'سفارش غذا به‌دلیل غیبت مسدود است. با ادمین تماس بگیرید.',
    'Food ordering is blocked (no-show). Contact admin.',
  ],
  'food.leaveBlockedHint': [
    'به‌دلیل مرخصی تأییدشده که بعد از ۱۴ ادامه دارد، امروز نمی‌توانید سفارش دهید.',
    'Approved leave that continues after 14:00 blocks ordering for this day.',
  ],
  'food.missionBlockedHint': [
    'چون امروز در مأموریت هستید، نمی‌توانید غذای دفتر سفارش دهید.',
    "You're on a mission today, so you can't order office food.",
  ],
  'food.errors.dateInvalid': ['تاریخ درست نیست.', 'Invalid date.'],
  'food.errors.restaurantNotToday': [
    'این رستوران برای این روز فعال نیست.',
    'This restaurant is not available for that day.',
  ],
  'food.errors.restaurantNotFound': ['رستوران پیدا نشد.', 'Restaurant not found.'],
  'food.errors.itemInvalid': [
    'غذای انتخاب‌شده در منوی این رستوران نیست.',
    'Selected dish is not valid for this restaurant.',
  ],
  'food.errors.drinkInvalid': ['نوشیدنی انتخاب‌شده در منو نیست.', 'Selected drink is not valid.'],
  'food.errors.alreadyOrdered': [
    'برای این روز قبلاً سفارش ثبت کرده‌اید.',
    'You already have an order for this day.',
  ],
  'food.errors.orderNotFound': ['سفارش پیدا نشد.', 'Order not found.'],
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
  'food.noDrinkOption': ['بدون نوشیدنی', 'No drink'],
  'food.backToRestaurants': ['بازگشت به رستوران‌ها', 'Back to restaurants'],
  'food.orderTitle': ['سفارش ناهار', 'Lunch order'],
  'food.labelDrink': ['نوشیدنی', 'Drink'],
  'food.labelFood': ['غذا', 'Food'],
  'food.deadlineHint': [
    'سفارش فقط تا پایان مهلت هر روز ممکن است.',
    "You can order until each day's deadline.",
  ],
  'food.stepConfirm': ['تأیید سفارش', 'Confirm order'],
  'food.yourOrder': ['سفارش شما', 'Your order'],
  'food.hubText': [
    'روز را انتخاب کنید و ناهارتان را سفارش دهید.',
    'Pick a day and order your lunch.',
  ],
  'food.hubTitle': ['ناهار', 'Lunch'],
  'food.headerSubtitle': ['سفارش ناهار روزهای آینده', 'Lunch orders for the coming days'],
  'food.loadError': ['اطلاعات ناهار دریافت نشد.', 'Could not load lunch.'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    food: typeof foodTexts;
  }
}
