import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useTranslation } from '../core/i18n';
import { Row } from '../core/Row';
import { colors, spacing, typography } from '../core/theme';

/** One photo, which a new one replaces, or a list. Each is a web address or a data URL. */
type Photos =
  | { value: string; values?: undefined; onChange: (value: string) => void }
  | { values: readonly string[]; onChange: (values: string[]) => void };

type ReceiptPhotoFieldProps = Photos & {
  onCameraPress: () => void;
  onGalleryPress: () => void;
  uploading?: boolean;
  maxPhotos?: number;
};

/** The photos of a receipt, with the ways to add one. */
export function ReceiptPhotoField(props: ReceiptPhotoFieldProps) {
  const { onCameraPress, onGalleryPress, uploading = false, maxPhotos = 8 } = props;
  const { t } = useTranslation();
  const photos = (props.values ?? [props.value]).map((uri) => uri.trim()).filter(Boolean);
  const isAnother = photos.length > 0;

  const remove = (index: number) => {
    const rest = photos.filter((_, at) => at !== index);
    if (props.values) props.onChange(rest);
    else props.onChange(rest[0] ?? '');
  };

  return (
    <View style={styles.field}>
      {isAnother ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <Row style={styles.row}>
            {photos.map((uri, index) => (
              <View key={`${index}-${uri.length}`} style={styles.photo}>
                <Image
                  accessibilityLabel={t('pettyCash.receiptPhoto')}
                  source={{ uri }}
                  resizeMode="cover"
                  style={styles.picture}
                />
                <Button
                  kind="plain"
                  accent={colors.systemRed}
                  label={t('missionDetail.receiptPhotoRemove')}
                  disabled={uploading}
                  onPress={() => remove(index)}
                />
              </View>
            ))}
          </Row>
        </ScrollView>
      ) : null}
      {photos.length < maxPhotos ? (
        <>
          <Button
            kind="tinted"
            icon="camera-outline"
            label={t(
              isAnother
                ? 'missionDetail.receiptPhotoCameraAdd'
                : 'missionDetail.receiptPhotoCamera',
            )}
            busy={uploading}
            onPress={onCameraPress}
          />
          <Button
            kind="tinted"
            icon="images-outline"
            label={t(
              isAnother
                ? 'missionDetail.receiptPhotoGalleryAdd'
                : 'missionDetail.receiptPhotoGallery',
            )}
            disabled={uploading}
            onPress={onGalleryPress}
          />
        </>
      ) : (
        <AppText style={styles.hint}>
          {t('missionDetail.receiptPhotoMax', { count: maxPhotos })}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: spacing.xs },
  row: { gap: spacing.xs },
  photo: { width: 140 },
  picture: { width: 140, height: 140, borderRadius: 14, backgroundColor: colors.fill },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
});
