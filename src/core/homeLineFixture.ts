import type { HomeLine, HomeRead, Known } from './homeLine';
import { i18n } from './i18n';

/** What a line says of the answers that its reads get; a read that fails stays unknown. */
export async function tell(line: HomeLine, now = Date.now()) {
  const values = new Map<HomeRead, unknown>();
  for (const read of line.reads) values.set(read, await read.load().catch(() => undefined));
  const known = ((read: HomeRead) => values.get(read)) as Known;
  const moment = { t: i18n.t, language: i18n.language, now };
  return {
    text: line.text(known, moment),
    color: line.color?.(known, moment),
    task: line.today?.text(known, moment),
  };
}
