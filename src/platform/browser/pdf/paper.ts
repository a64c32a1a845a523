import type { PaperSize } from '../../nativeModuleTypes';

/** In points, as PDF files and printers count. */
export const PAPER: Record<PaperSize, { width: number; height: number }> = {
  a4: { width: 595, height: 842 },
  a5: { width: 420, height: 595 },
};

export const pixelsOf = (points: number): number => Math.round((points * 96) / 72);
