/*
 * Shows the saved signature with the user's name, and offers to draw, replace or delete it.
 * useLoad reads the signature, and useWrite gets that loaded state for the removal. Drawing
 * happens on another screen, reached through the link row; deleting happens here, after a
 * confirmation.
 */
import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { ActionRow } from '../core/ActionRow';
import { useTranslation } from '../core/i18n';
import { NotLoaded } from '../core/LoadedPart';
import { useMainNavigation } from '../core/navigation/MainRoutes';
import { removed } from '../core/proofs';
import { colors, spacing, typography } from '../core/theme';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { api } from '../gateway/api';
import { showAlert } from '../platform/alert';
import { useAuth } from '../session/AuthProvider';
import { navigateAppScreen } from '../core/navigation/navigateAppScreen';
import { profileName } from './profile';
import { LinkRow, SettingsSection } from './SettingsSection';
import { readSignature } from './signature';

export function SignatureSection() {
  const { t } = useTranslation();
  const { user } = useAuth();
  const navigation = useMainNavigation();
  const loaded = useLoad(readSignature);
  // Undefined means that nothing has been read, which is kept apart from a signature that was read
  // and is falsy: the first may show NotLoaded, the second offers to draw one.
  const { data: signature, loading } = loaded;
  const { write, busy } = useWrite('signature', loaded);

  const removeSignature = () =>
    write({
      // Removal goes through the same endpoint that saves a drawn signature.
      request: () => api.updateCorrespondenceSignature({ letterSignatureDataUrl: '' }),
      proof: removed((now) => now || undefined),
      show: () => '',
    });
  // Only asks; the request starts from the destructive button, and Cancel changes nothing.
  const askToRemove = () =>
    showAlert(t('settings.signatureRemoveTitle'), t('settings.signatureRemoveMessage'), [
      { text: t('common.cancel'), style: 'cancel' },
      {
        text: t('common.delete'),
        style: 'destructive',
        // The promise isn't awaited, so the alert doesn't wait for the removal; the busy flag
        // shows its progress in the rows.
        onPress: () => void removeSignature(),
      },
    ]);

  // During the first load the link row is there with a spinner. If loading ends without data,
  // NotLoaded takes its place. With a signature, the preview and the delete row appear and the
  // link speaks of changing it. While a removal runs the link is disabled, so a new drawing can't
  // be started from here in the meantime.
  return (
    <SettingsSection
      title={t('settings.signatureTitle')}
      hint={t('settings.signatureDesc')}
      loaded={loaded}
    >
      {signature ? (
        <View style={styles.preview}>
          <Image
            accessibilityLabel={t('settings.signatureTitle')}
            source={{ uri: signature }}
            resizeMode="contain"
            style={styles.image}
          />
          <AppText style={styles.name}>{profileName(user, t)}</AppText>
        </View>
      ) : null}
      {signature === undefined && !loading ? (
        <NotLoaded loaded={loaded} />
      ) : (
        <LinkRow
          icon="create-outline"
          title={t(signature ? 'settings.signatureChange' : 'settings.signatureDraw')}
          loading={loading}
          disabled={busy}
          onPress={() => navigateAppScreen(navigation, 'SignatureDraw')}
        />
      )}
      {signature ? (
        <ActionRow
          divided
          danger
          icon="trash-outline"
          title={t('settings.signatureRemove')}
          busy={busy}
          onPress={askToRemove}
        />
      ) : null}
    </SettingsSection>
  );
}

const styles = StyleSheet.create({
  preview: { gap: spacing.xs, padding: spacing.cellPaddingHorizontal },
  // The ink is dark, as on a letter.
  image: { width: '100%', height: 110, borderRadius: 14, backgroundColor: '#fff' },
  name: {
    ...typography.subhead,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
});
