import { service } from '../service';
import type { RefreshAnswer } from '../transport';
import { path, type Id, type Path } from '../url';

const authentication = service('authentication');

export interface UserOrganization {
  _id?: string;
  id?: string;
  name?: string;
}

/**
 * The signed-in employee. While the gateway can't be reached after a restart, only the token is
 * known, so every field may be missing.
 */
export interface SessionUser {
  _id?: string;
  id?: string;
  name?: string;
  fullName?: string;
  phone?: string;
  email?: string;
  role?: string;
  /** Preferred to `role` where present. */
  roleSlug?: string;
  permissions?: string[];
  organizations?: UserOrganization[];
  /** Counts when `organizations` is empty. */
  organizationIds?: string[];
  missionJobSlugs?: string[];
  missionShebas?: (string | { label?: string; value?: string })[];
  shebaMission?: string;
  locked?: boolean;
  token?: string;
}

/** An IBAN that mission money may go to. */
export interface StoredSheba {
  value: string;
  label?: string;
}

export interface PaymentChange {
  /** The whole list: what it lacks is removed. */
  missionShebas?: StoredSheba[];
}

interface SignIn extends RefreshAnswer {
  user?: SessionUser;
  locked?: boolean;
  error?: string;
  message?: string;
}

const asCode = (code?: string | null) => (code ?? '').trim().toUpperCase();

/** Signing in starts a session, so it neither carries a token nor refreshes one. */
const signIn = (at: Path, body: object) =>
  authentication.send<SessionUser, SignIn>('POST', at, {
    body: JSON.stringify(body),
    anonymous: true,
  });

export const authenticationEndpoints = {
  login: (credentials: object) => signIn(path`/login`, credentials),
  requestLoginOtp: (phone: string) => signIn(path`/login/otp/request`, { phone }),
  loginWithOtp: (phone: string, otp: string) => signIn(path`/login/otp`, { phone, otp }),
  getMe: () => authentication.get<SessionUser>(path`/me`),
  setUserLanguage: (language: 'fa' | 'en') =>
    authentication.post(path`/language`, { language }).catch(() => null),
  updateMyPayment: (payment: PaymentChange = {}) =>
    authentication.put<SessionUser>(path`/me/payment`, payment),
  approveDesktopPairing: (pairingId: Id, code?: string | null) =>
    authentication.post(path`/desktop/pairing/${pairingId}/approve`, { code: asCode(code) }),
  approveDesktopPairingByCode: (code?: string | null) =>
    authentication.post(path`/desktop/pairing/approve-by-code`, { code: asCode(code) }),
};
