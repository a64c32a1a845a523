import { StyleSheet, View } from 'react-native';
import { F_ACCENT } from '../../core/cards';
import { Chip } from '../../core/Chip';
import type { Choice } from '../../core/ChoiceSheet';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { SideBySide } from '../../core/SideBySide';
import { spacing } from '../../core/theme';

interface ChipsFieldProps<Id extends string> extends Omit<FieldProps<never>, 'value' | 'onChange'> {
  /** None of them may be chosen yet. */
  value: string;
  onChange: (id: Id) => void;
  /** Two or three, each with a colour of its own if need be. */
  choices: readonly (Choice<Id> & { accent?: string })[];
}

/** One of a few, all in sight and equally wide. */
export function ChipsField<Id extends string>({
  value,
  onChange,
  choices,
  disabled,
  ...frame
}: ChipsFieldProps<Id>) {
  return (
    <FieldFrame {...frame}>
      <SideBySide style={styles.chips}>
        {choices.map(({ id, label, accent = F_ACCENT }) => (
          <View key={id} style={styles.chip}>
            <Chip
              label={label}
              active={id === value}
              accent={accent}
              disabled={disabled}
              onPress={() => onChange(id)}
            />
          </View>
        ))}
      </SideBySide>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({ chips: { gap: spacing.xs }, chip: { flex: 1 } });
