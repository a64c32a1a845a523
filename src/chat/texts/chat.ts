export const chatTexts = {
  'chat.title': ['چت', 'Chats'],
  'chat.newChat': ['چت جدید', 'New chat'],
  'chat.newGroup': ['گروه جدید', 'New group'],
  'chat.groupCall': ['تماس گروهی', 'Group call'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    chat: typeof chatTexts;
  }
}
