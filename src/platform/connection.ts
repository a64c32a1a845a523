/** Hears of a lost connection where the HTTP client itself doesn't; on the phone it does. */
export function onConnectionLost(_handler: () => void): () => void {
  return () => {};
}
