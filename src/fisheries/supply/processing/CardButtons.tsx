import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '../../../core/Row';
import { colors } from '../../../core/theme';

/** What can be done with the record of a card, below what it says. */
export function CardButtons({ children }: { children: ReactNode }) {
  return <Row style={styles.row}>{children}</Row>;
}

const styles = StyleSheet.create({
  row: { justifyContent: 'flex-end', borderTopWidth: 1, borderTopColor: colors.separator },
});
