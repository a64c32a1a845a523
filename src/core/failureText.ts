import { failureKindOf, isGone, type FailureKind } from '../gateway/failures';
import type { GatewayError } from '../gateway/transport';
import { i18n } from './i18n';
import { ownText } from './ownText';
import { ownWords } from './ownWords';

const KIND_TEXTS: Partial<Record<FailureKind, readonly [persian: string, english: string]>> = {
  offline: [
    'اینترنت در دسترس نیست. اتصال را بررسی کنید و دوباره تلاش کنید.',
    'Network error. Check connection and try again.',
  ],
  slow: [
    'پاسخی نرسید. اتصال را بررسی کنید و دوباره تلاش کنید.',
    'Request timeout. Check network and try again.',
  ],
  signedOut: [
    'زمان ورود شما به پایان رسیده است. دوباره وارد شوید.',
    'Your session has ended. Sign in again.',
  ],
};

/** A colleague may have been faster, which needs no English words. */
const GONE = ['این مورد دیگر پیدا نشد.', 'This is no longer there.'] as const;

const PERSIAN = /[آ-ی]/;

/**
 * What a person reads about a failure, in the app's language; `fallback` when it says nothing that
 * they would understand. Code that looks for words reads `failureMessage`.
 */
export function failureText(failure: unknown, fallback: string): string {
  const kind = failureKindOf(failure);
  const known = kind && KIND_TEXTS[kind];
  if (known) return ownText(known);
  // A fault of our own speaks to developers.
  if (failure instanceof TypeError) return fallback;
  const message = failureMessage(failure);
  const { messageFa, status, bare } = (failure ?? {}) as Partial<GatewayError>;
  // "Internal Server Error" is the way's own word.
  if (bare && fallback) return fallback;
  if (i18n.language === 'en' || !fallback) return ownWords(message) || fallback;
  if (messageFa) return messageFa;
  if (PERSIAN.test(message)) return ownWords(message);
  // A reason for which the gateway has no Persian words is still worth more than none.
  const isReason = kind === 'refused' && message && !(Number(status) >= 500);
  if (!isReason) return fallback;
  const isMissing = isGone(failure) && /\b(not found|no such)\b/i.test(message);
  return `${fallback}\n${isMissing ? ownText(GONE) : ownWords(message)}`;
}

/** The failure's own words, whatever their language; empty when it has none. */
export function failureMessage(failure: unknown): string {
  const message = (failure as { message?: unknown } | null | undefined)?.message;
  return message ? String(message) : '';
}
