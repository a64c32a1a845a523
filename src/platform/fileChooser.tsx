import { WebView } from 'react-native-webview';
import chooserScript from './fileChooser.page.js';
import { MOST_BYTES, type FileChooserProps } from './fileChooserTypes';

const PAGE = `<!DOCTYPE html><meta charset="utf-8"><body><script>${chooserScript}
window.chooseFiles((text) => window.ReactNativeWebView.postMessage(text), ${MOST_BYTES});</script></body>`;

/** Opens the system's file chooser, which only a web page's file field does without a library. */
export function FileChooser({ onMessage }: FileChooserProps) {
  return (
    <WebView
      source={{ html: PAGE }}
      originWhitelist={['*']}
      allowFileAccess
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      style={{ width: 1, height: 1, opacity: 0 }}
    />
  );
}
