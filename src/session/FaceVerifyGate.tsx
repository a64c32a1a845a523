import { useCallback, useState } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ErrorBoundary } from '../core/ErrorBoundary';
import { FaceVerifyBottomPanel, PANEL_EDGE } from './face/FaceVerifyBottomPanel';
import { FaceVerifyCameraView } from './face/FaceVerifyCameraView';
import { FaceVerifyDebugPicker } from './face/FaceVerifyDebugPicker';
import { FaceVerifyStatusScreens } from './face/FaceVerifyStatusScreens';
import { widestPreview, type PreviewSize } from './face/guide';
import { SentRegionPreview } from './face/SentRegionPreview';
import { styles } from './face/styles';
import { useFaceVerifyGate, type FaceVerifyGateModel } from './face/useFaceVerifyGate';

/** Stands between the signed-in employee and the app until the gateway knows the face. */
export function FaceVerifyGate({ onUnlock }: { onUnlock?: () => unknown }) {
  const gate = useFaceVerifyGate(onUnlock);
  const { screenState, isPending, isRejected, device } = gate;
  const atCamera = screenState === 'ready' && !isPending && !isRejected && device;
  return (
    <ErrorBoundary>
      {atCamera ? <CameraScreen gate={gate} /> : <FaceVerifyStatusScreens gate={gate} />}
    </ErrorBoundary>
  );
}

/** What the panel takes while a face is held in the guide; later messages may make it higher. */
const PANEL_ROOM = 224;
const HINT_ROOM = 50;

function CameraScreen({ gate }: { gate: FaceVerifyGateModel }) {
  const { bottom } = useSafeAreaInsets();
  const [screen, setScreen] = useState<PreviewSize>();
  const measure = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setScreen(nativeEvent.layout),
    [],
  );
  const covered = PANEL_ROOM + bottom;
  const compact = !!screen && widestPreview(screen, covered + HINT_ROOM) < screen.width;
  const width = screen && widestPreview(screen, covered);
  const [panelHeight, setPanelHeight] = useState(0);
  const measurePanel = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setPanelHeight(nativeEvent.layout.height),
    [],
  );
  const taken = panelHeight + PANEL_EDGE + bottom + (compact ? 0 : HINT_ROOM);
  return (
    <View style={styles.screen} onLayout={measure}>
      {screen && width && (
        <FaceVerifyCameraView
          gate={gate}
          width={width}
          compact={compact}
          hintCovered={widestPreview(screen, taken) < width}
        />
      )}
      <FaceVerifyBottomPanel gate={gate} compact={compact} onLayout={measurePanel} />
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
