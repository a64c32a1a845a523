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

const styles = StyleSheet.create({
  // A column that wraps is as narrow as its parts, and stands at the left.
  column: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
});
