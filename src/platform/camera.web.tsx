import { useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { deviceState, onDeviceChange, updateDevice } from './browser/device';
import { openVideo } from './browser/video';
import { createReadiness } from './cameraReadiness';
import {
  RESTRICTED_CAMERA,
  type CameraFault,
  type CameraPosition,
  type CameraPreviewProps,
} from './cameraTypes';
import { canvasOf, saveCanvas } from './images';
import { useAppActive } from './useAppActive';

export type * from './cameraTypes';
export { useCameraPermission } from './cameraPermission';

const PHOTO_QUALITY = 90;
const SCAN_EVERY_MS = 200;
const SCAN_SIDE = 640;
/** A code held up through the device panel is taken away this long after it was read. */
const CODE_LINGERS_MS = 500;

const cameraState = () => deviceState().camera;

export function useCameraPresent(_position: CameraPosition): boolean | null {
  return useSyncExternalStore(onDeviceChange, cameraState) !== 'missing';
}

const toFault = ({ name, message }: Error): CameraFault => ({ code: name, message });

export function CameraPreview(props: CameraPreviewProps) {
  const { ref, position, style, photoSize, onCode, onError, onLayout } = props;
  const active = useAppActive() && props.active;
  const video = useRef<HTMLVideoElement>(null);
  const restricted = useSyncExternalStore(onDeviceChange, cameraState) === 'restricted';
  const [readiness] = useState(createReadiness);
  const handlers = useRef({ onCode, onError });
  useEffect(() => {
    handlers.current = { onCode, onError };
  });

  useEffect(() => {
    if (!active) return;
    if (restricted) {
      handlers.current.onError?.({ code: RESTRICTED_CAMERA, message: RESTRICTED_CAMERA });
      return;
    }
    let current = true;
    const element = video.current;
    let stream: MediaStream | undefined;
    const close = () => {
      stream?.getTracks().forEach((track) => track.stop());
      // Without its last picture, which a photo would otherwise show.
      if (element && stream && element.srcObject === stream) element.srcObject = null;
    };
    openVideo(position, photoSize === 'small' ? 1280 : 1920)
      .then(async (opened) => {
        stream = opened;
        if (!current || !element) return close();
        element.srcObject = opened;
        await element.play();
        if (current) readiness.set(true);
      })
      .catch((error: Error) => current && handlers.current.onError?.(toFault(error)));
    return () => {
      current = false;
      close();
      readiness.set(false);
    };
  }, [active, restricted, position, photoSize, readiness]);

  const scanning = active && onCode !== undefined;
  useEffect(() => {
    if (!scanning) return;
    const timer = setInterval(() => {
      const text = takeShownCode() ?? (video.current && readCode(video.current));
      if (text) handlers.current.onCode?.(text);
    }, SCAN_EVERY_MS);
    return () => clearInterval(timer);
  }, [scanning]);

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto() {
        await readiness.settled();
        const source = video.current;
        if (!source?.videoWidth) throw new Error('The camera is not running');
        const { videoWidth: width, videoHeight: height } = source;
        const { canvas, context } = canvasOf(width, height);
        context.drawImage(source, 0, 0);
        const path = await saveCanvas(canvas, PHOTO_QUALITY);
        return { path, width, height, orientation: 'up', isMirrored: false };
      },
    }),
    [readiness],
  );

  return (
    <View style={[styles.frame, style]} onLayout={onLayout}>
      <video
        ref={video}
        muted
        playsInline
        aria-hidden
        style={{
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          // People expect a mirror; the photo itself stays as the camera sees it.
          transform: position === 'front' ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
}

function takeShownCode(): string | null {
  const { shownCode } = deviceState();
  if (!shownCode) return null;
  setTimeout(() => {
    if (deviceState().shownCode === shownCode) updateDevice({ shownCode: null });
  }, CODE_LINGERS_MS);
  return shownCode;
}

function readCode(video: HTMLVideoElement): string | null {
  if (!video.videoWidth) return null;
  const scale = Math.min(1, SCAN_SIDE / Math.max(video.videoWidth, video.videoHeight));
  const width = Math.round(video.videoWidth * scale);
  const height = Math.round(video.videoHeight * scale);
  const { context } = canvasOf(width, height);
  context.drawImage(video, 0, 0, width, height);
  const jsqr = (require('jsqr') as typeof import('jsqr')).default;
  return jsqr(context.getImageData(0, 0, width, height).data, width, height)?.data || null;
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', backgroundColor: '#000' } });
