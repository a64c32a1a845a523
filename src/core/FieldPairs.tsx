import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { fieldLabel } from './FieldFrame';
import { useRevealed } from './revealing';
import { Row } from './Row';
import { spacing } from './theme';

interface PairedField {
  label: string;
  /** Scrolls the pair into view whenever it changes. */
  reveal?: number;
  /** Hides its own label. */
  field: ReactElement;
}

interface FieldPairsProps {
  fields: readonly PairedField[];
}

/** Fields two by two, whose boxes stay level however long a label or an error gets. */
export function FieldPairs({ fields }: FieldPairsProps) {
  const pairs = fields.flatMap((_, at) => (at % 2 ? [] : [fields.slice(at, at + 2)]));
  return (
    <View style={styles.pairs}>
      {pairs.map((pair, at) => (
        <Pair key={at} fields={pair} />
      ))}
    </View>
  );
}

function Pair({ fields }: FieldPairsProps) {
  const view = useRevealed(fields.find(({ reveal }) => reveal)?.reveal);
  return (
    <View ref={view} style={styles.pair}>
      <Row aria-hidden style={styles.labels}>
        {fields.map(({ label }) => (
          <AppText key={label} style={[fieldLabel, styles.half]}>
            {label}
          </AppText>
        ))}
      </Row>
      <Row style={styles.fields}>
        {fields.map(({ label, field }) => (
          <View key={label} style={styles.half}>
            {field}
          </View>
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  pairs: { gap: spacing.sm },
  pair: { gap: 6 },
  labels: { alignItems: 'flex-end', gap: spacing.sm },
  fields: { alignItems: 'flex-start', gap: spacing.sm },
  half: { flex: 1 },
});
