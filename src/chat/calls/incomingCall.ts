import type { IncomingCallRecord } from '../../gateway/endpoints/calls';

export const callIdOf = ({ _id, callId }: IncomingCallRecord): string =>
  String(_id ?? callId ?? '');

/** Empty where the gateway names the caller only by id. */
export function callerName({ fromUserId: from }: IncomingCallRecord): string {
  if (!from || typeof from !== 'object') return '';
  return from.name || from.phone || from.email || '';
}
