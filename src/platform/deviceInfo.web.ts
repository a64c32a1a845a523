/*
 * Answers from the simulated device's state, read anew on each call so that later changes show.
 */
import { deviceState } from './browser/device';

export function androidApiLevel(): number {
  return deviceState().apiLevel;
}

export function deviceConstants(): Record<string, unknown> {
  const { manufacturer, brand, model } = deviceState();
  return { Manufacturer: manufacturer, Brand: brand, Model: model };
}
