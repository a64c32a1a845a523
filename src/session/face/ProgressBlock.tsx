import { View } from 'react-native';

import { Row } from '../../core/Row';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { kilobytes } from './enrolmentRun';
import { styles } from './styles';

interface Props {
  progress: number;
  size: { loaded: number; total: number };
}

export function ProgressBlock({ progress, size }: Props) {
  const { t } = useTranslation();
  if (!(progress > 0 && progress < 100)) return null;
  const percent = Math.round(progress);
  return (
    <View style={styles.progress}>
      <Row
        style={styles.progressTrack}
        accessibilityRole="progressbar"
        accessibilityLabel={t('faceVerify.uploadingApprovalPhoto', { percent })}
        accessibilityValue={{ min: 0, max: 100, now: percent }}
      >
        <View style={[styles.progressFill, { width: `${progress}%` }]} />
      </Row>
      <AppText style={styles.small}>
        {`${percent}% (${kilobytes(size.loaded)}KB / ${kilobytes(size.total)}KB)`}
      </AppText>
    </View>
  );
}
