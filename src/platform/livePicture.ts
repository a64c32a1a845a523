import type { View } from 'react-native';
import type { Path } from 'react-native-svg';

// What follows a finger changes faster than slow phones can draw a part of the screen anew.

/** Puts a view elsewhere at once, turned by `radians`. */
export function moveView(view: View, x: number, y: number, radians = 0): void {
  const transform = [{ translateX: x }, { translateY: y }, { rotate: `${radians}rad` }];
  view.setNativeProps({ style: { transform } });
}

export function reshapePath(path: Path, d: string): void {
  // Its types are those of the browser's twin.
  (path as unknown as { setNativeProps: (props: { d: string }) => void }).setNativeProps({ d });
}
