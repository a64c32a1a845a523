/** People set their phones wrong; this is how far the gateway's clock is ahead. */
let aheadMs = 0;

/** The gateway's time as far as its last answer told it, in epoch ms. */
export const gatewayTime = (): number => Date.now() + aheadMs;

export function noteGatewayTime(stamp: string | null): void {
  const ahead = Date.parse(stamp ?? '') - Date.now();
  if (!Number.isNaN(ahead)) aheadMs = ahead;
}
