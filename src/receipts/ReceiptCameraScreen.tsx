/*
 * Shows the back camera with a shutter and passes the photo on to a mission or a petty cash
 * account, whichever id the route brings. A press runs `capture`, which leaves the busy state and
 * failures to `useSend`, and `takeAndHandOver`, which owns the photo's file from taking to
 * deletion. For a mission the photo is uploaded first and its URL goes back; for an account the
 * photo itself does, as base64. Before the preview appears, the phone must have a camera and the
 * user must have allowed its use.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../core/a11y';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { failureText } from '../core/failureText';
import { FullScreenNotice } from '../core/FullScreenNotice';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { useTranslation } from '../core/i18n';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { useReadOut } from '../core/readOut';
import { colors, spacing, typography } from '../core/theme';
import { useSend } from '../core/useSend';
import { api } from '../gateway/api';
import {
  CameraPreview,
  useCameraPermission,
  useCameraPresent,
  type CameraHandle,
} from '../platform/camera';
import { deleteFile, readBase64 } from '../platform/files';
import { Icon } from '../platform/Icon';

/** Takes one photo of a receipt and hands it to the screen that asked for it. */
export function ReceiptCameraScreen({ route, navigation }: ScreenProps<'ReceiptCamera'>) {
  const { missionId, accountId } = route.params ?? {};
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const present = useCameraPresent('back');
  const { granted, request } = useCameraPermission();
  const { busy, send } = useSend();
  const [error, setError] = useState('');
  useReadOut(error);
  // The last of the hooks: they must all stand above the early returns below, since React needs
  // the same ones in each render.
  const camera = useRef<CameraHandle>(null);

  /** Whoever has left meanwhile wants neither the photo nor another screen. */
  const handOver = async (path: string) => {
    // Goes back to the screen that is already in the stack instead of opening a second one, and
    // merges the new parameters into those it has.
    const wayBack = { pop: true, merge: true };
    if (missionId) {
      // If both ids were given, the mission would win. `draftRows` is just carried through, so the
      // screen gets back the rows it sent along.
      const {
        category,
        rowIndex = -1,
        field = 'invoiceImageUrl',
        draftRows = [],
      } = route.params ?? {};
      const image = { uri: path, type: 'image/jpeg', name: 'receipt.jpg' };
      const { data } = await api.uploadMissionReceipt(missionId, image, category);
      // Asked only after the upload, as the user can leave while it runs. The image has been
      // uploaded by then, but no screen is opened.
      if (!navigation.isFocused()) return;
      const receiptUpload = { rowIndex, url: data?.url ?? '', field, draftRows };
      navigation.navigate('MissionDetail', { missionId, receiptUpload }, wayBack);
    } else if (accountId) {
      // Nothing is uploaded here: the receiving screen gets the whole image as a data URI in its
      // parameters.
      const receiptBase64 = `data:image/jpeg;base64,${await readBase64(path)}`;
      if (!navigation.isFocused()) return;
      navigation.navigate('PettyCashDetail', { accountId, receiptBase64 }, wayBack);
    }
  };
  // The old error goes first, so that a new try doesn't run beneath it. A new failure is kept in
  // `error`, for the banner and for reading out.
  const capture = () => {
    setError('');
    return send(takeAndHandOver, {
      failed: (failure) => {
        setError(failureText(failure, t('common.error')));
        return '';
      },
    });
  };
  const takeAndHandOver = async () => {
    const photo = await camera.current?.takePhoto();
    // No camera view or no photo: it ends quietly, with nothing to delete.
    if (!photo) return;
    try {
      // The `await` matters: without it the file would be deleted while it is still being uploaded
      // or read.
      await handOver(photo.path);
    } finally {
      // Runs after success, failure or leaving. That the file can't be deleted must not turn a
      // finished hand-over into an error.
      void deleteFile(photo.path).catch(() => {});
    }
  };

  // Compared with `false` itself: a value that isn't known yet goes on to the spinner. This comes
  // before the permission, so nobody is asked to allow a camera that the phone lacks.
  if (present === false) {
    return <FullScreenNotice text={t('pettyCash.noCamera')} />;
  }
  if (granted === false) {
    return (
      <FullScreenNotice text={t('faceVerify.cameraPermission')}>
        <Button
          icon="camera"
          label={t('faceVerify.grantPermission')}
          onPress={() => void request().catch(() => {})}
        />
      </FullScreenNotice>
    );
  }
  if (!present || !granted) return <FullScreenSpinner />;
  // Serves twice, as the button's label for screen readers and as the text beneath it.
  const hint = t('pettyCash.receiptPhotoHint');
  return (
    <View style={styles.screen}>
      <CameraPreview
        active
        ref={camera}
        position="back"
        photoSize="small"
        style={StyleSheet.absoluteFill}
      />
      {error ? (
        <AppText accessibilityRole="alert" style={[styles.error, { top: top + spacing.md }]}>
          {error}
        </AppText>
      ) : null}
      <View style={[styles.controls, { paddingBottom: bottom + spacing.lg }]}>
        <Pressable
          {...buttonA11y(hint, { disabled: busy })}
          disabled={busy || !(missionId || accountId)}
          onPress={() => void capture()}
          style={({ pressed }) => [styles.shutter, (pressed || busy) && styles.dimmed]}
        >
          {busy ? (
            <ActivityIndicator color={colors.background} />
          ) : (
            <Icon name="camera" size={30} color={colors.background} />
          )}
        </Pressable>
        <AppText style={styles.hint}>{hint}</AppText>
      </View>
    </View>
  );
}

/**
 * The preview fills the screen behind the controls, which sit at the bottom on a half-transparent
 * black. The shutter is round because its radius is half of its size, 36 of 72, so these change
 * together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#000' },
  error: {
    ...typography.subhead,
    position: 'absolute',
    left: spacing.screenPadding,
    right: spacing.screenPadding,
    padding: spacing.sm,
    borderRadius: 14,
    textAlign: 'center',
    fontWeight: '600',
    backgroundColor: colors.systemRed,
  },
  controls: {
    alignItems: 'center',
    gap: spacing.sm,
    paddingTop: spacing.md,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  shutter: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: colors.label,
  },
  dimmed: { opacity: 0.6 },
  hint: { ...typography.subhead, textAlign: 'center' },
});
