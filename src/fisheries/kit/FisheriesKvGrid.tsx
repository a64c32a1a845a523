/*
 * Lays out what is known of a record as a grid of labels and values. The items go through
 * `kvRows`, which drops the unknown ones and decides which share a row; each row it gives becomes
 * one `SideBySide` of cells. A cell with an `onPress` is a button in the accent colour, one
 * without is plain text.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { F_ACCENT } from '../../core/cards';
import { ownWords } from '../../core/ownWords';
import { SideBySide } from '../../core/SideBySide';
import { colors, typography } from '../../core/theme';
import { kvRows, type KvItem } from './kvRows';

/** What a record says, short values two to a row; what isn't known is left out. */
export function FisheriesKvGrid({ items }: { items: readonly (KvItem | null | undefined)[] }) {
  const rows = kvRows(items);
  // With every item null or empty there are no rows, and then not even an empty box is left to
  // take up a gap.
  if (!rows.length) return null;
  return (
    <View style={styles.grid}>
      {rows.map((cells, at) => (
        // Two records may be of one species, and so of one label.
        <SideBySide key={at} style={styles.row}>
          {cells.map((item, place) => (
            <KvCell key={place} item={item} />
          ))}
        </SideBySide>
      ))}
    </View>
  );
}

function KvCell({ item: { label, value, onPress } }: { item: KvItem }) {
  // `kvRows` has dropped null and undefined by now, so this can't print "null", and a 0 shows as
  // "0".
  const text = ownWords(String(value));
  const content = (
    <>
      <AppText style={styles.label}>{label}</AppText>
      <AppText style={[styles.value, onPress && { color: F_ACCENT }]}>{text}</AppText>
    </>
  );
  return onPress ? (
    <Pressable
      {...buttonA11y(`${label}: ${text}`)}
      onPress={onPress}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  ) : (
    <View style={styles.cell}>{content}</View>
  );
}

/**
 * Used both between rows and between cells, so the spacing is the same in both directions.
 */
const GAP = 10;

const styles = StyleSheet.create({
  grid: { gap: GAP },
  row: { alignItems: 'flex-start', gap: GAP },
  cell: { flex: 1 },
  pressed: { opacity: 0.7 },
  label: { ...typography.caption1, color: colors.tertiaryLabel },
  value: { ...typography.subhead, fontWeight: '700' },
});
