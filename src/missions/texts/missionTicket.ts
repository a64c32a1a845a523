/**
 * Supplies the Persian and English wording of the ticket chat: writing and sending messages,
 * closing the ticket, and the failures of each. The title needs both a mission and a city value.
 * The confirmation warns that closing ends new messages, so it belongs before the closing call.
 */
export const missionTicketTexts = {
  'missionTicket.sendError': ['ارسال پیام ناموفق بود', 'Failed to send message.'],
  'missionTicket.missionNotFound': ['مأموریت پیدا نشد', 'Mission not found.'],
  'missionTicket.closeTicket': ['بستن تیکت', 'Close ticket'],
  'missionTicket.closeConfirm': [
    'بعد از بستن امکان ارسال پیام جدید نیست. مطمئن هستید؟',
    'After closing you cannot send new messages. Are you sure?',
  ],
  'missionTicket.close': ['بستن', 'Close'],
  'missionTicket.closeError': ['بستن تیکت ناموفق بود', 'Failed to close ticket.'],
  'missionTicket.chatTitle': [
    'چت تیکت – {{mission}} – {{city}}',
    'Ticket chat – {{mission}} – {{city}}',
  ],
  'missionTicket.messagePlaceholder': ['پیام… (Enter برای ارسال)', 'Message... (Enter to send)'],
  'missionTicket.sendButton': ['ارسال', 'Send'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    missionTicket: typeof missionTicketTexts;
  }
}
