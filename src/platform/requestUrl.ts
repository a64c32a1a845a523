/** The address that a request for `url` really goes to. */
export function requestUrl(url: string): string {
  return url;
}
