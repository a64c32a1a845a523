import { useState } from 'react';

/** A code that wasn't seen for so long has left the camera's view. */
const OUT_OF_VIEW_MS = 1500;

function createView() {
  let seen = { text: '', until: 0 };
  return {
    /** True when the code has just come into view, and not again until it has left it. */
    comes(text: string): boolean {
      const isNew = text !== seen.text || Date.now() >= seen.until;
      seen = { text, until: Date.now() + OUT_OF_VIEW_MS };
      return isNew;
    },
    /** For a camera that has yet to start again: the last code may still be in front of it. */
    holdOver(ms: number): void {
      seen.until = Date.now() + ms + OUT_OF_VIEW_MS;
    },
    /** Makes every code a new one. */
    forget(): void {
      seen.text = '';
    },
  };
}

/** The camera reports a code again and again, also one that was just dealt with. */
export const useCodeInView = () => useState(createView)[0];
