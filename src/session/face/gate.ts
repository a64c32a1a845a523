import type { Answer } from '../../gateway/service';
import type { CameraHandle } from '../../platform/camera';
import { discardImages, type FaceVariantCrop } from './crop';
import type { PreviewSize } from './guide';

export type LiveLevel = 'info' | 'warn' | 'error' | 'success';

export interface LiveStatus {
  text: string;
  level: LiveLevel;
}

export interface GateState {
  screenState: 'loading' | 'permission' | 'no_device' | 'ready';
  /** Whether the gateway has said anything about the face; until then nobody is asked to enrol. */
  faceStatus: 'awaited' | 'unread' | 'known';
  enrolled: boolean;
  approvalStatus: 'pending' | 'rejected' | null;
  requestSent: boolean;
  /** An enrolment or a verification is under way. */
  busy: boolean;
  error: string;
  cameraError: string;
  cameraRestricted: boolean;
  failedVerifyCount: number;
  maxVerifyFailures: number;
  countdown: number;
  uploadProgress: number;
  uploadSize: { loaded: number; total: number };
  liveStatus: LiveStatus;
  sentRegionPreview: { uri: string } | null;
  /** What the user may choose from; empty while nobody is asked. */
  debugPreviews: FaceVariantCrop[];
  savedVariantId: number | null;
  syncingExisting: boolean;
}

export const NO_UPLOAD = { uploadProgress: 0, uploadSize: { loaded: 0, total: 0 } } as const;

const FIRST_STATE: GateState = {
  screenState: 'loading',
  faceStatus: 'awaited',
  enrolled: false,
  approvalStatus: null,
  requestSent: false,
  busy: false,
  error: '',
  cameraError: '',
  cameraRestricted: false,
  failedVerifyCount: 0,
  maxVerifyFailures: 4,
  countdown: 0,
  ...NO_UPLOAD,
  liveStatus: { text: '', level: 'info' },
  sentRegionPreview: null,
  debugPreviews: [],
  savedVariantId: null,
  syncingExisting: false,
};

/** What the gate's runs share: the shown state, and what they need besides it. */
export interface FaceGate {
  readonly state: GateState;
  update(change: Partial<GateState>): void;
  subscribe(listener: () => void): () => void;
  /** False once the gate has left the screen; nothing may unlock or be sent from then on. */
  open: boolean;
  camera: CameraHandle | null;
  hasFrontCamera: boolean;
  /** Zero until the first layout. */
  preview: PreviewSize;
  lastVerifyStart: number;
  syncing: boolean;
  polling: boolean;
  pick: { resolve: (crop: FaceVariantCrop) => void; reject: (reason: Error) => void } | null;
  /** Pictures of the current run that are still on the phone. */
  pictures: string[];
}

export function createFaceGate(): FaceGate {
  let state = FIRST_STATE;
  const listeners = new Set<() => void>();
  return {
    get state() {
      return state;
    },
    update(change) {
      state = { ...state, ...change };
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    open: true,
    camera: null,
    hasFrontCamera: false,
    preview: { width: 0, height: 0 },
    lastVerifyStart: 0,
    syncing: false,
    polling: false,
    pick: null,
    pictures: [],
  };
}

export function reportLiveStatus(gate: FaceGate, text: string, level: LiveLevel = 'info'): void {
  gate.update({ liveStatus: { text, level } });
}

/** The gateway wraps most answers in `data`, some not. */
export function contentOf<T extends object>(answer: Answer<T> | null): Partial<T> {
  return answer?.data ?? ((answer ?? {}) as Partial<T>);
}

/** Removes a finished run's pictures, except the one that the thumbnail shows. */
export function tidyPictures(gate: FaceGate): void {
  const shown = gate.open ? gate.state.sentRegionPreview?.uri : undefined;
  discardImages(gate.pictures.filter((uri) => uri !== shown));
  gate.pictures = shown ? [shown] : [];
}
