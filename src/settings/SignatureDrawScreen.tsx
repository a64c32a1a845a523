/*
 * Lets the user draw a signature and saves it as a PNG picture. SignaturePad reports through
 * onDrawn whether there is ink, and the form keeps that as its only field, so saving an empty pad
 * gives an error at the frame. Saving takes a picture of the view around the pad, sends it as a
 * data URL, and leaves the screen once the write is confirmed. The pad keeps the strokes; this
 * screen reaches them only through clear and the picture.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard } from '../core/cards';
import { FieldFrame } from '../core/FieldFrame';
import { useTranslation } from '../core/i18n';
import { useLeaveScreen } from '../core/navigation/useLeaveScreen';
import { changed } from '../core/proofs';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../core/theme';
import { useDraft } from '../core/useDraft';
import { useSend } from '../core/useSend';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import { viewPicture } from '../platform/viewPicture';
import { useAuth } from '../session/AuthProvider';
import { profileName } from './profile';
import { readSignature } from './signature';
import { SignaturePad, type SignaturePadHandle } from './SignaturePad';

export function SignatureDrawScreen() {
  const { t } = useTranslation();
  const { user } = useAuth();
  const contentPadding = useContentPadding();
  const { goBack } = useLeaveScreen();
  // Used for the clear button alone; clearing also reports false through onDrawn, so the form
  // knows the pad is empty again.
  const pad = useRef<SignaturePadHandle>(null);
  // The view that is photographed. It holds nothing but the pad, so the label, the error and the
  // name below stay out of the picture.
  const frame = useRef<View>(null);
  const { busy, send } = useSend();
  // Gets the function that reads the signature, as this screen loads none itself; SignatureSection
  // hands over its loaded state under the same 'signature' name.
  const { write } = useWrite('signature', readSignature);

  // Gives the key of a message while nothing is drawn, and false, meaning no problem, once
  // something is.
  const form = useDraft({ isDrawn: false }, ({ isDrawn }) => ({
    isDrawn: !isDrawn && 'settings.signatureEmpty',
  }));
  const { onChange: onDrawn, error } = form.field('isDrawn');

  const saveSignature = async () => {
    // Checked before the picture is taken, so an empty pad is never sent.
    if (!form.check()) return;
    // Taking the picture happens inside send too, so it is covered by the same busy flag as the
    // request, which disables Clear and marks Save.
    await send(async () => {
      // viewPicture gives the bare base64, and the prefix makes it a data URL that an Image can
      // show as it is. The ref is set by then, because the button that leads here is mounted
      // together with the frame.
      const letterSignatureDataUrl = `data:image/png;base64,${await viewPicture(frame.current!)}`;
      const isSaved = await write({
        // The proof compares the signature that is read back with the very string that was sent; a
        // different picture doesn't count as saved.
        request: () => api.updateCorrespondenceSignature({ letterSignatureDataUrl }),
        proof: changed(
          (signature) => signature,
          (signature) => signature === letterSignatureDataUrl,
        ),
        done: t('settings.signatureSaved'),
      });
      // If the write isn't confirmed, the screen stays open and the drawing is kept for another
      // try.
      if (isSaved) goBack();
    });
  };

  return (
    <ScreenScrollLayout
      lead={{
        title: t('settings.signatureDrawTitle'),
        subtitle: t('settings.signatureDrawLead'),
        icon: 'create-outline',
        accent: colors.systemTeal,
      }}
      contentContainerStyle={[contentPadding, styles.content]}
    >
      <AppText style={styles.hint}>{t('settings.signatureDrawHint')}</AppText>
      <FCard style={styles.card}>
        {/* The picture is taken of this view, which the phone must not merge with its parent. */}
        <FieldFrame hideLabel label={t('settings.signatureDrawTitle')} error={error}>
          <View ref={frame} collapsable={false}>
            <SignaturePad ref={pad} height={220} onDrawn={onDrawn} />
          </View>
        </FieldFrame>
        <View style={styles.person}>
          <AppText style={styles.name}>{profileName(user, t)}</AppText>
          <AppText style={styles.nameHint}>{t('settings.signatureNameHint')}</AppText>
        </View>
      </FCard>
      <Button
        kind="tinted"
        label={t('settings.signatureClear')}
        disabled={busy}
        onPress={() => pad.current?.clear()}
      />
      <Button
        label={t('settings.signatureSave')}
        busy={busy}
        onPress={() => void saveSignature()}
      />
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  hint: {
    ...typography.subhead,
    marginTop: spacing.sm,
    color: colors.secondaryLabel,
  },
  card: { gap: spacing.sm, padding: spacing.sm },
  person: {
    gap: 2,
    paddingTop: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.separatorOpaque,
  },
  name: { ...typography.headline, textAlign: 'center' },
  nameHint: {
    ...typography.footnote,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
});
