/*
 * Lays form fields out in rows of two, with their labels in a row of their own above the boxes.
 * `FieldPairs` cuts its children into pairs, and `Pair` draws each field's `label` itself and
 * clones the field with `hideLabel` set. Under large text the fields come out untouched, one below
 * another, with their own labels.
 */
import { Children, cloneElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { fieldLabel, type FieldProps } from './FieldFrame';
import { RevealProvider, useRevealedTogether } from './revealing';
import { Row } from './Row';
import { spacing } from './theme';
import { useLargeText } from './useLargeText';

type Field = ReactElement<Pick<FieldProps<never>, 'label' | 'hideLabel'>>;

/** Fields two by two, whose boxes stay level however long a label or an error gets. */
export function FieldPairs({ children }: { children: ReactNode }) {
  // `toArray` drops null and false children, so a field left out by a condition closes the gap,
  // and it gives each child a key, which the lists below rely on.
  const fields = Children.toArray(children) as Field[];
  if (useLargeText()) return <View style={styles.pairs}>{fields}</View>;
  // Each even index starts a pair: five fields give [0, 1], [2, 3] and [4]. A field left alone
  // takes the full width.
  const pairs = fields.flatMap((_, at) => (at % 2 ? [] : [fields.slice(at, at + 2)]));
  return (
    <View style={styles.pairs}>
      {pairs.map((pair, at) => (
        <Pair key={at} fields={pair} />
      ))}
    </View>
  );
}

/** Shows its fields' labels for them, and comes into view with them. */
function Pair({ fields }: { fields: readonly Field[] }) {
  const { view, reveal } = useRevealedTogether();
  return (
    <View ref={view} style={styles.pair}>
      <Row aria-hidden style={styles.labels}>
        {fields.map(({ key, props }) => (
          <AppText key={key} style={[fieldLabel, styles.half]}>
            {props.label}
          </AppText>
        ))}
      </Row>
      <RevealProvider value={reveal}>
        <Row style={styles.fields}>
          {fields.map((field) => (
            <View key={field.key} style={styles.half}>
              {cloneElement(field, { hideLabel: true })}
            </View>
          ))}
        </Row>
      </RevealProvider>
    </View>
  );
}

/**
 * Labels align at the bottom and fields at the top, so a label of two lines grows upwards, an
 * error grows downwards, and the boxes between them start level.
 */
const styles = StyleSheet.create({
  pairs: { gap: spacing.sm },
  pair: { gap: 6 },
  labels: { alignItems: 'flex-end', gap: spacing.sm },
  fields: { alignItems: 'flex-start', gap: spacing.sm },
  half: { flex: 1 },
});
