import { i18n } from '../../core/i18n';
import { addDebugLog, FaceDebugEvents } from './debugLog';
import { applyFaceCaptureVariant, buildEightFaceGuidePreviews, type FaceVariantCrop } from './crop';
import { reportLiveStatus, type FaceGate } from './gate';
import {
  findVariantSpecById,
  getOemFaceCaptureVariantId,
  loadFaceCaptureVariantId,
  saveFaceCaptureVariantId,
} from './variants';

const PICK_CANCELLED = 'variant_pick_cancelled';

export const isPickCancelled = (failure: unknown) =>
  failure instanceof Error && failure.message === PICK_CANCELLED;

/** Takes a photo and notes its file, so that it is removed with the run's other pictures. */
export async function takePhoto(gate: FaceGate, options?: { shutterSound: boolean }) {
  if (!gate.camera) throw new Error('Camera is not ready');
  const photo = await gate.camera.takePhoto(options);
  gate.pictures.push(photo.path);
  return photo;
}

export async function cropUnderVariant(
  gate: FaceGate,
  photoPath: string,
  variantId: number | null,
): Promise<FaceVariantCrop | null> {
  const crop = await applyFaceCaptureVariant(
    photoPath,
    gate.preview,
    findVariantSpecById(variantId),
  );
  if (crop) gate.pictures.push(crop.uri);
  return crop;
}

function rememberVariant(gate: FaceGate, id: number): void {
  saveFaceCaptureVariantId(id).catch(() => undefined);
  gate.update({ savedVariantId: id });
}

/** Once per opening: the phone maker's variant goes over the stored one. */
export async function settleVariant(gate: FaceGate): Promise<void> {
  const ofMaker = getOemFaceCaptureVariantId();
  if (ofMaker) rememberVariant(gate, ofMaker);
  else gate.update({ savedVariantId: await loadFaceCaptureVariantId() });
}

/** A photo cut to the guide: by the maker's variant, the stored one, or the one the user picks. */
export async function captureSelectedVariant(gate: FaceGate): Promise<FaceVariantCrop> {
  const { path, width, height, orientation, isMirrored } = await takePhoto(gate);
  addDebugLog(FaceDebugEvents.CAPTURE_START, { width, height, orientation, isMirrored });

  const ofMaker = getOemFaceCaptureVariantId();
  if (ofMaker) {
    reportLiveStatus(gate, i18n.t('faceVerify.faceCaptureOem', { id: ofMaker }));
    const crop = await cropUnderVariant(gate, path, ofMaker);
    if (!crop) throw new Error('Face guide crop failed on this device');
    rememberVariant(gate, ofMaker);
    console.log('[face.variant]', ofMaker);
    return crop;
  }

  const stored = await cropUnderVariant(gate, path, await loadFaceCaptureVariantId());
  if (stored) return stored;

  reportLiveStatus(gate, i18n.t('faceVerify.buildingPreviews'));
  const previews = await buildEightFaceGuidePreviews(path, gate.preview);
  if (!previews.length) throw new Error('Could not build face guide previews');
  gate.pictures.push(...previews.map(({ uri }) => uri));
  return waitForVariantPick(gate, previews);
}

function waitForVariantPick(gate: FaceGate, previews: FaceVariantCrop[]) {
  return new Promise<FaceVariantCrop>((resolve, reject) => {
    gate.pick = { resolve, reject };
    gate.update({ debugPreviews: previews });
  });
}

function closePicker(gate: FaceGate) {
  const { pick } = gate;
  gate.pick = null;
  gate.update({ debugPreviews: [] });
  return pick;
}

export function handleVariantPick(gate: FaceGate, crop: FaceVariantCrop): void {
  if (!crop.uri) return;
  rememberVariant(gate, crop.id);
  const { id, label, width, height, rotation, mirrorPreview } = crop;
  console.log('[face.debug]', { id, label, width, height, rotation, mirrorPreview });
  closePicker(gate)?.resolve(crop);
}

export function handleVariantPickCancel(gate: FaceGate): void {
  closePicker(gate)?.reject(new Error(PICK_CANCELLED));
}
