import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { IconRow, type IconRowProps } from './IconRow';
import { colors, typography } from './theme';

interface ActionRowProps extends Omit<
  IconRowProps,
  'color' | 'label' | 'large' | 'style' | 'children'
> {
  title: string;
  detail?: string;
  /** Read out in place of the title, before the detail: what a press does. */
  label?: string;
  color?: string;
  /** Colours the title too: for rows that take something away. */
  danger?: boolean;
  /** Stands at the row's end. */
  children?: IconRowProps['children'];
}

/** An `IconRow` with a title and, below it, a detail. */
export function ActionRow({
  title,
  detail,
  label = title,
  danger,
  color = danger ? colors.systemRed : colors.systemGreen,
  children,
  ...row
}: ActionRowProps) {
  return (
    <IconRow {...row} label={[label, detail]} color={color} style={styles.row}>
      <View style={styles.texts}>
        <AppText style={[styles.title, danger && { color }]}>{title}</AppText>
        {detail ? <AppText style={styles.detail}>{detail}</AppText> : null}
      </View>
      {children}
    </IconRow>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60 },
  texts: { flex: 1 },
  title: { ...typography.callout, fontWeight: '600' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
