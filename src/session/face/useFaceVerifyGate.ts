import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { useTranslation } from '../../core/i18n';
import { prefetchHomeSnapshot } from '../../home/homeDay';
import {
  useCameraPermission,
  useCameraPresent,
  type CameraHandle,
  type CameraPosition,
} from '../../platform/camera';
import { useAppActive } from '../../platform/useAppActive';
import { clearCameraError, noteCameraError } from './cameraErrors';
import { handleVariantPick, handleVariantPickCancel, settleVariant } from './captureStep';
import type { FaceVariantCrop } from './crop';
import { requestApproval } from './enrolmentRun';
import {
  checkFaceStatus,
  loadFailureLimits,
  pollApprovalStatus,
  syncExistingEnrollment,
  tryFaceStatus,
} from './faceStatus';
import { createFaceGate, tidyPictures, type FaceGate, type GateState } from './gate';
import { runVerify } from './verifyRun';

const POLL_MS = 3000;
const UNREAD_RETRY_MS = 5000;
const FRONT: CameraPosition = 'front';

export type FaceFrameTone = 'neutral' | 'busy' | 'danger';

function deriveGate(state: GateState) {
  const { approvalStatus, requestSent, cameraRestricted, cameraError, busy } = state;
  const tone: FaceFrameTone =
    cameraRestricted || cameraError ? 'danger' : busy ? 'busy' : 'neutral';
  return {
    isPending: approvalStatus === 'pending' && requestSent,
    isRejected: approvalStatus === 'rejected' && !requestSent,
    showUpdateRequest: state.enrolled && state.failedVerifyCount >= state.maxVerifyFailures,
    faceFrameTone: tone,
    showDebugPreviews: state.debugPreviews.length > 0,
  };
}

/** All state and operations of the face gate. */
export function useFaceVerifyGate(onUnlock?: () => unknown) {
  const { t } = useTranslation();
  const [gate] = useState(createFaceGate);
  const state = useSyncExternalStore(gate.subscribe, () => gate.state);
  const derived = deriveGate(state);
  const { granted, request: requestPermission } = useCameraPermission();
  const present = useCameraPresent(FRONT);
  const inFront = useAppActive();

  useEffect(() => {
    gate.open = true;
    void settleVariant(gate);
    return () => close(gate);
  }, [gate]);

  useEffect(() => {
    gate.hasFrontCamera = Boolean(present);
    if (granted === false) {
      gate.update({ screenState: 'permission' });
    } else if (granted && present === false) {
      gate.update({ screenState: 'no_device' });
    } else if (granted && present) {
      void checkFaceStatus(gate);
      void loadFailureLimits(gate);
    }
  }, [gate, granted, present]);

  const canVerify = state.enrolled && Boolean(granted && present);
  useEffect(() => {
    if (canVerify) void prefetchHomeSnapshot();
  }, [canVerify]);

  const polling = derived.isPending && inFront;
  useEffect(() => {
    if (!polling) return;
    const timer = setInterval(() => void pollApprovalStatus(gate), POLL_MS);
    return () => clearInterval(timer);
  }, [gate, polling]);

  const unread = state.faceStatus === 'unread' && inFront;
  useEffect(() => {
    if (!unread) return;
    const timer = setInterval(() => void tryFaceStatus(gate), UNREAD_RETRY_MS);
    return () => clearInterval(timer);
  }, [gate, unread]);

  useEffect(() => {
    if (!inFront) clearCameraError(gate);
  }, [gate, inFront]);

  return {
    ...state,
    ...derived,
    t,
    device: present ? FRONT : null,
    requestPermission,
    cameraRef: useCallback(
      (camera: CameraHandle | null) => {
        gate.camera = camera;
      },
      [gate],
    ),
    syncExistingEnrollment: (options?: { fromButton?: boolean }) =>
      syncExistingEnrollment(gate, options),
    retryStatus: () => checkFaceStatus(gate),
    runVerify: () => runVerify(gate, onUnlock),
    requestApproval: () => requestApproval(gate),
    onCameraPreviewLayout: useCallback(
      ({ nativeEvent }: LayoutChangeEvent) => {
        const { width, height } = nativeEvent.layout;
        gate.preview = { width, height };
        console.log('[face.verify]', gate.preview);
      },
      [gate],
    ),
    onCameraError: useCallback((error: unknown) => noteCameraError(gate, error), [gate]),
    handleVariantPick: (crop: FaceVariantCrop) => handleVariantPick(gate, crop),
    handleVariantPickCancel: () => handleVariantPickCancel(gate),
    setApprovalStatus: (approvalStatus: GateState['approvalStatus']) =>
      gate.update({ approvalStatus }),
    setError: (error: string) => gate.update({ error }),
    setRequestSent: (requestSent: boolean) => gate.update({ requestSent }),
  };
}

export type FaceVerifyGateModel = ReturnType<typeof useFaceVerifyGate>;

function close(gate: FaceGate): void {
  gate.open = false;
  handleVariantPickCancel(gate);
  // A run still under way removes its own pictures when it ends.
  if (!gate.state.busy) tidyPictures(gate);
}
