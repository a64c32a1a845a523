import { StyleSheet, View, type ViewProps } from 'react-native';
import { useNavigationDirection } from './direction';

/** Side by side from the reading start, centred on one line unless the style says otherwise. */
export function Row({ style, ...rest }: ViewProps) {
  const { rowDirection } = useNavigationDirection();
  return <View {...rest} style={[styles.row, style, { flexDirection: rowDirection }]} />;
}

const styles = StyleSheet.create({ row: { alignItems: 'center' } });
