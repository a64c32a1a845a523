import { failureMessage, failureText } from '../core/failureText';
import type { Translate } from '../core/i18n';
import type { PageLocation, PageRequest } from '../gateway/endpoints/paging';

export const unreadCount = (pages: readonly PageRequest[]): number =>
  pages.filter(({ readAt }) => !readAt).length;

export function senderName({ fromUserId }: PageRequest, t: Translate): string {
  const sender = typeof fromUserId === 'object' ? fromUserId : null;
  return sender?.name || sender?.phone || sender?.email || t('page.someone');
}

export function placeText(location: PageLocation | null | undefined, t: Translate): string {
  const place = location?.workPlaceName || location?.campusLabel || location?.area;
  return !place || place === 'unknown' ? t('page.locationUnknown') : place;
}

/** The server refuses senders who are not at work in words of its own. */
export function refusedPageText(failure: unknown, t: Translate): string {
  return /present|allowed/.test(failureMessage(failure))
    ? t('page.cannotPageMessage')
    : failureText(failure, t('page.sendError'));
}
