import { onNotificationPress } from '../platform/notifications';

type PressData = Record<string, string>;
type PressHandler = (data: PressData) => void;

/** One kind of press: a slot for whoever routes it, and the subscription that feeds the slot. */
function pressFamily(concerns: (screen: string) => boolean) {
  let handler: PressHandler | null = null;
  return {
    setHandler: (next: PressHandler | null) => {
      handler = next;
    },
    register: (): (() => void) => {
      try {
        return onNotificationPress((data) => {
          if (concerns(data.screen ?? '')) handler?.(data);
        });
      } catch {
        return () => {};
      }
    },
  };
}

const inbox = pressFamily((screen) => screen !== '');
const food = pressFamily((screen) => screen === 'Food');
const projects = pressFamily((screen) => screen === 'Projects');

/** Hears every press that names a screen, those of food and projects among them. */
export const setUnifiedInboxPressHandler = inbox.setHandler;
export const registerUnifiedInboxPressListener = inbox.register;

export function setFoodNotificationPressHandler(handler: (() => void) | null): void {
  food.setHandler(handler && (() => handler()));
}
export const registerFoodNotificationPressListener = food.register;

export const setPmNotificationPressHandler = projects.setHandler;
export const registerPmNotificationPressListener = projects.register;
