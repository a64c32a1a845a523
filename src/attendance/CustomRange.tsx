import { StyleSheet, View } from 'react-native';
import { DateField } from '../core/DateField';
import { useTranslation } from '../core/i18n';
import { Row } from '../core/Row';
import { spacing } from '../core/theme';
import type { DayRange } from './attendanceReport';

const ENDS = [
  ['from', 'attendance.rangeFrom'],
  ['to', 'attendance.rangeTo'],
] as const;

interface CustomRangeProps {
  range: DayRange;
  onChange: (range: DayRange) => void;
}

export function CustomRange({ range, onChange }: CustomRangeProps) {
  const { t } = useTranslation();
  return (
    <Row style={styles.row}>
      {ENDS.map(([end, label]) => (
        <View key={end} style={styles.end}>
          <DateField
            jalali
            label={t(label)}
            value={range[end]}
            onChange={(day) => onChange({ ...range, [end]: day })}
          />
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  end: { flex: 1 },
});
