import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y, type Label } from './a11y';
import { FCard } from './cards';

interface PressCardProps extends ComponentProps<typeof FCard> {
  /** Read out for the whole card. */
  label: Label;
  onPress: () => void;
  onLongPress?: () => void;
  /** Given for one of several choices. */
  selected?: boolean;
}

/** A card with contents of any kind that is pressed as a whole. */
export function PressCard({ label, onPress, onLongPress, selected, ...card }: PressCardProps) {
  return (
    <Pressable
      {...buttonA11y(label, { selected })}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <FCard {...card} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.8 } });
