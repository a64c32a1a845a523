import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { framedPage, type PageReport } from './browser/framedPage';
import { requestUrl } from './requestUrl';
import type { WebViewProps } from './webViewTypes';

/** How wide phones lay out a page that doesn't say it knows about them. */
const DESKTOP_WIDTH = 980;

export type * from './webViewTypes';

/** The page runs in a frame of no origin, and a script in front of it stands for the phone's side. */
export function WebView(props: WebViewProps) {
  const { html, url, baseUrl, ref, style, label } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const [box, setBox] = useState({ width: 0, height: 0 });
  const [page, setPage] = useState({ document: '', width: 0 });

  useEffect(() => {
    let current = true;
    const show = (source: string, address: string | undefined) => {
      if (!current) return;
      const { onMessage, keptKeys = [] } = latest.current;
      const kept = keptKeys.map((key) => [key, localStorage.getItem(key)] as const);
      setPage({
        width: /<meta[^>]+viewport/i.test(source) ? 0 : DESKTOP_WIDTH,
        document: framedPage(source, {
          address,
          hasBridge: onMessage !== undefined,
          storage: address === undefined ? null : kept.filter(([, text]) => text !== null),
        }),
      });
    };
    if (url === undefined) show(html, baseUrl);
    else {
      fetchPage(url).then(
        ({ source, address }) => show(source, address),
        (error: Error) => current && latest.current.onError?.(error.message),
      );
    }
    return () => {
      current = false;
    };
  }, [html, url, baseUrl]);

  useEffect(() => {
    const hear = ({ source, data }: MessageEvent<PageReport>) => {
      if (!source || source !== frame.current?.contentWindow) return;
      const { onLoad, onMessage, keptKeys = [] } = latest.current;
      if (data.kind === 'message') onMessage?.(data.text);
      if (data.kind === 'keep' && keptKeys.includes(data.key)) {
        localStorage.setItem(data.key, data.text);
      }
      if (data.kind === 'load') onLoad?.();
      if (data.kind === 'width') setPage((now) => ({ ...now, width: data.width }));
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      // A page of no origin can't be addressed by name.
      run: (script) => frame.current?.contentWindow?.postMessage({ run: script }, '*'),
    }),
    [],
  );

  const scale = Math.min(1, box.width / (page.width || box.width));
  return (
    <View style={[styles.box, style]} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
      {page.document && box.width > 0 ? (
        <iframe
          ref={frame}
          title={label ?? ''}
          sandbox="allow-scripts"
          srcDoc={page.document}
          style={{
            position: 'absolute',
            left: 0,
            top: 0,
            width: box.width / scale,
            height: box.height / scale,
            transform: `scale(${scale})`,
            transformOrigin: '0 0',
            border: 0,
          }}
        />
      ) : null}
    </View>
  );
}

async function fetchPage(url: string): Promise<{ source: string; address: string }> {
  const answer = await fetch(requestUrl(url));
  if (!answer.ok) throw new Error(`HTTP ${answer.status}`);
  return { source: await answer.text(), address: answer.url };
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden', backgroundColor: '#fff' } });
