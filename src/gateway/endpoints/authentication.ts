import { service } from '../service';
import type { RefreshAnswer } from '../transport';
import { path, type Id, type Path } from '../url';

const authentication = service('authentication');

interface LoginExtras<User> extends RefreshAnswer {
  user?: User;
  locked?: boolean;
}

const asCode = (code?: string | null) => (code ?? '').trim().toUpperCase();

/** Signing in starts a session, so it neither carries a token nor refreshes one. */
const signIn = <User>(at: Path, body: object) =>
  authentication.send<User, LoginExtras<User>>('POST', at, {
    body: JSON.stringify(body),
    anonymous: true,
  });

export const authenticationEndpoints = {
  login: <User>(credentials: object) => signIn<User>(path`/login`, credentials),
  requestLoginOtp: (phone: string) => signIn<unknown>(path`/login/otp/request`, { phone }),
  loginWithOtp: <User>(phone: string, otp: string) =>
    signIn<User>(path`/login/otp`, { phone, otp }),
  getMe: <User>() => authentication.get<User>(path`/me`),
  setUserLanguage: (language: 'fa' | 'en') =>
    authentication.post<unknown>(path`/language`, { language }).catch(() => null),
  updateMyPayment: <User>(payment: object = {}) =>
    authentication.put<User>(path`/me/payment`, payment),
  approveDesktopPairing: <T>(pairingId: Id, code?: string | null) =>
    authentication.post<T>(path`/desktop/pairing/${pairingId}/approve`, { code: asCode(code) }),
  approveDesktopPairingByCode: <T>(code?: string | null) =>
    authentication.post<T>(path`/desktop/pairing/approve-by-code`, { code: asCode(code) }),
};
