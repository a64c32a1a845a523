/*
 * Draws a PDF through the phone's native module and stacks the pages as images. An effect starts
 * the drawing for a path and width, adds each page to the state as it arrives, and tells the
 * parent through onFailed when nothing can be shown. One flag per run stops the loop and silences
 * late results once the file changes or the view goes.
 */
import { useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { F_ACCENT } from '../../../core/cards';
import { failureMessage } from '../../../core/failureText';
import { useTranslation } from '../../../core/i18n';
import { plainPath } from '../../../platform/filePath';
import { nativeModule } from '../../../platform/nativeModules';
import type { PdfPage } from '../../../platform/nativeModuleTypes';
import { useDisplayUri } from '../../../platform/useDisplayUri';

/**
 * A file of 55 pages shows its first 40; the loop stops there.
 */
const MOST_PAGES = 40;
/**
 * Upper limit for the width asked of the module: a window 412 wide gives 388 after the margins,
 * one 1200 wide gives 900.
 */
const WIDEST = 900;
const MARGINS = 24;

/**
 * One of the three signs is enough here. The drawing needs both methods and throws when either is
 * absent, which then reaches onFailed.
 */
export function isNativePdfAvailable(): boolean {
  const native = nativeModule('LabPdfModule');
  return Boolean(native?.available || native?.getPageCount || native?.renderPage);
}

/** Tells each page as soon as it is drawn, until `isWanted` says no. */
async function drawPages(
  path: string,
  width: number,
  onPage: (page: PdfPage) => void,
  isWanted: () => boolean,
): Promise<void> {
  const native = nativeModule('LabPdfModule');
  if (!native?.getPageCount || !native.renderPage || !path) {
    throw new Error('native_pdf_unavailable');
  }
  // A count that is missing or not a number becomes 0 and is treated as an empty file.
  const count = Number((await native.getPageCount(path)).pageCount) || 0;
  if (count < 1) throw new Error('empty_pdf');
  let drawn = false;
  // Asked before each page, so leaving the preview costs at most the page being drawn at that
  // moment.
  for (let index = 0; index < Math.min(count, MOST_PAGES) && isWanted(); index += 1) {
    const page = await native.renderPage(path, index, width);
    // A page that gives no picture is skipped; the file fails just when no page gave one.
    if (!page?.uri) continue;
    drawn = true;
    onPage(page);
  }
  if (!drawn) throw new Error('no_pages_rendered');
}

interface LabNativePdfPreviewProps {
  filePath: string;
  /** Hears why the phone can't draw the file. */
  onFailed: (code: string) => void;
}

/** A PDF as pictures of its first pages, drawn by the phone. */
export function LabNativePdfPreview({ filePath, onFailed }: LabNativePdfPreviewProps) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  // Taken once at the first render. Turning the phone would otherwise change the width and start
  // the whole drawing again.
  const [width] = useState(Math.min(window.width - MARGINS, WIDEST));
  const [pages, setPages] = useState<readonly PdfPage[]>([]);
  const [loading, setLoading] = useState(true);
  // Holds the newest callback, so a parent that passes a new function at each render doesn't
  // restart the effect.
  const failed = useRef(onFailed);
  useEffect(() => {
    failed.current = onFailed;
  });

  useEffect(() => {
    let current = true;
    const isWanted = () => current;
    // A page may arrive after the run has been given up; it is then dropped and can't mix with
    // those of the next file.
    const show = (page: PdfPage) => current && setPages((before) => [...before, page]);
    setPages([]);
    setLoading(true);
    // After a failure the spinner stays, since the parent is expected to put something else in
    // this place.
    drawPages(plainPath(filePath), width, show, isWanted).then(
      () => current && setLoading(false),
      (failure) => current && failed.current(failureMessage(failure) || 'pdf_render_failed'),
    );
    return () => {
      current = false;
    };
  }, [filePath, width]);

  return (
    <ScrollView contentContainerStyle={styles.pages}>
      {pages.map((page) => (
        <PageImage key={page.uri} page={page} />
      ))}
      {loading ? (
        <View style={pages.length ? null : styles.first}>
          <ActivityIndicator
            size={pages.length ? 'small' : 'large'}
            color={F_ACCENT}
            accessibilityLabel={t('common.loading')}
          />
        </View>
      ) : null}
    </ScrollView>
  );
}

/**
 * Without both measures the page takes a ratio of 0.7, upright like a usual sheet of paper.
 */
function PageImage({ page: { uri, width, height } }: { page: PdfPage }) {
  const address = useDisplayUri(uri);
  return (
    <Image
      source={{ uri: address ?? undefined }}
      style={[styles.page, { aspectRatio: width && height ? width / height : 0.7 }]}
    />
  );
}

const styles = StyleSheet.create({
  pages: { flexGrow: 1, gap: 10, padding: 10 },
  first: { flex: 1, justifyContent: 'center' },
  page: { width: '100%', borderRadius: 10, backgroundColor: '#fff' },
});
