import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './webViewTypes';

const originOf = (url: string) => /^https:\/\/[^/]+\//i.exec(url)?.[0];

/** Where links, scripts and redirects may lead: an address within its own site, a text nowhere. */
function mayLoad(target: string, { url, baseUrl }: WebViewProps): boolean {
  if (url === undefined) return target === 'about:blank' || target === baseUrl;
  const site = originOf(url);
  return site !== undefined && target.startsWith(site);
}

export type * from './webViewTypes';

export function WebView(props: WebViewProps) {
  const { html, url, baseUrl = '', ref, style, label, takesFiles } = props;
  const { onMessage, onLoad, onError } = props;
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(
    ref,
    () => ({ run: (script) => view.current?.injectJavaScript(`${script}\n;true;`) }),
    [],
  );
  return (
    <NativeWebView
      ref={view}
      source={url === undefined ? { html, baseUrl } : { uri: url }}
      style={style}
      accessibilityLabel={label}
      // The library hands addresses outside its list to other apps, so ours alone decides.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={(request) => mayLoad(request.url, props)}
      setSupportMultipleWindows={false}
      allowFileAccess={takesFiles}
      mixedContentMode="never"
      nestedScrollEnabled
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onLoad={onLoad}
      onError={(event) => {
        // The library's own English error page would cover the view.
        event.preventDefault();
        onError?.(event.nativeEvent.description);
      }}
      onHttpError={({ nativeEvent }) => onError?.(`HTTP ${nativeEvent.statusCode}`)}
      onRenderProcessGone={() => onError?.('')}
    />
  );
}
