/** People set their phones wrong; this is how far the gateway's clock is ahead, once it is known. */
let aheadMs: number | undefined;

export const knowsGatewayTime = (): boolean => aheadMs !== undefined;

/** What the gateway's clock shows, as far as its last answer told, when the phone's shows `at`. */
export const gatewayTime = (at = Date.now()): number => at + (aheadMs ?? 0);

export function noteGatewayTime(stamp: string | null): void {
  const ahead = Date.parse(stamp ?? '') - Date.now();
  if (!Number.isNaN(ahead)) aheadMs = ahead;
}
