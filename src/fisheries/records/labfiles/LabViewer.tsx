/*
 * Loads the viewer page in a web view and hands it one document. The page may announce that it is
 * ready, or stay silent; both ways lead to the same feeding step, which runs once at most. Refs
 * carry what must survive renders without causing them: the page's handle, whether it was fed,
 * whether this view still stands, and the waiting timer.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { LAB_VIEWER_URL } from '../../../gateway/config';
import { WebView, type WebViewHandle } from '../../../platform/webView';
import { injectPreviewPayload } from './feedViewer';
import type { ViewerKind } from './preview';

interface LabViewerProps {
  kind: ViewerKind;
  base64: string;
  label: string;
  /** The page itself couldn't be had. */
  onFailed: () => void;
}

/** A page that doesn't say when it is ready gets the document this long after it has loaded. */
const READY_PATIENCE_MS = 400;

/** A document in the organisation's own viewer page, which the app feeds. */
export function LabViewer({ kind, base64, label, onFailed }: LabViewerProps) {
  const { t } = useTranslation();
  const page = useRef<WebViewHandle>(null);
  // Set once the document has been handed over. The component doesn't reset it, so another
  // document needs a fresh mount.
  const fed = useRef(false);
  const shown = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [loading, setLoading] = useState(true);
  useEffect(() => {
    // Set again here because React's strict mode runs the cleanup and then the effect once more in
    // development; the flag would otherwise stay false.
    shown.current = true;
    return () => {
      shown.current = false;
      clearTimeout(timer.current);
    };
  }, []);

  const feed = () => {
    // The ready message and the timer can both come, in either order; the second one ends here.
    if (fed.current || !page.current) return;
    fed.current = true;
    // The check goes along so that the handover can ask whether the view still stands.
    void injectPreviewPayload(page.current, kind, base64, () => shown.current);
  };
  return (
    <View style={styles.fill}>
      <WebView
        ref={page}
        url={LAB_VIEWER_URL}
        label={label}
        style={styles.page}
        onMessage={(text) => {
          if (isReady(text)) feed();
        }}
        onLoad={() => {
          setLoading(false);
          // If the ready message has come before, this later call does nothing.
          timer.current = setTimeout(feed, READY_PATIENCE_MS);
        }}
        onError={onFailed}
      />
      {loading ? (
        <View style={styles.cover}>
          <ActivityIndicator
            size="large"
            color={F_ACCENT}
            accessibilityLabel={t('common.loading')}
          />
        </View>
      ) : null}
    </View>
  );
}

function isReady(text: string): boolean {
  try {
    // The text 'null' is valid JSON and parses to null, hence the optional access.
    return (JSON.parse(text) as { type?: string } | null)?.type === 'ready';
  } catch {
    // A message that isn't JSON is no ready signal, and mustn't throw inside the message handler.
    return false;
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: '#fff' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
