import { i18n } from './i18n';
import { isolate } from './twoScripts';

/**
 * For what people or the gateway wrote, wherever it stands in or as a text of ours: it keeps its own
 * direction, also line by line. `t` does this to its values. A name of digits only may come as a number.
 */
export const ownWords = (text: string | null | undefined): string =>
  isolate(String(text ?? ''), i18n.dir());
