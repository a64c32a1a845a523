/*
 * Keeps a short in-memory list of debug entries and checks picture sizes and crop boxes for
 * implausible numbers. The list is shared by all importers of the module and is lost when the
 * module is loaded anew. The validators neither read nor write it; they return their findings for
 * the caller to use.
 */
import type { FaceCrop } from './guide';

/**
 * The literal types kept by "as const" form the union that addDebugLog accepts, so a new event
 * needs only a new key here.
 */
export const FaceDebugEvents = {
  CAPTURE_START: 'capture_start',
  CAPTURE_END: 'capture_end',
  NORMALIZE_START: 'normalize_start',
  NORMALIZE_END: 'normalize_end',
  CROP_CALCULATED: 'crop_calculated',
  CROP_APPLIED: 'crop_applied',
  UPLOAD_START: 'upload_start',
  UPLOAD_END: 'upload_end',
  VERIFY_RESULT: 'verify_result',
  ERROR: 'error',
} as const;

export interface FaceDebugEntry {
  timestamp: number;
  type: (typeof FaceDebugEvents)[keyof typeof FaceDebugEvents];
  data: unknown;
}

/**
 * valid is true exactly when issues is empty, so a merely unusual ratio makes it false as well.
 */
export interface Findings {
  valid: boolean;
  issues: string[];
}

const LONGEST_LOG = 50;

let entries: FaceDebugEntry[] = [];

export function addDebugLog(type: FaceDebugEntry['type'], data: unknown): void {
  entries.push({ timestamp: Date.now(), type, data });
  // One entry comes in per call, so dropping a single oldest one is enough to hold the limit.
  if (entries.length > LONGEST_LOG) entries.shift();
}

/**
 * Callers get their own array and can't reorder the log, but the entries inside are the same
 * objects.
 */
export const getDebugLogs = (): FaceDebugEntry[] => [...entries];

export function clearDebugLogs(): void {
  entries = [];
}

export function validateImageDimensions(width: number, height: number, label = ''): Findings {
  const issues: string[] = [];
  const usable = (side: number) => Number.isFinite(side) && side > 0;
  if (!usable(width)) issues.push(`${label}: Invalid width ${width}`);
  if (!usable(height)) issues.push(`${label}: Invalid height ${height}`);
  // A zero or NaN side has been reported above and would make the ratio meaningless.
  if (width && height) {
    const ratio = width / height;
    // The limits themselves pass: 500 by 1000 gives 0.5 and is accepted.
    if (ratio < 0.5 || ratio > 2.5) {
      const shown = ratio.toFixed(2);
      issues.push(`${label}: Unusual aspect ratio ${shown} (${width}x${height})`);
    }
  }
  return { valid: issues.length === 0, issues };
}

export function validateCropCoordinates(
  crop: Pick<FaceCrop, 'left' | 'top' | 'width' | 'height'> | null | undefined,
  imageWidth: number,
  imageHeight: number,
): Findings {
  if (!crop) return { valid: false, issues: ['Missing crop coordinates'] };
  const { left, top, width, height } = crop;
  const issues: string[] = [];
  if (left < 0 || left >= imageWidth) {
    issues.push(`Crop left ${left} out of bounds [0, ${imageWidth})`);
  }
  if (top < 0 || top >= imageHeight) {
    issues.push(`Crop top ${top} out of bounds [0, ${imageHeight})`);
  }
  // The far edge may touch the border: left 10 with width 90 fits an image 100 wide, width 91 does
  // not.
  if (width <= 0 || left + width > imageWidth) {
    issues.push(`Crop width ${width} exceeds bounds at ${left}`);
  }
  if (height <= 0 || top + height > imageHeight) {
    issues.push(`Crop height ${height} exceeds bounds at ${top}`);
  }
  const ratio = width / height;
  if (ratio < 0.3 || ratio > 3) {
    issues.push(`Unusual crop aspect ratio ${ratio.toFixed(2)} (${width}x${height})`);
  }
  return { valid: issues.length === 0, issues };
}
