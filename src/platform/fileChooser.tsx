/*
 * Shows a small web page whose button opens the file chooser, and turns what it reads into cache
 * files. The page posts "reading", then one file; each is written to the cache before sendNext()
 * asks for another, until "end" hands the whole list to onChosen. The step only decides what is
 * visible, while the page itself stays mounted throughout.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import script from './fileChooser.page.js';
import style from './fileChooser.page.css';
import { MOST_BYTES, type FileChooserProps } from './fileChooserTypes';
import { cacheFileUri, writeBase64 } from './files';
import type { PickedItem } from './photoTypes';
import { WebView, type WebViewHandle } from './webView';

/**
 * The shapes that fileChooser.page.js posts; a change on either side needs the same on the other.
 */
type PageMessage =
  | { kind: 'reading' }
  | { kind: 'end' }
  | { kind: 'file'; name: string; type: string; base64: string }
  | { kind: 'failed'; reason: 'too_large' | 'read_failed' };

/**
 * Script and style are written into the page because its policy lets it load nothing from
 * elsewhere.
 */
const pageWith = (label: string) => `<!DOCTYPE html><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'">
<meta name="viewport" content="width=device-width, initial-scale=1"><style>${style}</style></head>
<body><button></button><input type="file" multiple hidden>
<script>${script}
window.offerFiles(${JSON.stringify(label)}, ${MOST_BYTES});</script></body>`;

/** A button for the system's file chooser, which only a web page's file field opens without a library. */
export function FileChooser({ label, opening, reading, onChosen, onFailed }: FileChooserProps) {
  const page = useRef<WebViewHandle>(null);
  // Built on the first render alone, so a later label doesn't change the page's html.
  const [html] = useState(() => pageWith(label));
  // Filled in place without a setter, since a new file changes nothing on the screen.
  const [files] = useState<PickedItem[]>([]);
  const [step, setStep] = useState<'opening' | 'ready' | 'reading'>('opening');

  const hear = async (message: PageMessage) => {
    // "end" also comes when the user cancels the chooser; the list is then empty if nothing was
    // read before.
    if (message.kind === 'reading') setStep('reading');
    else if (message.kind === 'end') onChosen(files);
    else if (message.kind === 'failed') onFailed(message.reason);
    else {
      const { name, type, base64 } = message;
      // The count keeps names apart within one millisecond: the first file ends in -0, the second
      // in -1.
      const uri = cacheFileUri(`chosen-${Date.now()}-${files.length}`);
      await writeBase64(uri, base64);
      files.push({ uri, type, fileName: name });
      // Asked for only after the write, so the page doesn't send a second file while this one is
      // still held as text.
      page.current?.run('sendNext()');
    }
  };
  return (
    <>
      {step === 'opening' ? opening : null}
      {step === 'reading' ? reading : null}
      <View style={step === 'ready' ? styles.button : styles.hidden}>
        <WebView
          ref={page}
          html={html}
          label={label}
          takesFiles
          style={styles.page}
          onLoad={() => setStep('ready')}
          onMessage={(text) =>
            // Whoever has left the page meanwhile wants to hear nothing of it.
            void hear(JSON.parse(text) as PageMessage).catch(
              () => page.current && onFailed('read_failed'),
            )
          }
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  button: { height: 52 },
  // It has to stay: only the page can read the files.
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  page: { flex: 1, backgroundColor: 'transparent' },
});
