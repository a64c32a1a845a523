import { StyleSheet, View, type ViewProps } from 'react-native';
import { Row } from './Row';
import { useLargeText } from './useLargeText';

/** A `Row` whose parts stand below one another, over the whole width, where texts are large. */
export function SideBySide({ style, ...rest }: ViewProps) {
  return useLargeText() ? (
    <View {...rest} style={[style, styles.column]} />
  ) : (
    <Row {...rest} style={style} />
  );
}

const styles = StyleSheet.create({ column: { flexDirection: 'column', alignItems: 'stretch' } });
