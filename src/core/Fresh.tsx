import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** The longest that the second press of a double press takes. */
const DOUBLE_PRESS_MS = 300;

interface FreshProps {
  /** Another one makes it fresh again, where a press has put other things in the same place. */
  version?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * What a press has just opened. A double press opens it once, and must not approve or delete what
 * lies under the finger there.
 */
export function Fresh({ version = 0, style, children }: FreshProps) {
  const [seen, setSeen] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setSeen(version), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, [version]);
  return (
    <View style={style}>
      {children}
      {seen !== version ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}
