import { toLatinDigits } from '../core/digits';
import type { MainRoutes } from '../core/navigation/MainRoutes';

/** What the desktop app's QR code holds. */
export interface DesktopPairingPayload {
  pairingId: string;
  code: string;
  gatewayBase?: string;
  deviceName?: string;
}

/** A desktop that waits to be let in. */
export interface PairingRequest {
  pairingId?: string;
  code: string;
  deviceName?: string;
}

const PAYLOAD_TYPE = 'velm-desktop-pairing';
const SHORTEST_CODE = 6;
export const LONGEST_CODE = 12;

const cleanCode = (code: unknown): string => toLatinDigits(code).trim().toUpperCase();
const optionalText = (value: unknown): string | undefined => (value ? String(value) : undefined);

/** Reads a scanned code; null for any other code. */
export function parsePairingPayload(text: unknown): DesktopPairingPayload | null {
  if (typeof text !== 'string') return null;
  let content: Record<string, unknown> | null;
  try {
    content = JSON.parse(text.trim());
  } catch {
    return null;
  }
  if (content?.type !== PAYLOAD_TYPE || !content.pairingId || !content.code) return null;
  return {
    pairingId: String(content.pairingId),
    code: cleanCode(content.code),
    gatewayBase: optionalText(content.gatewayBase),
    deviceName: optionalText(content.deviceName),
  };
}

/** The request that a notification brings; null when the screen was opened without one. */
export function requestOfRoute(params: MainRoutes['DesktopPairing']): PairingRequest | null {
  const pairingId = optionalText(params?.pairingId);
  const code = cleanCode(params?.code);
  return pairingId || code ? { pairingId, code, deviceName: params?.deviceName } : null;
}

/** The typed code as the server knows it; null when it can't be one. */
export function typedPairingCode(typed: string): string | null {
  const code = cleanCode(typed);
  return code.length < SHORTEST_CODE ? null : code;
}
