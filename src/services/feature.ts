/*
 * Gathers what the services contribute to the app into one Feature object: texts, routes, home
 * lines and notifications.
 */
import type { Feature } from '../core/feature';
import { evaluationTexts } from './evaluation/texts';
import { foodLine } from './food/homeLine';
import { foodTexts } from './food/texts';
import { meetingsLine } from './meetings/homeLine';
import { foodNotificationTexts } from './food/notificationTexts';
import { ceoMeetingTexts, meetingRoomTexts } from './meetings/texts';
import { servicesRoutes } from './routes';
import { sportTexts } from './sport/texts';
import { dataAssistantTexts } from './texts/dataAssistant';

export const services: Feature = {
  texts: {
    // Each namespace is a function, so its texts are handed over only when asked for.
    food: () => foodTexts,
    sport: () => sportTexts,
    evaluation: () => evaluationTexts,
    meetingRoom: () => meetingRoomTexts,
    ceoMeetingApp: () => ceoMeetingTexts,
    dataAssistant: () => dataAssistantTexts,
  },
  routes: servicesRoutes,
  // Food stands before meetings in this list.
  homeLines: () => [foodLine, meetingsLine],
  notificationTexts: foodNotificationTexts,
  pressedNotifications: { Food: () => ({ name: 'Food' }) },
};
