import { useEffect } from 'react';

/** The events by which a screen that changed data tells the other mounted screens to reload. */
export const AppEvent = {
  ATTENDANCE: 'attendance.changed',
  MISSION: 'mission.changed',
  LEAVE: 'leave.changed',
  FOOD: 'food.changed',
  FINANCE: 'finance.changed',
  CORRESPONDENCE: 'correspondence.changed',
  EVALUATION: 'evaluation.changed',
  TELECOM: 'telecom.changed',
  LEGAL: 'legal.changed',
  PETTY_CASH: 'pettyCash.changed',
  SPORT: 'sport.changed',
  /** Somebody paged the employee. */
  PAGE: 'page.received',
  /** The screen in front is asked for again, as by the notification of a change. */
  ASKED_AGAIN: 'screen.askedAgain',
} as const;

export type AppEvent = (typeof AppEvent)[keyof typeof AppEvent];

/** Informational only: listeners reload whatever it holds. */
export type AppEventPayload = {
  action?: string;
  id?: string;
  accountId?: string;
  type?: 'enter' | 'exit';
  source?: 'nfc' | 'qr';
};

export type AppEventHandler = (payload: AppEventPayload) => void;

const handlersByEvent = new Map<string, Set<AppEventHandler>>();

export function emitAppEvent(event: AppEvent | '', payload: AppEventPayload = {}): void {
  for (const handler of [...(handlersByEvent.get(event) ?? [])]) {
    try {
      handler(payload);
    } catch {
      // One broken listener must not keep the others from reloading.
    }
  }
}

/** Returns the action that ends the subscription. An empty event subscribes nothing. */
export function onAppEvent(
  event: AppEvent | '',
  handler: AppEventHandler | null | undefined,
): () => void {
  if (!event || typeof handler !== 'function') return () => {};
  const handlers = handlersByEvent.get(event) ?? new Set();
  handlersByEvent.set(event, handlers.add(handler));
  return () => {
    handlers.delete(handler);
    if (handlers.size === 0 && handlersByEvent.get(event) === handlers) {
      handlersByEvent.delete(event);
    }
  };
}

/** Subscribes for as long as the calling screen is mounted, also while another one covers it. */
export function useAppEvent(
  event: AppEvent | '',
  handler: AppEventHandler | null | undefined,
): void {
  useEffect(() => onAppEvent(event, handler), [event, handler]);
}
