import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** The longest that the second press of a double press takes. */
const DOUBLE_PRESS_MS = 300;

/**
 * What a press has just opened. A double press opens it once, and must not approve or delete what
 * lies under the finger there.
 */
export function Fresh({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const [isFresh, setIsFresh] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={style}>
      {children}
      {isFresh ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}
