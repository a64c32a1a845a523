import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../platform/Icon';
import { AppText } from './AppText';
import { ownText } from './ownText';
import { colors, spacing, typography } from './theme';

/** The shape of a paper, as most photos are of one. */
const PAGE = 0.7;

interface PhotoProps {
  /** An image's address, or a data URL. */
  uri: string;
  label: string;
}

/** A record's photo, as wide as its form; an empty box would say that there is none. */
export function Photo({ uri, label }: PhotoProps) {
  const [failed, setFailed] = useState<string>();
  const [aspectRatio, setAspectRatio] = useState(PAGE);
  if (failed === uri) {
    return (
      <View style={[styles.photo, styles.failed]}>
        <Icon name="image-outline" size={28} color={colors.tertiaryLabel} />
        <AppText style={styles.text}>
          {ownText(['عکس باز نشد.', 'The photo couldn’t be shown.'])}
        </AppText>
      </View>
    );
  }
  return (
    <Image
      accessibilityLabel={label}
      source={{ uri }}
      resizeMode="contain"
      onError={() => setFailed(uri)}
      onLoad={({ nativeEvent: { source } }) => setAspectRatio(source.width / source.height)}
      style={[styles.photo, { aspectRatio }]}
    />
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', borderRadius: 14, backgroundColor: colors.fill },
  failed: { height: 200, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
  text: { ...typography.footnote, color: colors.secondaryLabel },
});
