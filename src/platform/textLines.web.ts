import { Children, createElement, type CSSProperties, type ReactNode } from 'react';

const ISOLATED = /([\u2066-\u2068])([^\u2066-\u2069]*)\u2069/;
const STYLES: Record<string, CSSProperties> = {
  '\u2066': { unicodeBidi: 'isolate', direction: 'ltr' },
  '\u2067': { unicodeBidi: 'isolate', direction: 'rtl' },
  '\u2068': { unicodeBidi: 'plaintext' },
};

/**
 * A browser takes the direction from the style, that of isolated parts as well: whoever searches,
 * copies or checks the text finds it without invisible letters.
 */
export function directLines(content: ReactNode, _direction: 'rtl' | 'ltr'): ReactNode {
  if (typeof content === 'string') return styleIsolated(content);
  if (!Array.isArray(content) || !content.some(isMarked)) return content;
  return Children.map(content, (part) => (typeof part === 'string' ? styleIsolated(part) : part));
}

const isMarked = (part: unknown) => typeof part === 'string' && ISOLATED.test(part);

function styleIsolated(text: string): ReactNode {
  const found = ISOLATED.exec(text);
  if (!found) return text;
  const [whole, mark = '', inner] = found;
  return [
    text.slice(0, found.index),
    createElement('span', { key: 'isolated', style: STYLES[mark] }, inner),
    styleIsolated(text.slice(found.index + whole.length)),
  ];
}
