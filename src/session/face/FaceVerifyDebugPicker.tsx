import { useEffect } from 'react';
import { Image, Pressable, ScrollView, View } from 'react-native';

import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { onSystemBack } from '../../platform/backButton';
import { useDisplayUri } from '../../platform/useDisplayUri';
import { ActionButton } from './ActionButton';
import type { FaceVariantCrop } from './crop';
import { styles } from './styles';

interface Props {
  debugPreviews: FaceVariantCrop[];
  savedVariantId: number | null;
  onPick: (crop: FaceVariantCrop) => void;
  onCancel: () => void;
}

export function FaceVerifyDebugPicker({ debugPreviews, savedVariantId, onPick, onCancel }: Props) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();

  useEffect(
    () =>
      onSystemBack(() => {
        onCancel();
        return true;
      }),
    [onCancel],
  );

  if (!debugPreviews.length) return null;
  const subtitle = t('faceVerify.debugPickSubtitle');
  const saved = savedVariantId ? ` ${t('faceVerify.debugSavedHint', { id: savedVariantId })}` : '';
  return (
    <View style={styles.pickerOverlay} accessibilityViewIsModal>
      <View style={styles.pickerCard}>
        <AppText style={styles.panelTitle} accessibilityRole="header">
          {t('faceVerify.debugPickTitle')}
        </AppText>
        <AppText style={styles.small}>{subtitle + saved}</AppText>
        <ScrollView
          style={styles.pickerScroll}
          contentContainerStyle={[styles.pickerGrid, { flexDirection: rowDirection }]}
        >
          {debugPreviews.map((crop) => (
            <PreviewTile
              key={crop.id}
              crop={crop}
              saved={crop.id === savedVariantId}
              onPick={onPick}
            />
          ))}
        </ScrollView>
        <ActionButton label={t('faceVerify.debugCancel')} onPress={onCancel} secondary />
      </View>
    </View>
  );
}

interface TileProps {
  crop: FaceVariantCrop;
  saved: boolean;
  onPick: (crop: FaceVariantCrop) => void;
}

function PreviewTile({ crop, saved, onPick }: TileProps) {
  const shown = useDisplayUri(crop.uri);
  const label = `#${crop.id} ${crop.label}`;
  return (
    <Pressable
      {...buttonA11y(label, { selected: saved })}
      onPress={() => onPick(crop)}
      style={[styles.tile, saved && styles.tileSaved]}
    >
      {shown && <Image source={{ uri: shown }} style={styles.fill} resizeMode="contain" />}
      <View style={styles.tileStrip}>
        <AppText style={styles.tileLabel}>{label}</AppText>
      </View>
    </Pressable>
  );
}
