import { Image, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useDisplayUri } from '../../platform/useDisplayUri';
import { SENT_REGION_PREVIEW_SIZE } from './captureSettings';
import { styles } from './styles';

interface Props {
  uri: string | undefined;
  size?: number;
}

/** Shows what the gateway was given to judge. */
export function SentRegionPreview({ uri, size = SENT_REGION_PREVIEW_SIZE }: Props) {
  const { top } = useSafeAreaInsets();
  const shown = useDisplayUri(uri);
  if (!shown) return null;
  return (
    <View style={[styles.sentRegion, { top: top + 6, width: size, height: size }]}>
      <Image source={{ uri: shown }} style={styles.fill} resizeMode="cover" />
    </View>
  );
}
