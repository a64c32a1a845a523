/*
 * Offers two date fields for the ends of a range that the parent owns, and hands back a complete
 * new range whenever either end changes.
 */
import { DateField } from '../core/DateField';
import { FieldPairs } from '../core/FieldPairs';
import { useTranslation } from '../core/i18n';
import type { DayRange } from './attendanceReport';

/**
 * The first entry of each pair is the DayRange field it edits, so it serves as key, reader and
 * writer.
 */
const ENDS = [
  ['from', 'attendance.rangeFrom'],
  ['to', 'attendance.rangeTo'],
] as const;

interface CustomRangeProps {
  range: DayRange;
  /**
   * Gets a copy with one end replaced; the order of the ends is not checked here.
   */
  onChange: (range: DayRange) => void;
}

export function CustomRange({ range, onChange }: CustomRangeProps) {
  const { t } = useTranslation();
  return (
    <FieldPairs>
      {ENDS.map(([end, label]) => (
        <DateField
          key={end}
          jalali
          label={t(label)}
          value={range[end]}
          onChange={(day) => onChange({ ...range, [end]: day })}
        />
      ))}
    </FieldPairs>
  );
}
