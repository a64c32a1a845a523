/*
 * Checks the cropping module with the platform's image functions mocked, so no real picture is
 * decoded or written. The fakes pass their work along in the file names: a turned photo is named
 * after its rotation, and the cut keeps that name with one word changed. The address that comes
 * out at the end therefore shows which steps ran, and with which angle.
 */
import { cropImage, imageSize, resizeToFit } from '../../platform/images';
import {
  applyFaceCaptureVariant,
  buildEightFaceGuidePreviews,
  cropGuideOnImage,
  normalizeCropUri,
  uriForImageSize,
  variantToUploadPayload,
} from './crop';
import { findVariantSpecById } from './variants';

jest.mock('../../platform/images');
const resize = jest.mocked(resizeToFit);
const crop = jest.mocked(cropImage);
const size = jest.mocked(imageSize);

const preview = { width: 400, height: 800 };

// clearAllMocks forgets calls but keeps implementations, so they are set again here; otherwise the
// tiny size given by one test would reach the next.
beforeEach(() => {
  jest.clearAllMocks();
  resize.mockImplementation(async (_uri, { rotation }) => `file:///cache/turned-${rotation}.jpg`);
  crop.mockImplementation(async (uri) => uri.replace('turned', 'face'));
  // The name decides the size: a cut measures 544 by 800, any other picture 960 by 1280.
  size.mockImplementation(async (uri) =>
    uri.includes('face') ? { width: 544, height: 800 } : { width: 960, height: 1280 },
  );
});

test('turns a photo, cuts it to the guide and says under which variant', async () => {
  const result = await applyFaceCaptureVariant('/photo.jpg', preview, findVariantSpecById(8));
  expect(resize).toHaveBeenCalledWith('file:///photo.jpg', {
    maxWidth: 960,
    maxHeight: 960,
    quality: 88,
    rotation: 270,
  });
  // The cut leaves 208 pixels on either side: 208 + 544 + 208 = 960.
  expect(crop).toHaveBeenCalledWith(
    'file:///cache/turned-270.jpg',
    { x: 208, y: 102 },
    { width: 544, height: 800 },
  );
  expect(result).toMatchObject({ id: 8, mirrorPreview: true, uri: 'file:///cache/face-270.jpg' });
});

test('gives nothing for an unmeasured preview, a variant unknown or a face too small', async () => {
  const photo = '/photo.jpg';
  expect(await applyFaceCaptureVariant(photo, preview, null)).toBeNull();
  expect(await cropGuideOnImage(photo, { width: 0, height: 0 }, false)).toBeNull();
  size.mockResolvedValue({ width: 40, height: 60 });
  expect(await cropGuideOnImage(photo, preview, false)).toBeNull();
  expect(crop).not.toHaveBeenCalled();
});

test('offers the variants that work, in their order', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // Only the first call fails, so variant 1 is logged and left out while the other seven still
  // come through.
  resize.mockRejectedValueOnce(new Error('out of memory'));
  const previews = await buildEightFaceGuidePreviews('/photo.jpg', preview);
  expect(previews.map(({ id }) => id)).toEqual([2, 3, 4, 5, 6, 7, 8]);
  expect(warn).toHaveBeenCalledWith('[face.variant]', 1, expect.any(Error));
  expect(await buildEightFaceGuidePreviews('', preview)).toEqual([]);
});

test('names uploads by their kind and files by their address', () => {
  const face = { uri: 'file:///face.jpg' };
  expect(variantToUploadPayload(face)?.upload.name).toBe('face-verify.jpg');
  expect(variantToUploadPayload(face, 'approval_multi')?.upload.name).toBe('face-approval.jpg');
  expect(variantToUploadPayload({ uri: '' })).toBeNull();

  // A bare name shows the difference: one function prefixes whatever has no known scheme, the
  // other only absolute paths.
  expect([uriForImageSize('a.jpg'), normalizeCropUri('a.jpg')]).toEqual(['file://a.jpg', 'a.jpg']);
  expect(normalizeCropUri('/a.jpg')).toBe('file:///a.jpg');
  expect(uriForImageSize('content://a')).toBe('content://a');
});
