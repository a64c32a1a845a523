/*
 * Shows one document before it is printed or shared, with chips for the paper size and buttons to
 * leave, print or share. The state comes from usePrintFlow, and the component turns it into one of
 * three views: a full-screen spinner, a full-screen notice with a retry, or the page itself. Print
 * and share differ only in the job function they pass to handOver, which fetches the page again
 * before it runs that function.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PaperSize } from '../../platform/documentShare';
import { WebView } from '../../platform/webView';
import { Row } from '../Row';
import { AppText } from '../AppText';
import { Button } from '../Button';
import { Chip } from '../Chip';
import { useTranslation } from '../i18n';
import { FullScreenNotice } from '../FullScreenNotice';
import { ScreenLead } from '../ScreenLead';
import { ScreenStickyHeader } from '../ScreenScrollLayout';
import { colors, spacing, typography } from '../theme';
import { useLargeText } from '../useLargeText';
import { printPage, sharePdf } from './printJob';
import type { PrintKind } from './printKind';
import { usePrintFlow } from './usePrintFlow';

const PAPERS: PaperSize[] = ['a4', 'a5'];

interface PrintScreenProps {
  kind: PrintKind;
  id: string | undefined;
}

/** The preview of a document that the gateway lays out, to print it or to share it as a PDF. */
export function PrintScreen(props: PrintScreenProps) {
  // The key mounts a new Preview for each id. Loading leaves the last page in state, so without
  // the key the former document would stay on the screen while the next one is fetched.
  return <Preview key={props.id} {...props} />;
}

function Preview({ kind, id }: PrintScreenProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  // The page is the last one that loaded, and it outlives a reload. `loading` covers each fetch,
  // also the one that handOver makes, while `busy` covers a whole print or share.
  const { page, loading, busy, error, choosePaper, handOver, fail, retry } = usePrintFlow(kind, id);
  const isLarge = useLargeText();
  const { accent } = kind;
  // Shared by the failure notice and the button row, so both go back in the same way.
  const leave = {
    label: t(kind.leave),
    onPress: () => navigation.goBack(),
  };

  // This takes the whole screen only while there is no page yet. It has to come before the check
  // for failures, which would otherwise take the missing page of a first load for an error. With a
  // page in hand, as on a change from a4 to a5, the old one stays under a veil instead.
  if (loading && !page) {
    return (
      <FullScreenNotice
        icon={<ActivityIndicator size="large" color={accent} />}
        text={t('common.loading')}
      />
    );
  }
  // An error hides even a page that has loaded, as when the WebView reports a failure through
  // `fail`. Retrying clears the error, so an earlier page comes back at once, veiled until the new
  // one arrives.
  if (error || !page) {
    return (
      <FullScreenNotice alert text={error || t('common.error')}>
        <Button label={t('common.retry')} accent={accent} onPress={retry} />
        <Button {...leave} kind="plain" />
      </FullScreenNotice>
    );
  }
  // The active chip follows the paper of the page on show, not the last press: when a5 can't be
  // fetched, a4 stays marked. The WebView is keyed by paper, so another size mounts a new one,
  // while fetching the same size again keeps it.
  return (
    <View style={styles.screen}>
      <ScreenStickyHeader>
        <ScreenLead
          // The page needs the room.
          oneLine={isLarge}
          title={t(kind.title)}
          subtitle={t(kind.lead)}
          accent={accent}
        />
      </ScreenStickyHeader>
      <View style={[styles.body, { paddingBottom: bottom + spacing.md }]}>
        {kind.onlyA4 ? null : (
          <Row style={styles.row}>
            <AppText style={styles.paperLabel}>{t('correspondence.printPageSize')}</AppText>
            {PAPERS.map((paper) => (
              <Chip
                key={paper}
                label={paper.toUpperCase()}
                active={paper === page.paper}
                disabled={busy || loading}
                accent={accent}
                onPress={() => choosePaper(paper)}
              />
            ))}
          </Row>
        )}
        <View style={styles.preview}>
          <WebView
            key={page.paper}
            html={page.html}
            label={t(kind.documentTitle)}
            style={styles.page}
            onError={fail}
          />
          {loading ? (
            <View style={styles.veil}>
              <ActivityIndicator color={accent} accessibilityLabel={t('common.loading')} />
            </View>
          ) : null}
        </View>
        <Row style={[styles.row, styles.actions]}>
          <Button {...leave} kind="plain" disabled={busy} />
          <View style={styles.action}>
            <Button
              label={t('correspondence.printOnly')}
              icon="print-outline"
              accent={accent}
              busy={busy}
              disabled={loading}
              onPress={() => void handOver(printPage)}
            />
          </View>
          <View style={styles.action}>
            <Button
              label={t('correspondence.shareOnly')}
              kind="tinted"
              accent={accent}
              disabled={busy || loading}
              onPress={() => void handOver(sharePdf)}
            />
          </View>
        </Row>
      </View>
    </View>
  );
}

/**
 * The veil lies over the whole preview and lets the old page shine through. The preview clips its
 * content, or the page would cover the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  body: {
    flex: 1,
    gap: spacing.sm,
    paddingHorizontal: spacing.screenPadding,
    paddingTop: spacing.sm,
  },
  row: { alignItems: 'center', gap: spacing.xs },
  paperLabel: { ...typography.subhead, flex: 1, color: colors.secondaryLabel },
  preview: { flex: 1, overflow: 'hidden', borderRadius: 12, backgroundColor: '#fff' },
  page: { flex: 1, backgroundColor: '#fff' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  // Large labels go on in the next line.
  actions: { flexWrap: 'wrap' },
  action: { flexGrow: 1 },
});
