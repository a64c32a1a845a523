import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { FSection } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { idOf } from '../../core/idOf';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import { Icon } from '../../platform/Icon';

interface OptionListProps extends Pick<FieldProps<never>, 'error' | 'reveal'> {
  title: string;
  options: readonly { _id?: string; name?: string }[];
  /** Said where there is nothing to choose. */
  empty: string;
  chosen: string;
  onChoose: (id: string) => void;
}

/** The restaurants, the foods or the drinks, one of which is chosen. */
export function OptionList({
  title,
  options,
  empty,
  chosen,
  onChoose,
  ...problem
}: OptionListProps) {
  const { navChevronName } = useNavigationDirection();
  return (
    <FieldFrame hideLabel label={title} {...problem}>
      <FSection compact title={title} style={styles.title} />
      <RowCard>
        {options.length === 0 ? <AppText style={styles.empty}>{empty}</AppText> : null}
        {options.map((option, index) => {
          const id = idOf(option);
          const isChosen = id !== '' && id === chosen;
          return (
            <Pressable
              key={index}
              {...buttonA11y(option.name, { selected: isChosen })}
              onPress={() => onChoose(id)}
              style={({ pressed }) => [index > 0 && styles.divided, pressed && styles.pressed]}
            >
              <Row style={styles.row}>
                <AppText style={[styles.name, isChosen && styles.chosen]}>
                  {ownWords(option.name)}
                </AppText>
                <Icon
                  name={isChosen ? 'checkmark-circle' : navChevronName}
                  size={isChosen ? 22 : 18}
                  color={isChosen ? colors.systemOrange : colors.tertiaryLabel}
                />
              </Row>
            </Pressable>
          );
        })}
      </RowCard>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.xs },
  empty: { ...typography.subhead, padding: spacing.md, color: colors.secondaryLabel },
  row: {
    minHeight: 52,
    gap: spacing.sm,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: spacing.xs,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  pressed: { backgroundColor: colors.fill },
  name: { ...typography.callout, flex: 1 },
  chosen: { fontWeight: '700' },
});
