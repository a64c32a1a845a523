import type { Feature } from '../core/feature';
import { foodLine } from './food/homeLine';
import { meetingsLine } from './meetings/homeLine';
import { foodNotificationTexts } from './food/notificationTexts';
import { servicesRoutes } from './routes';
import { foodTexts } from './texts/food';
import { evaluationTexts } from './texts/evaluation';
import { dataAssistantTexts } from './texts/dataAssistant';

export const services: Feature = {
  texts: {
    food: () => foodTexts,
    evaluation: () => evaluationTexts,
    dataAssistant: () => dataAssistantTexts,
  },
  routes: servicesRoutes,
  homeLines: () => [foodLine, meetingsLine],
  notificationTexts: foodNotificationTexts,
  pressedNotifications: { Food: () => ({ name: 'Food' }) },
};
