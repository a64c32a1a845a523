import { ActivityIndicator, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Row } from '../../core/Row';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { colors } from '../../core/theme';
import { openAppSettings } from '../../platform/linking';
import { ActionButton } from './ActionButton';
import { latinLine } from './latinLine';
import { ProgressBlock } from './ProgressBlock';
import { levelStyles, styles } from './styles';
import type { FaceVerifyGateModel } from './useFaceVerifyGate';

interface Props {
  gate: FaceVerifyGateModel;
  /** For short screens, where the panel would lie on the guide. */
  compact: boolean;
  onLayout: (event: LayoutChangeEvent) => void;
}

export const PANEL_EDGE = 12;

export function FaceVerifyBottomPanel({ gate, compact, onLayout }: Props) {
  const { t, enrolled, liveStatus, error, cameraError, countdown, busy, uploadProgress } = gate;
  const { bottom } = useSafeAreaInsets();
  const { isRtl } = useNavigationDirection();

  return (
    <View
      onLayout={onLayout}
      style={[styles.panel, compact && styles.panelCompact, { bottom: bottom + PANEL_EDGE }]}
    >
      <Row style={styles.panelHead}>
        <AppText style={styles.panelTitle} accessibilityRole="header">
          {t(enrolled ? 'faceVerify.verifyTitle' : 'faceVerify.enrollTitle')}
        </AppText>
        {busy && uploadProgress === 0 && (
          <ActivityIndicator size="small" color={colors.systemGreen} />
        )}
      </Row>
      <AppText style={styles.small}>{t('faceVerify.hint')}</AppText>
      {liveStatus.text !== '' && (
        <AppText
          style={[styles.status, levelStyles[liveStatus.level]]}
          accessibilityLiveRegion="polite"
        >
          {latinLine(liveStatus.text, isRtl)}
        </AppText>
      )}
      {cameraError !== '' && error === '' && (
        <AppText style={[styles.status, levelStyles.error]}>
          {latinLine(cameraError, isRtl)}
        </AppText>
      )}
      {error !== '' && (
        <AppText style={[styles.status, levelStyles.error]} accessibilityRole="alert">
          {latinLine(error, isRtl)}
        </AppText>
      )}
      {countdown > 0 ? (
        <Row style={styles.countdown}>
          <AppText style={styles.countdownDigits}>{countdown}</AppText>
          <AppText style={[styles.small, styles.shrink]}>
            {t('faceVerify.countdownMessage')}
          </AppText>
        </Row>
      ) : (
        <ProgressBlock progress={uploadProgress} size={gate.uploadSize} />
      )}
      <PanelButtons gate={gate} />
    </View>
  );
}

function PanelButtons({ gate }: { gate: FaceVerifyGateModel }) {
  const { t, enrolled, busy, syncingExisting, showUpdateRequest, failedVerifyCount } = gate;
  const waiting = busy || syncingExisting;
  return (
    <View style={styles.buttons}>
      {enrolled ? (
        <>
          <Row style={styles.buttonRow}>
            <ActionButton
              label={t('faceVerify.verifyButton')}
              onPress={gate.runVerify}
              disabled={busy}
            />
            <ActionButton
              label={t('faceVerify.tryAgain')}
              onPress={() => gate.setError('')}
              disabled={busy}
              secondary
            />
          </Row>
          {showUpdateRequest && (
            <ActionButton
              label={t('faceVerify.requestUpdateButton')}
              onPress={gate.requestApproval}
              disabled={busy}
              danger
            />
          )}
          {failedVerifyCount > 0 && !showUpdateRequest && (
            <AppText style={[styles.small, styles.centredText]}>
              {`${failedVerifyCount}/${gate.maxVerifyFailures}`}
            </AppText>
          )}
        </>
      ) : (
        <Row style={styles.buttonRow}>
          <ActionButton
            label={t('faceVerify.requestButton')}
            onPress={gate.requestApproval}
            disabled={waiting}
          />
          <ActionButton
            label={t('faceVerify.alreadyRegisteredButton')}
            onPress={() => gate.syncExistingEnrollment({ fromButton: true })}
            disabled={waiting}
            secondary
          />
        </Row>
      )}
      {gate.cameraRestricted && (
        <ActionButton
          label={t('faceVerify.openPhoneSettings')}
          onPress={() => void openAppSettings()}
          secondary
        />
      )}
    </View>
  );
}
