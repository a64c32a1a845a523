import { ActivityIndicator, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Row } from '../../core/Row';
import { AppText } from '../../core/AppText';
import { LiveRegion, ProblemText } from '../../core/readOut';
import { SideBySide } from '../../core/SideBySide';
import { colors } from '../../core/theme';
import { openAppSettings } from '../../platform/linking';
import { ActionButton } from './ActionButton';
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
  const { t, enrolled, error, countdown, busy, uploadProgress } = gate;
  const { bottom } = useSafeAreaInsets();
  const enrols = gate.faceStatus === 'known' && !enrolled;

  return (
    <View
      onLayout={onLayout}
      style={[styles.panel, compact && styles.panelCompact, { bottom: bottom + PANEL_EDGE }]}
    >
      <Row style={styles.panelHead}>
        <AppText style={styles.panelTitle} accessibilityRole="header">
          {t(enrols ? 'faceVerify.enrollTitle' : 'faceVerify.verifyTitle')}
        </AppText>
        {busy && uploadProgress === 0 && (
          <ActivityIndicator size="small" color={colors.systemGreen} />
        )}
      </Row>
      {/* On a short screen the guide needs the room more. */}
      {!(compact && error) && <AppText style={styles.small}>{t('faceVerify.hint')}</AppText>}
      <Messages gate={gate} />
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

function Messages({ gate: { liveStatus, error, cameraError } }: { gate: FaceVerifyGateModel }) {
  const alarm = error || cameraError;
  // The live line often repeats the failure with a few words before it.
  const repeats = alarm !== '' && liveStatus.text.includes(alarm);
  return (
    <>
      <LiveRegion>
        {liveStatus.text !== '' && !repeats ? (
          <AppText style={[styles.status, levelStyles[liveStatus.level]]}>
            {liveStatus.text}
          </AppText>
        ) : null}
      </LiveRegion>
      <ProblemText style={[styles.status, levelStyles.error]}>{alarm}</ProblemText>
    </>
  );
}

function PanelButtons({ gate }: { gate: FaceVerifyGateModel }) {
  const { t, enrolled, busy, syncingExisting, showUpdateRequest, failedVerifyCount } = gate;
  const waiting = busy || syncingExisting;
  if (gate.faceStatus !== 'known') {
    return (
      <ActionButton
        label={t('common.retry')}
        onPress={gate.retryStatus}
        disabled={gate.faceStatus === 'awaited'}
      />
    );
  }
  return (
    <View style={styles.buttons}>
      {enrolled ? (
        <>
          <SideBySide style={styles.buttonRow}>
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
          </SideBySide>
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
        <SideBySide style={styles.buttonRow}>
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
        </SideBySide>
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
