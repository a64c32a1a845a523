import { useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** The longest that the second press of a double press takes. */
const DOUBLE_PRESS_MS = 300;

/** A double press opens a screen once, and must not approve or delete what lies under the finger there. */
export function FreshScreen({ children }: { children: ReactElement }) {
  const [isFresh, setIsFresh] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsFresh(false), DOUBLE_PRESS_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      {children}
      {isFresh ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
