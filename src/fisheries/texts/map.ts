/** The maps on which farms are shown and placed. */
export const mapTexts = {
  'fisheries.map.title': ['نقشهٔ مزرعه‌ها', 'Farms map'],
  'fisheries.map.tapHint': ['برای تعیین محل، روی نقشه بزنید', 'Tap the map to set location'],
  'fisheries.map.done': ['تأیید محل', 'Confirm location'],
  'fisheries.map.notConfigured': [
    'کلید نقشهٔ نشان هنوز تنظیم نشده',
    'Neshan map key is not configured yet',
  ],
  'fisheries.map.neshan': ['نشان', 'Neshan'],
  'fisheries.map.satellite': ['ماهواره‌ای', 'Satellite'],
  'fisheries.map.light': ['روشن', 'Light'],
  'fisheries.map.night': ['شب', 'Night'],
  'fisheries.map.fullscreen': ['تمام‌صفحه', 'Full screen'],
} as const;
