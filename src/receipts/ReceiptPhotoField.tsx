/*
 * Draws a receipt's photos in a horizontal strip and, below it, either the two buttons for adding
 * a photo or a line saying that the limit is reached. It keeps no photos of its own: it shows what
 * the props hold, and a removal goes back through `onChange`, as a string or as an array depending
 * on the form the caller uses. Taking or picking a photo is left to the caller's two callbacks, so
 * a new one appears only once the parent passes it in.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useNavigationDirection } from '../core/direction';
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
  disabled?: boolean;
  maxPhotos?: number;
};

/** The photos of a receipt, with the ways to add one. */
export function ReceiptPhotoField(props: ReceiptPhotoFieldProps) {
  // The single form never has more than one photo, so under the default limit of 8 its buttons
  // stay in place and a further photo can take over from the first.
  const { onCameraPress, onGalleryPress, uploading = false, disabled, maxPhotos = 8 } = props;
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  // Both forms become one list of trimmed addresses without the blank ones: `[' a ', '']` gives
  // `['a']`, and an empty `value` gives no photos. The indices below count in this list, not in
  // the prop.
  const photos = (props.values ?? [props.value]).map((uri) => uri.trim()).filter(Boolean);
  const isAnother = photos.length > 0;

  const strip = useRef<ScrollView>(null);
  // Runs whenever the strip's content changes size, so after a removal too. Offset 0 is the left
  // edge, where the newest photo stands in a right-to-left layout; otherwise it stands at the far
  // end.
  const showNewest = () =>
    isRtl ? strip.current?.scrollTo({ x: 0 }) : strip.current?.scrollToEnd();

  const remove = (index: number) => {
    // Filtered by position and not by address, so of two equal photos only the pressed one goes.
    const rest = photos.filter((_, at) => at !== index);
    // An empty array is truthy, so the list form is recognised even without photos. The single
    // form reports an empty string when nothing is left.
    if (props.values) props.onChange(rest);
    else props.onChange(rest[0] ?? '');
  };

  return (
    <View style={styles.field}>
      {isAnother ? (
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={showNewest}
          contentContainerStyle={[styles.strip, isRtl && styles.fromRight]}
        >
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
                  disabled={disabled || uploading}
                  onPress={() => remove(index)}
                />
              </View>
            ))}
          </Row>
        </ScrollView>
      ) : null}
      {photos.length < maxPhotos ? (
        <Row style={styles.ways}>
          <View style={styles.way}>
            <Button
              kind="tinted"
              icon="camera-outline"
              label={t(
                isAnother
                  ? 'missionDetail.receiptPhotoCameraAdd'
                  : 'missionDetail.receiptPhotoCamera',
              )}
              busy={uploading}
              disabled={disabled}
              onPress={onCameraPress}
            />
          </View>
          <View style={styles.way}>
            <Button
              kind="tinted"
              icon="images-outline"
              label={t(
                isAnother
                  ? 'missionDetail.receiptPhotoGalleryAdd'
                  : 'missionDetail.receiptPhotoGallery',
              )}
              disabled={disabled || uploading}
              onPress={onGalleryPress}
            />
          </View>
        </Row>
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
  // A few photos begin where the line does.
  strip: { flexGrow: 1 },
  fromRight: { justifyContent: 'flex-end' },
  row: { gap: spacing.xs },
  photo: { width: 148 },
  picture: { width: 148, height: 148, borderRadius: 14, backgroundColor: colors.fill },
  // Side by side where their labels leave room for it.
  ways: { flexWrap: 'wrap', gap: spacing.xs },
  way: { flexGrow: 1 },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
});
