import { StyleSheet } from 'react-native';
import { FCard, FEmpty } from '../../core/cards';
import { spacing } from '../../core/theme';

/** Stands in place of a form that the user may not fill in. */
export function Denied({ text }: { text: string }) {
  return (
    <FCard style={styles.card}>
      <FEmpty icon="lock-closed-outline" label={text} />
    </FCard>
  );
}

const styles = StyleSheet.create({ card: { marginTop: spacing.md } });
