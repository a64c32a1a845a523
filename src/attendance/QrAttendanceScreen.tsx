import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FButton } from '../core/cards';
import { useTranslation } from '../core/i18n';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { ScreenScrollLayout } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { toastError } from '../core/toast';
import { CameraPreview, useCameraPermission, useCameraPresent } from '../platform/camera';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { useAppSettings } from './AppSettingsProvider';
import { lockFaceForQrPunch, parseAttendanceQrPayload, punchByQr } from './qrPunch';

const WRONG_CODE_PAUSE_MS = 1500;

export function QrAttendanceScreen({ navigation }: ScreenProps<'QrAttendance'>) {
  const { t } = useTranslation();
  const { hasNfcPhone } = useAppSettings();
  const camera = useCameraPermission();
  const present = useCameraPresent('back');
  const [broken, setBroken] = useState(false);
  const { busy, failure, scan, rescan } = useScanner(
    useCallback(() => {
      // The employee may have left while the punch was under way.
      if (navigation.isFocused()) navigation.goBack();
    }, [navigation]),
  );

  const { granted, request } = camera;
  useEffect(() => {
    if (hasNfcPhone) {
      toastError(t('attendance.qrNotAllowed'));
      navigation.goBack();
      return;
    }
    if (granted === null) return;
    let open = true;
    if (!granted) void request().catch(() => {});
    void isLocalFaceSessionActive().then((active) => {
      if (open && !active) void lockFaceForQrPunch();
    });
    return () => {
      open = false;
    };
  }, [hasNfcPhone, granted, request, navigation, t]);

  if (hasNfcPhone) return <Waiting />;
  const needsPermission = granted === false || broken;
  return (
    <ScreenScrollLayout
      lead={{
        title: t('attendance.qrScanTitle'),
        subtitle: t('attendance.qrScanSubtitle'),
        icon: 'qr-code-outline',
      }}
      contentContainerStyle={styles.content}
    >
      <View style={styles.frame}>
        {needsPermission ? (
          <View style={styles.permission}>
            <AppText style={styles.permissionText}>{t('attendance.qrCameraPermission')}</AppText>
            <FButton
              icon="camera"
              label={t('attendance.qrGrantCamera')}
              onPress={() => {
                setBroken(false);
                void request().catch(() => {});
              }}
            />
          </View>
        ) : granted && present ? (
          <CameraPreview
            active
            position="back"
            style={StyleSheet.absoluteFill}
            onCode={scan}
            onError={() => setBroken(true)}
          />
        ) : (
          <Waiting />
        )}
        {!needsPermission && CORNERS.map((corner, index) => <View key={index} style={corner} />)}
        {busy && (
          <View style={styles.busy}>
            <ActivityIndicator
              size="large"
              color={colors.systemGreen}
              accessibilityLabel={t('common.loading')}
            />
          </View>
        )}
      </View>
      <AppText style={styles.hint}>{t('attendance.qrScanHint')}</AppText>
      {failure ? (
        <AppText accessibilityRole="alert" style={styles.failure}>
          {failure}
        </AppText>
      ) : null}
      <FButton icon="scan" label={t('attendance.qrRescan')} disabled={busy} onPress={rescan} />
    </ScreenScrollLayout>
  );
}

/** Deals with one code at a time; the camera reports the same one again and again. */
function useScanner(onDone: () => void) {
  const { t } = useTranslation();
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState('');
  const locked = useRef(false);
  const release = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(release.current), []);

  const scan = async (text: string) => {
    if (locked.current || !text) return;
    locked.current = true;
    const code = parseAttendanceQrPayload(text);
    if (!code) {
      setFailure(t('attendance.qrUnrecognized'));
      toastError(t('attendance.qrUnrecognized'));
      release.current = setTimeout(() => (locked.current = false), WRONG_CODE_PAUSE_MS);
      return;
    }
    setFailure('');
    setBusy(true);
    const result = await punchByQr(code);
    setBusy(false);
    setFailure(result.failure ?? '');
    if (result.done) onDone();
    else locked.current = false;
  };

  const rescan = () => {
    clearTimeout(release.current);
    locked.current = false;
    setFailure('');
  };

  return { busy, failure, scan: (text: string) => void scan(text), rescan };
}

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
  content: { gap: spacing.md, padding: spacing.screenPadding },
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
  permissionText: { ...typography.body, lineHeight: 28, textAlign: 'center' },
  waiting: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background,
  },
  busy: {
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
    lineHeight: 24,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  failure: { ...typography.subhead, lineHeight: 24, color: colors.systemRed, textAlign: 'center' },
});

const CORNERS = [styles.top, styles.bottom].flatMap((edge) =>
  [styles.left, styles.right].map((side) => [styles.corner, edge, side]),
);

export default QrAttendanceScreen;
