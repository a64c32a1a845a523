/** Tells which of a room's players the user is. It proves nothing: the signature isn't checked. */
export function userIdFromJwt(token: unknown): string {
  const [, payload] = typeof token === 'string' ? token.split('.') : [];
  if (payload === undefined) return '';
  try {
    const base64 = payload.replaceAll('-', '+').replaceAll('_', '/');
    const padded = base64.padEnd(Math.ceil(base64.length / 4) * 4, '=');
    const claims = JSON.parse(atob(padded)) as Record<string, unknown> | null;
    return String(claims?.id ?? claims?._id ?? claims?.sub ?? '');
  } catch {
    return '';
  }
}
