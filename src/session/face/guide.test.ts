import {
  buildFaceCropPayload,
  getFaceGuidePreviewRect,
  mapPreviewGuideToPhotoCrop,
  shouldMirrorPreviewCrop,
  widestPreview,
} from './guide';

const box = (left: number, top: number, width: number, height: number) => ({
  left,
  top,
  width,
  height,
});

test.each([
  ['a photo wider than the preview', [400, 800], [960, 1280], box(208, 102, 544, 800)],
  ['a photo narrower than the preview', [400, 600], [720, 1280], box(54, 186, 612, 900)],
  ['a tiny photo', [400, 800], [40, 60], box(7, 5, 26, 37)],
])('maps the guide onto %s, mirrored or not', (_name, [w = 0, h = 0], [pw = 0, ph = 0], crop) => {
  const expected = { ...crop, photoWidth: pw, photoHeight: ph };
  expect(buildFaceCropPayload({ width: w, height: h }, pw, ph, false)).toEqual(expected);
  expect(buildFaceCropPayload({ width: w, height: h }, pw, ph, true)).toEqual(expected);
});

test('gives no crop before the preview is measured', () => {
  expect(getFaceGuidePreviewRect(0, 800)).toBeNull();
  expect(buildFaceCropPayload({ width: 0, height: 0 }, 960, 1280, false)).toBeNull();
  expect(buildFaceCropPayload(null, 960, 1280, false)).toBeNull();
  expect(buildFaceCropPayload({ width: 400, height: 800 }, NaN, 1280, false)).toBeNull();
});

test('keeps a crop on the photo, and at least 16 pixels wide', () => {
  const preview = { previewW: 100, previewH: 100, photoW: 100, photoH: 100 };
  const crop = mapPreviewGuideToPhotoCrop({ ...preview, fx: 150, fy: 10, fw: 5, fh: 200 });
  expect(crop).toMatchObject(box(99, 10, 16, 90));
});

test('mirrors by the preview only where the photo is not mirrored itself', () => {
  expect(shouldMirrorPreviewCrop({ isFrontCamera: true })).toBe(true);
  expect(shouldMirrorPreviewCrop({ isFrontCamera: true, photoIsMirrored: true })).toBe(false);
  expect(shouldMirrorPreviewCrop({ isFrontCamera: false })).toBe(false);
});

test('narrows the preview on a short screen until the guide ends above the panel', () => {
  const guideEnd = (width: number, height: number) => {
    const guide = getFaceGuidePreviewRect(widestPreview({ width, height }, 212), height);
    return guide ? guide.fy + guide.fh : NaN;
  };
  expect(widestPreview({ width: 390, height: 844 }, 212)).toBe(390);
  expect(guideEnd(360, 640)).toBeLessThanOrEqual(640 - 212);
  expect(guideEnd(360, 640)).toBeGreaterThan(640 - 215);
});
