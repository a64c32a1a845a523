import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  Camera,
  CommonResolutions,
  VisionCamera,
  type CameraDevice,
  type CameraDeviceFactory,
  type CameraOutput,
  type CameraPhotoOutput,
} from 'react-native-vision-camera';
import { createBarcodeScannerOutput } from 'react-native-vision-camera-barcode-scanner';

import { createReadiness } from './cameraReadiness';
import {
  RESTRICTED_CAMERA,
  type CameraFault,
  type CameraPosition,
  type CameraPreviewProps,
} from './cameraTypes';
import { useAppActive } from './useAppActive';

export type * from './cameraTypes';
export { useCameraPermission } from './cameraPermission';

let factory: Promise<CameraDeviceFactory> | undefined;

/** The phone's default camera on that side; null for none, undefined until the system has told. */
function useDevice(position: CameraPosition): CameraDevice | null | undefined {
  const [device, setDevice] = useState<CameraDevice | null>();

  useEffect(() => {
    let current = true;
    let stop: (() => void) | undefined;
    factory ??= VisionCamera.createDeviceFactory();
    factory.then(
      (devices) => {
        if (!current) return;
        const look = () => {
          const found = devices.getDefaultCamera(position);
          // A phone without a camera on this side may offer another one as its default.
          const next = found?.position === position ? found : null;
          // The same camera again must not start the picture anew.
          setDevice((held) => (held && held.id === next?.id ? held : next));
        };
        look();
        const subscription = devices.addOnCameraDevicesChangedListener(look);
        stop = () => subscription.remove();
      },
      () => {
        factory = undefined;
        if (current) setDevice(null);
      },
    );
    return () => {
      current = false;
      stop?.();
    };
  }, [position]);

  return device;
}

/** Whether the phone has such a camera; null until known. */
export function useCameraPresent(position: CameraPosition): boolean | null {
  const device = useDevice(position);
  return device === undefined ? null : device !== null;
}

function toFault(error: Error): CameraFault {
  const { message } = error;
  // The library hands the system's refusal on as a sentence only.
  const restricted = /device policy|restricted/i.test(message);
  const code = (error as { code?: unknown }).code;
  return {
    code: restricted ? RESTRICTED_CAMERA : typeof code === 'string' ? code : 'camera-error',
    message,
  };
}

export function CameraPreview(props: CameraPreviewProps) {
  return props.onCode ? <ScanningPreview {...props} /> : <PhotoPreview {...props} />;
}

function PhotoPreview({ photoSize = 'full', ref, ...props }: CameraPreviewProps) {
  const output = useMemo<CameraPhotoOutput>(
    () =>
      VisionCamera.createPhotoOutput({
        targetResolution:
          photoSize === 'small' ? CommonResolutions.FHD_4_3 : CommonResolutions.UHD_4_3,
        containerFormat: 'jpeg',
        quality: 0.9,
        qualityPrioritization: 'balanced',
      }),
    [photoSize],
  );
  const [readiness] = useState(createReadiness);

  useImperativeHandle(
    ref,
    () => ({
      async takePhoto({ shutterSound = true } = {}) {
        await readiness.settled();
        const photo = await output.capturePhoto(
          { flashMode: 'off', enableShutterSound: shutterSound },
          {},
        );
        try {
          const path = await photo.saveToTemporaryFileAsync();
          const { width, height, orientation, isMirrored } = photo;
          return { path, width, height, orientation, isMirrored };
        } finally {
          photo.dispose();
        }
      },
    }),
    [output, readiness],
  );

  return <Preview {...props} output={output} onRunning={readiness.set} />;
}

function ScanningPreview({ onCode, ...props }: CameraPreviewProps) {
  const handler = useRef(onCode);
  useEffect(() => {
    handler.current = onCode;
  });

  const output = useMemo(
    () =>
      createBarcodeScannerOutput({
        barcodeFormats: ['qr-code'],
        onBarcodeScanned: (codes) => {
          const text = codes.find((code) => code.rawValue)?.rawValue;
          if (text) handler.current?.(text);
        },
        // Concerns a single picture; the next one follows at once.
        onError: () => {},
      }),
    [],
  );

  return <Preview {...props} output={output} />;
}

type PreviewProps = Omit<CameraPreviewProps, 'ref' | 'photoSize' | 'onCode'> & {
  output: CameraOutput;
  onRunning?: (running: boolean) => void;
};

function Preview(props: PreviewProps) {
  const { position, active, style, onError, onLayout, output, onRunning } = props;
  const device = useDevice(position);
  const outputs = useMemo(() => [output], [output]);
  // The system takes the camera from apps in the background and reports that as a refusal.
  const inFront = useAppActive();
  if (!device) return null;
  return (
    <Camera
      device={device}
      isActive={active && inFront}
      outputs={outputs}
      style={style}
      resizeMode="cover"
      // Photos turn with the screen, as the preview does, not with the hand that holds the phone.
      orientationSource="interface"
      onError={(error) => onError?.(toFault(error))}
      onLayout={onLayout}
      onStarted={() => onRunning?.(true)}
      onStopped={() => onRunning?.(false)}
    />
  );
}
