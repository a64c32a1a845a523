import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Runs a script inside the page; before the page has loaded it is lost. */
  run: (script: string) => void;
}

type Page =
  | {
      html: string;
      /** An origin for the page alone. Only with one does it have a `localStorage`. */
      baseUrl?: string;
      url?: undefined;
    }
  | { url: string; html?: undefined; baseUrl?: undefined };

/**
 * A page that is nobody's but its own: it reaches neither the app nor the phone's files, and stays
 * where it is when a link or a script wants to lead away.
 */
export type WebViewProps = Page & {
  ref?: Ref<WebViewHandle>;
  style?: StyleProp<ViewStyle>;
  label?: string;
  /** Texts that the page hands to `window.ReactNativeWebView.postMessage`; absent without this. */
  onMessage?: (text: string) => void;
  /** People may hand files to the page. */
  takesFiles?: boolean;
  onLoad?: () => void;
  /** The description may be empty. */
  onError?: (description: string) => void;
  /** What the browser's page keeps of its storage, under these very names of the app's own. */
  keptKeys?: readonly string[];
};
