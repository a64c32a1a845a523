/*
 * Shows a file in a full-screen window, with buttons to save it or open it in another app. The
 * body tries several ways of drawing in a fixed order; each that fails sets a flag, and the next
 * render moves on to the following one. The window stands as long as the parent gives a preview,
 * and fetching, saving and opening are left to the parent's callbacks. What the preview carries (a
 * picture address, a path, encoded content) decides which ways are open to it.
 */
import { useState } from 'react';
import { Image, Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FEmpty } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { ModalToastLayer } from '../../../core/toast';
import { Icon, type IconName } from '../../../platform/Icon';
import { useDisplayUri } from '../../../platform/useDisplayUri';
import { iconOf } from './labFile';
import { isNativePdfAvailable, LabNativePdfPreview } from './LabNativePdfPreview';
import { LabViewer } from './LabViewer';
import { previewKindForInject, type LabFilePreview } from './preview';
import { Waiting } from './Waiting';

interface PreviewModalProps {
  preview: LabFilePreview | undefined;
  /** The file is still being fetched. */
  loading: boolean;
  /** A copy is being saved or handed over. */
  busy: boolean;
  onClose: () => void;
  onOpenExternal: () => void;
  onDownload: () => void;
}

/** A file over the whole screen, and what else can be done with it. */
export function PreviewModal({ preview, onClose, ...rest }: PreviewModalProps) {
  // A native modal lies above the rest of the app, so it gets its own toast layer; messages about
  // saving would otherwise be hidden behind it.
  return (
    <Modal
      visible={preview !== undefined}
      statusBarTranslucent
      animationType="slide"
      onRequestClose={onClose}
    >
      {preview ? <PreviewWindow preview={preview} onClose={onClose} {...rest} /> : null}
      <ModalToastLayer />
    </Modal>
  );
}

/**
 * Inside the window the preview is certain, because the modal renders it just when there is one.
 */
type PreviewWindowProps = PreviewModalProps & { preview: LabFilePreview };

function PreviewWindow(props: PreviewWindowProps) {
  const { preview, loading, busy, onClose, onOpenExternal, onDownload } = props;
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  // Saving and opening both need a copy on the phone, so the buttons wait for its path as well as
  // for running work. Closing stays possible throughout.
  const inactive = loading || busy || !preview.filePath;
  // The body's key is the file's path: another file mounts it afresh, which clears the failure
  // flags of the one before.
  return (
    <View style={[styles.window, { paddingTop: top, paddingBottom: Math.max(bottom, spacing.md) }]}>
      <Row style={styles.head}>
        <HeadButton icon="close" label={t('common.close')} onPress={onClose} />
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {ownWords(preview.name)}
        </AppText>
        <HeadButton
          icon="download-outline"
          label={t('fisheries.labFiles.download')}
          disabled={inactive}
          onPress={onDownload}
        />
      </Row>
      <View style={styles.body}>
        {loading ? (
          <View style={styles.waiting}>
            <Waiting text={t('fisheries.labFiles.previewLoading')} />
          </View>
        ) : (
          <PreviewBody key={preview.filePath} preview={preview} />
        )}
      </View>
      <Button
        label={t('fisheries.labFiles.openInApp')}
        icon="open-outline"
        accent={F_ACCENT}
        disabled={inactive}
        onPress={onOpenExternal}
      />
      <Button
        kind="outlined"
        label={t('fisheries.labFiles.download')}
        icon="download-outline"
        disabled={inactive}
        onPress={onDownload}
      />
    </View>
  );
}

/** The first way that works: a picture, the phone's own drawing, the viewer page, or words. */
function PreviewBody({ preview }: { preview: LabFilePreview }) {
  const { t } = useTranslation();
  const { kind, name, filePath, uri, fileBase64 } = preview;
  // The flags go from false to true and not back, so a way that failed isn't tried again for this
  // file and the steps below can't loop.
  const [nativeFailed, setNativeFailed] = useState(false);
  const [viewerFailed, setViewerFailed] = useState(false);
  const [imageFailed, setImageFailed] = useState(false);
  const viewerKind = previewKindForInject(kind);
  // A picture address wins whatever the kind says.
  if (uri && !imageFailed) {
    return <WholeImage uri={uri} label={name} onFailed={() => setImageFailed(true)} />;
  }
  // Take a PDF with a path and encoded content but no picture address: it is drawn by the phone
  // here. If that fails, the next render passes on to the viewer page, and if that fails too, to
  // the words at the end.
  if (kind === 'pdf' && filePath && !nativeFailed && isNativePdfAvailable()) {
    return <LabNativePdfPreview filePath={filePath} onFailed={() => setNativeFailed(true)} />;
  }
  // The viewer page takes the content itself, not a path, so without encoded content this way is
  // left out.
  if (viewerKind && fileBase64 && !viewerFailed) {
    return (
      <LabViewer
        kind={viewerKind}
        base64={fileBase64}
        label={name}
        onFailed={() => setViewerFailed(true)}
      />
    );
  }
  // The last resort can't fail: it names the file and hints at opening it elsewhere, which the
  // button below the body does.
  return (
    <View style={styles.waiting}>
      <FEmpty
        icon={iconOf({ name })}
        label={ownWords(name)}
        hint={t('fisheries.labFiles.previewExternalHint')}
      />
    </View>
  );
}

interface WholeImageProps {
  uri: string;
  label: string;
  /** The file is damaged, or of a kind that the phone doesn't know. */
  onFailed: () => void;
}

function WholeImage({ uri, label, onFailed }: WholeImageProps) {
  // There may be no address to show yet; the image then gets undefined, since its source doesn't
  // accept null.
  const address = useDisplayUri(uri);
  return (
    <Image
      accessibilityLabel={label}
      source={{ uri: address ?? undefined }}
      resizeMode="contain"
      onError={onFailed}
      style={styles.image}
    />
  );
}

interface HeadButtonProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The disabled state goes to the accessibility properties as well as to the press handling, so a
 * screen reader is told what the fading shows.
 */
function HeadButton({ icon, label, disabled, onPress }: HeadButtonProps) {
  return (
    <Pressable
      {...buttonA11y(label, { disabled })}
      disabled={disabled}
      onPress={onPress}
      style={[styles.headButton, disabled && styles.inactive]}
    >
      <Icon name={icon} size={22} color={colors.label} />
    </Pressable>
  );
}

/**
 * The buttons at both ends of the head have equal width, which keeps the name between them
 * centred.
 */
const styles = StyleSheet.create({
  window: {
    flex: 1,
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.background,
  },
  head: { gap: spacing.sm, paddingTop: spacing.xs },
  headButton: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.card,
  },
  inactive: { opacity: 0.45 },
  name: { ...typography.headline, flex: 1, textAlign: 'center' },
  body: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  image: { flex: 1 },
});
