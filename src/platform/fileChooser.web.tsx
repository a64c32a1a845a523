import { useEffect, useRef } from 'react';
import chooserScript from './fileChooser.page.js';
import { MOST_BYTES, type FileChooserProps } from './fileChooserTypes';

declare global {
  interface Window {
    chooseFiles?: (tell: (text: string) => void, mostBytes: number) => () => void;
  }
}

/** In the app's own page: a browser opens no chooser for a frame that came after the tap. */
export function FileChooser({ onMessage }: FileChooserProps) {
  const hear = useRef(onMessage);
  useEffect(() => {
    hear.current = onMessage;
  });
  useEffect(() => {
    if (!window.chooseFiles) new Function(chooserScript)();
    const takeAway = window.chooseFiles?.((text) => hear.current(text), MOST_BYTES);
    return () => {
      hear.current = () => {};
      takeAway?.();
    };
  }, []);
  return null;
}
