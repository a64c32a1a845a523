import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, typography } from '../../core/theme';
import { kvRows, type KvItem } from './kvRows';

/** What a record says, short values two to a row; what isn't known is left out. */
export function FisheriesKvGrid({ items }: { items: readonly (KvItem | null | undefined)[] }) {
  const rows = kvRows(items);
  if (!rows.length) return null;
  return (
    <View style={styles.grid}>
      {rows.map((cells) => (
        <Row key={cells[0].label} style={styles.row}>
          {cells.map((item) => (
            <KvCell key={item.label} item={item} />
          ))}
        </Row>
      ))}
    </View>
  );
}

function KvCell({ item }: { item: KvItem }) {
  return (
    <View style={styles.cell}>
      <AppText style={styles.label}>{item.label}</AppText>
      <AppText style={styles.value}>{ownWords(String(item.value))}</AppText>
    </View>
  );
}

const GAP = 10;

const styles = StyleSheet.create({
  grid: { gap: GAP },
  row: { alignItems: 'flex-start', gap: GAP },
  cell: { flex: 1 },
  label: { ...typography.caption1, color: colors.tertiaryLabel },
  value: { ...typography.subhead, fontWeight: '700' },
});
