import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Path } from 'react-native-svg';

export function moveView(view: View, x: number, y: number, radians = 0): void {
  const { style } = view as unknown as HTMLElement;
  style.transform = `translate(${x}px, ${y}px) rotate(${radians}rad)`;
}

/** The library's own way would write every attribute of the path. */
export function reshapePath(path: Path, d: string): void {
  const { elementRef } = path as unknown as { elementRef: RefObject<SVGElement | null> };
  elementRef.current?.setAttribute('d', d);
}
