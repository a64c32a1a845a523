/*
 * Shows a square picture from the back camera and passes the codes read in it to the caller. The
 * frame holds one of three things: a request for permission, the live preview, or a spinner until
 * both the permission and the camera are there. An error of the preview leads back to the request,
 * whose button clears the error and asks again. Codes are neither filtered nor remembered here, so
 * the caller has to cope with repeats.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CameraPreview, useCameraPresent } from '../platform/camera';
import type { CameraPermission } from '../platform/cameraPermission';
import { AppText } from './AppText';
import { Button } from './Button';
import { useTranslation, type TextKey } from './i18n';
import { colors, spacing, typography } from './theme';

interface CodeScannerProps {
  camera: CameraPermission;
  /** Gets every code in front of the camera, the same one again and again. */
  onCode: (text: string) => void;
  /** Dims the picture while a code is dealt with. */
  busy?: boolean;
  /**
   * Translation keys, not finished words; they are looked up at each render.
   */
  texts: Record<'permission' | 'grant' | 'hint', TextKey>;
}

/** Reads QR codes for as long as it is shown. */
export function CodeScanner({ camera, onCode, busy, texts }: CodeScannerProps) {
  const { t } = useTranslation();
  const { granted, request } = camera;
  const present = useCameraPresent('back');
  // Set when the preview reports an error, even though the permission may have been granted.
  const [broken, setBroken] = useState(false);
  // Compared with `false` itself: while `granted` is merely unset, the spinner shows and not the
  // request.
  const needsPermission = granted === false || broken;
  // Clearing `broken` first lets the preview mount again where the permission was there all along.
  // A rejected request is dropped, and the prompt stays for as long as `granted` is false.
  const ask = () => {
    setBroken(false);
    void request().catch(() => {});
  };
  return (
    <>
      <View style={styles.frame}>
        {needsPermission ? (
          <View style={styles.permission}>
            <AppText style={styles.permissionText}>{t(texts.permission)}</AppText>
            <Button icon="camera" label={t(texts.grant)} onPress={ask} />
          </View>
        ) : granted && present ? (
          <CameraPreview
            active
            position="back"
            style={StyleSheet.absoluteFill}
            onCode={onCode}
            onError={() => setBroken(true)}
          />
        ) : (
          <Waiting />
        )}
        {!needsPermission && CORNERS.map((corner, index) => <View key={index} style={corner} />)}
        {busy && <Waiting />}
      </View>
      <AppText style={styles.hint}>{t(texts.hint)}</AppText>
    </>
  );
}

/**
 * Stands in place of the picture before it can start, and over it while `busy`; the preview stays
 * mounted underneath, so codes may still arrive then.
 */
function Waiting() {
  const { t } = useTranslation();
  return (
    <View style={styles.waiting}>
      <ActivityIndicator
        size="large"
        color={colors.systemGreen}
        accessibilityLabel={t('common.loading')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    maxWidth: 420,
    aspectRatio: 1,
    alignSelf: 'center',
    marginTop: spacing.md,
    overflow: 'hidden',
    borderRadius: 28,
    backgroundColor: colors.card,
  },
  permission: { flex: 1, justifyContent: 'center', gap: spacing.md, padding: spacing.lg },
  permissionText: { ...typography.body, textAlign: 'center' },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  corner: { position: 'absolute', width: 44, height: 44, borderColor: colors.systemGreen },
  top: { top: 28, borderTopWidth: 4 },
  bottom: { bottom: 28, borderBottomWidth: 4 },
  left: { left: 28, borderLeftWidth: 4 },
  right: { right: 28, borderRightWidth: 4 },
  hint: {
    ...typography.subhead,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
});

/**
 * Two edges times two sides give four brackets: top left, top right, bottom left, bottom right. It
 * reads `styles` as the module loads and so must stay below it; the fixed order is why an index
 * will do as the key.
 */
const CORNERS = [styles.top, styles.bottom].flatMap((edge) =>
  [styles.left, styles.right].map((side) => [styles.corner, edge, side]),
);
