import { Children, type ReactNode } from 'react';

const MARKS = { rtl: '\u200F', ltr: '\u200E' };

/**
 * Android lets the first letter of each line decide its direction, so that a Persian sentence that
 * begins with "NFC" would run from the left. An invisible letter of the right direction goes first.
 */
export function directLines(content: ReactNode, direction: 'rtl' | 'ltr'): ReactNode {
  const mark = MARKS[direction];
  const afterBreaks = (part: ReactNode) =>
    typeof part === 'string' ? part.replace(/\n/g, `\n${mark}`) : part;
  if (typeof content === 'string') return content && mark + afterBreaks(content);
  const parts = Children.map(content, afterBreaks);
  return parts?.length ? [mark, ...parts] : null;
}
