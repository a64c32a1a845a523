const POLICY = "script-src 'none'; object-src 'none'; frame-src 'none'; form-action 'none'";

/**
 * The same page, in which nothing runs: it holds what colleagues wrote, and the phone also opens it
 * to print it.
 */
export function withoutScripts(html: string): string {
  // The policy has to come before all else, but without its document type a page is laid out anew.
  const type = /<!doctype[^>]*>/i.exec(html)?.[0] ?? '';
  return `${type}<meta http-equiv="Content-Security-Policy" content="${POLICY}">${html}`;
}
