/**
 * Phones store front-camera photos turned in different ways. A variant says how to turn this
 * phone's photos so that they line up with what its preview showed.
 */
import { deviceConstants } from '../../platform/deviceInfo';
import { keyValueStore } from '../../platform/keyValueStore';

export interface FaceCaptureVariant {
  id: number;
  rotation: number;
  mirrorPreview: boolean;
  label: string;
}

export const FACE_CAPTURE_VARIANTS: readonly FaceCaptureVariant[] = [0, 90, 180, 270].flatMap(
  (rotation, i) => [
    { id: 2 * i + 1, rotation, mirrorPreview: false, label: `${rotation}°` },
    { id: 2 * i + 2, rotation, mirrorPreview: true, label: `${rotation}° mirror` },
  ],
);

export const OEM_FACE_CAPTURE_VARIANTS = [
  // The blank keeps "mi " from matching inside other names.
  { id: 1, tokens: ['xiaomi', 'redmi', 'poco', 'mi '] },
  { id: 8, tokens: ['samsung'] },
] as const;

export const FACE_CAPTURE_VARIANT_STORAGE_KEY = '@velm/faceCaptureVariantId';

export function findVariantSpecById(id: unknown): FaceCaptureVariant | null {
  return FACE_CAPTURE_VARIANTS.find((variant) => variant.id === Number(id)) ?? null;
}

export async function loadFaceCaptureVariantId(): Promise<number | null> {
  const stored = await keyValueStore.getItem(FACE_CAPTURE_VARIANT_STORAGE_KEY).catch(() => null);
  const id = Number(stored);
  return id >= 1 && id <= 8 ? id : null;
}

export function saveFaceCaptureVariantId(id: number): Promise<void> {
  return keyValueStore.setItem(FACE_CAPTURE_VARIANT_STORAGE_KEY, String(id));
}

export function getAndroidDeviceFingerprintLower(): string {
  const device = deviceConstants();
  return ['Manufacturer', 'manufacturer', 'Brand', 'brand', 'Model', 'model']
    .map((key) => device[key])
    .filter(Boolean)
    .map((value) => String(value).toLowerCase())
    .join(' ');
}

export function getOemFaceCaptureVariantId(): number | null {
  const device = getAndroidDeviceFingerprintLower();
  const maker = OEM_FACE_CAPTURE_VARIANTS.find(({ tokens }) =>
    tokens.some((token) => device.includes(token)),
  );
  return maker?.id ?? null;
}

export function getOemFaceCaptureVariantSpec(): FaceCaptureVariant | null {
  return findVariantSpecById(getOemFaceCaptureVariantId());
}
