import { i18n } from '../../core/i18n';
import { keepTalking } from '../../platform/notifications';

/** Who is on the line: a group call may go on while a colleague rings. */
const names = new Map<'call' | 'groupCall', string>();

/**
 * Keeps a call going while people look at something else or lock the phone, and tells them of it;
 * without a name it is over.
 */
export function showOngoingCall(kind: 'call' | 'groupCall', name: string | undefined): void {
  if (name === undefined) names.delete(kind);
  else names.set(kind, name);
  const [shown] = names.values();
  const title = i18n.t('call.ongoing');
  keepTalking(
    shown === undefined
      ? null
      : {
          id: 'velm-ongoing-call',
          channel: {
            id: 'velm_ongoing_call',
            name: title,
            importance: 'low',
            sound: false,
            vibration: false,
          },
          title,
          body: shown,
        },
  );
}
