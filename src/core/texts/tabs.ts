/**
 * Labels of the five tabs, part of the frame texts; the inbox key reads "Page" in English.
 */
export const tabsTexts = {
  'tabs.home': ['خانه', 'Home'],
  'tabs.attendance': ['حضور', 'Attendance'],
  'tabs.chats': ['چت', 'Chats'],
  'tabs.inbox': ['پیج', 'Page'],
  'tabs.more': ['بیشتر', 'More'],
} as const;
