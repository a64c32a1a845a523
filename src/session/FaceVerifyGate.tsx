import { useCallback, useState } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';

import { ErrorBoundary } from '../core/ErrorBoundary';
import { FaceVerifyBottomPanel } from './face/FaceVerifyBottomPanel';
import { FaceVerifyCameraView } from './face/FaceVerifyCameraView';
import { FaceVerifyDebugPicker } from './face/FaceVerifyDebugPicker';
import { FaceVerifyStatusScreens } from './face/FaceVerifyStatusScreens';
import { SentRegionPreview } from './face/SentRegionPreview';
import { styles } from './face/styles';
import { useFaceVerifyGate, type FaceVerifyGateModel } from './face/useFaceVerifyGate';

/** Stands between the signed-in employee and the app until the gateway knows the face. */
export function FaceVerifyGate({ onUnlock }: { onUnlock?: () => unknown }) {
  const gate = useFaceVerifyGate(onUnlock);
  const { screenState, isPending, isRejected, hasFrontCamera } = gate;
  const atCamera = screenState === 'ready' && !isPending && !isRejected && hasFrontCamera;
  return (
    <ErrorBoundary>
      {atCamera ? <CameraScreen gate={gate} /> : <FaceVerifyStatusScreens gate={gate} />}
    </ErrorBoundary>
  );
}

function CameraScreen({ gate }: { gate: FaceVerifyGateModel }) {
  const [covered, setCovered] = useState(0);
  const measurePanel = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setCovered(nativeEvent.layout.height + 12),
    [],
  );
  return (
    <View style={styles.screen}>
      <FaceVerifyCameraView gate={gate} coveredBottom={covered} />
      <FaceVerifyBottomPanel gate={gate} onLayout={measurePanel} />
      <SentRegionPreview uri={gate.sentRegionPreview?.uri} />
      {gate.showDebugPreviews && (
        <FaceVerifyDebugPicker
          debugPreviews={gate.debugPreviews}
          savedVariantId={gate.savedVariantId}
          onPick={gate.handleVariantPick}
          onCancel={gate.handleVariantPickCancel}
        />
      )}
    </View>
  );
}
