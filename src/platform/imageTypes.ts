export interface PixelSize {
  width: number;
  height: number;
}

export interface FitOptions {
  maxWidth: number;
  maxHeight: number;
  /** JPEG quality, 1 to 100. */
  quality: number;
  /** Clockwise, in degrees. */
  rotation?: number;
}
