import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { formatDateJalali } from '../core/dates';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { JalaliCalendar } from '../core/JalaliCalendar';
import { colors, spacing, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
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
  const { rowDirection } = useNavigationDirection();
  const [target, setTarget] = useState<keyof DayRange | null>(null);
  return (
    <Row style={styles.row}>
      {ENDS.map(([end, label]) => (
        <Pressable
          key={end}
          {...buttonA11y(`${t(label)}: ${formatDateJalali(range[end])}`)}
          onPress={() => setTarget(end)}
          style={({ pressed }) => [
            styles.button,
            { flexDirection: rowDirection },
            pressed && styles.pressed,
          ]}
        >
          <View style={styles.texts}>
            <AppText style={styles.label}>{t(label)}</AppText>
            <AppText style={styles.date}>{formatDateJalali(range[end])}</AppText>
          </View>
          <Icon name="calendar-outline" size={18} color={colors.systemGreen} />
        </Pressable>
      ))}
      <JalaliCalendar
        visible={target !== null}
        value={target && range[target]}
        onSelect={(day) => target && onChange({ ...range, [target]: day })}
        onClose={() => setTarget(null)}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'stretch', gap: spacing.sm },
  button: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  pressed: { opacity: 0.8 },
  texts: { flex: 1 },
  label: { ...typography.caption1, color: colors.secondaryLabel },
  date: { ...typography.subhead, fontWeight: '600' },
});
