import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '../../core/AppText';
import { runAfterInteractions } from '../../core/runAfterInteractions';
import { CameraPreview } from '../../platform/camera';
import { FaceGuide } from './FaceGuide';
import { styles } from './styles';
import type { FaceVerifyGateModel } from './useFaceVerifyGate';

const CAMERA_START_MS = 600;

interface Props {
  gate: FaceVerifyGateModel;
  width: number;
  /** On short screens nothing fits between the guide and the panel. */
  compact: boolean;
  /** Long messages make the panel so high that it lies on the hint. */
  hintCovered: boolean;
}

export function FaceVerifyCameraView({ gate, width, compact, hintCovered }: Props) {
  const { t, busy, device } = gate;
  const active = useCameraStart();

  if (!device) {
    return (
      <View style={[StyleSheet.absoluteFill, styles.centred]}>
        <AppText style={styles.guideHintText}>{t('faceVerify.loading')}</AppText>
      </View>
    );
  }
  return (
    <View style={[styles.camera, { width }]} onLayout={gate.onCameraPreviewLayout}>
      <CameraPreview
        ref={gate.cameraRef}
        position={device}
        photoSize="small"
        active={active}
        style={StyleSheet.absoluteFill}
        onError={gate.onCameraError}
      />
      <FaceGuide tone={gate.faceFrameTone}>
        {hintCovered ? null : (
          <View style={[styles.guideHint, compact ? styles.hintOnGuide : styles.hintBelowGuide]}>
            <AppText style={styles.guideHintText}>
              {t(busy ? 'faceVerify.guideStayStill' : 'faceVerify.guidePlaceFace')}
            </AppText>
          </View>
        )}
      </FaceGuide>
    </View>
  );
}

/** Opening the camera is heavy, so the screen's transition ends first. */
function useCameraStart(): boolean {
  const [active, setActive] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let open = true;
    runAfterInteractions(() => {
      if (open) timer = setTimeout(() => setActive(true), CAMERA_START_MS);
    });
    return () => {
      open = false;
      clearTimeout(timer);
    };
  }, []);
  return active;
}
