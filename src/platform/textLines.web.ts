/*
 * Prepares text for the browser without adding direction marks. Only strings with isolated parts
 * change: their parts that carry a direction become bdi elements.
 */
import { Children, createElement, type ReactNode } from 'react';
import { isolatedParts } from './browser/isolatedParts';

/** A browser takes the direction from the page, that of isolated parts as well. */
export function directLines(content: ReactNode, _direction: 'rtl' | 'ltr'): ReactNode {
  if (typeof content === 'string') return styleIsolated(content);
  // Children.map builds a new, rekeyed array, so content without such a string skips it and comes
  // back untouched.
  if (!Array.isArray(content) || !content.some(isMarked)) return content;
  return Children.map(content, (part) => (typeof part === 'string' ? styleIsolated(part) : part));
}

/**
 * This character closes an isolate, so finding it is enough to tell.
 */
const isMarked = (part: unknown) => typeof part === 'string' && part.includes('\u2069');

function styleIsolated(text: string): ReactNode {
  if (!isMarked(text)) return text;
  return isolatedParts(text).map(({ text: part, dir }, index) =>
    dir ? createElement('bdi', { key: index, dir }, part) : part,
  );
}
