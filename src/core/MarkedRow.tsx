import { AppText } from './AppText';
import { IconRow, type IconRowProps } from './IconRow';
import { colors, typography } from './theme';

interface MarkedRowProps extends Pick<IconRowProps, 'label' | 'onPress' | 'divided' | 'disabled'> {
  marked: boolean;
  /** One of several in the list, which a press on another one takes away. */
  single?: boolean;
}

/** A choice on a `RowCard`, with its box or its dot to mark. */
export function MarkedRow({ marked, single = false, label, ...row }: MarkedRowProps) {
  const [on, off] = single
    ? (['radio-button-on', 'radio-button-off'] as const)
    : (['checkbox', 'square-outline'] as const);
  return (
    <IconRow
      {...row}
      icon={marked ? on : off}
      color={marked ? colors.systemGreen : colors.tertiaryLabel}
      label={label}
      selected={marked}
    >
      <AppText style={styles.label}>{label}</AppText>
    </IconRow>
  );
}

const styles = { label: { ...typography.subhead, flex: 1 } } as const;
