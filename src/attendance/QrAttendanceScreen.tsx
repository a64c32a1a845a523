/*
 * Reads an attendance QR code with the camera and turns it into a punch. CodeScanner passes the
 * text to the hook's scan, which parses it, sends it through punchByQr and leaves the screen once
 * the result says done; otherwise the failure appears below the camera. Meanwhile an effect asks
 * for the camera where needed, and calls lockFaceForQrPunch if no local face session is active.
 * Where hasNfcPhone is set, the employee is sent back with a toast.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../core/Button';
import { CodeScanner } from '../core/CodeScanner';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { useTranslation } from '../core/i18n';
import { useLeaveScreen } from '../core/navigation/useLeaveScreen';
import { ScreenScrollLayout } from '../core/ScreenScrollLayout';
import { ProblemText } from '../core/readOut';
import { colors, spacing, typography } from '../core/theme';
import { toastError } from '../core/toast';
import { useCodeInView } from '../core/useCodeInView';
import { useCameraPermission } from '../platform/camera';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { useAppSettings } from './AppSettingsProvider';
import { lockFaceForQrPunch, parseAttendanceQrPayload, punchByQr } from './qrPunch';

const WRONG_CODE_PAUSE_MS = 1500;

export function QrAttendanceScreen() {
  const { t } = useTranslation();
  const { hasNfcPhone } = useAppSettings();
  const camera = useCameraPermission();
  const { goBack } = useLeaveScreen();
  const { busy, failure, scan, rescan } = useScanner(goBack);

  const { granted, request } = camera;
  useEffect(() => {
    if (hasNfcPhone) {
      toastError(t('attendance.qrNotAllowed'));
      goBack();
      return;
    }
    // Null means the permission isn't known yet; the effect runs again when it changes.
    if (granted === null) return;
    // The cleanup clears this, so a run overtaken while it waited, by a new permission or by
    // leaving, stops short of locking the face.
    let open = true;
    void (async () => {
      // A rejected request is swallowed, so the face step still follows without a camera.
      if (!granted) await request().catch(() => {});
      const active = await isLocalFaceSessionActive();
      if (open && !active) await lockFaceForQrPunch();
    })();
    return () => {
      open = false;
    };
  }, [hasNfcPhone, granted, request, goBack, t]);

  if (hasNfcPhone) return <FullScreenSpinner />;
  return (
    <ScreenScrollLayout
      lead={{
        title: t('attendance.qrScanTitle'),
        subtitle: t('attendance.qrScanSubtitle'),
        icon: 'qr-code-outline',
      }}
      contentContainerStyle={styles.content}
    >
      <CodeScanner
        camera={camera}
        busy={busy}
        onCode={scan}
        texts={{
          permission: 'attendance.qrCameraPermission',
          grant: 'attendance.qrGrantCamera',
          hint: 'attendance.qrScanHint',
        }}
      />
      <ProblemText style={styles.failure}>{failure}</ProblemText>
      <Button
        kind="tinted"
        icon="scan"
        label={t('attendance.qrRescan')}
        disabled={busy}
        onPress={rescan}
      />
    </ScreenScrollLayout>
  );
}

/** Deals with one code at a time, and once with each that comes into view. */
function useScanner(onDone: () => void) {
  const { t } = useTranslation();
  const [busy, setBusy] = useState(false);
  const [failure, setFailure] = useState('');
  const codes = useCodeInView();
  // A ref and not state: the next code can arrive before a render, and must already find the lock
  // shut.
  const locked = useRef(false);
  const release = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(release.current), []);

  const scan = async (text: string) => {
    if (!text || !codes.comes(text)) return;
    // It is still to be dealt with once the last one is.
    if (locked.current) return codes.forget();
    locked.current = true;
    const code = parseAttendanceQrPayload(text);
    if (!code) {
      setFailure(t('attendance.qrUnrecognized'));
      toastError(t('attendance.qrUnrecognized'));
      // The lock outlasts the wrong code by 1500 ms, so codes coming in meanwhile are put off.
      // Busy stays false, which leaves the rescan button usable to cut the pause short.
      release.current = setTimeout(() => (locked.current = false), WRONG_CODE_PAUSE_MS);
      return;
    }
    setFailure('');
    setBusy(true);
    const result = await punchByQr(code);
    setBusy(false);
    setFailure(result.failure ?? '');
    // When done, the lock stays shut, so a code still before the camera can't punch again while
    // the screen closes.
    if (result.done) onDone();
    else locked.current = false;
  };

  const rescan = () => {
    // The old timer has to go first. After a wrong code at 0 ms and a rescan at 500 ms, it would
    // otherwise open the lock at 1500 ms, perhaps in the middle of the next punch.
    clearTimeout(release.current);
    codes.forget();
    locked.current = false;
    setFailure('');
  };

  return { busy, failure, scan: (text: string) => void scan(text), rescan };
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, padding: spacing.screenPadding },
  failure: { ...typography.subhead, color: colors.systemRed, textAlign: 'center' },
});

export default QrAttendanceScreen;
