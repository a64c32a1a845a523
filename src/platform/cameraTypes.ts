import type { Ref } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

export type CameraPosition = 'front' | 'back';

export interface TakenPhoto {
  /** A path or a `file://` address. */
  path: string;
  width: number;
  height: number;
  orientation: string;
  isMirrored: boolean;
}

export interface CameraFault {
  /** "camera-is-restricted" when the system keeps the camera from the app. */
  code: string;
  message: string;
}

export interface CameraHandle {
  /** Always without flash. Waits a few seconds for a camera that is still starting. */
  takePhoto(options?: { shutterSound?: boolean }): Promise<TakenPhoto>;
}

export interface CameraPreviewProps {
  ref?: Ref<CameraHandle>;
  position: CameraPosition;
  /** The camera runs only while this is true. */
  active: boolean;
  style?: StyleProp<ViewStyle>;
  /** "small" photos travel faster and suffice for a face or a receipt; "full" ones keep fine print. */
  photoSize?: 'small' | 'full';
  /** Called with each text read from a QR code, again and again while the code is in view. */
  onCode?: (text: string) => void;
  onError?: (fault: CameraFault) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export const RESTRICTED_CAMERA = 'camera-is-restricted';
