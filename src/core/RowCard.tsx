import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { FCard } from './cards';

/** A card whose rows reach from edge to edge. */
export function RowCard({ style, ...card }: ComponentProps<typeof FCard>) {
  return <FCard {...card} style={[styles.card, style]} />;
}

const styles = StyleSheet.create({ card: { padding: 0, overflow: 'hidden' } });
