import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Chip } from '../../core/Chip';
import { DateField } from '../../core/DateField';
import { todayGregorianTehran } from '../../core/dates';
import { FieldFrame } from '../../core/FieldFrame';
import { LoadedPart } from '../../core/LoadedPart';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { listedDays } from './useMeetings';
import type { useFreeSlots } from './useFreeSlots';

interface SlotFieldsProps {
  slots: ReturnType<typeof useFreeSlots>;
  accent: string;
  dayLabel: string;
  timeLabel: string;
  /** Said of a day without free times. */
  none: string;
}

/** Asks for a day, then for one of its free times. */
export function SlotFields({ slots, accent, dayLabel, timeLabel, none }: SlotFieldsProps) {
  return (
    <>
      <DateField
        label={dayLabel}
        value={slots.day}
        onChange={slots.setDay}
        minDate={todayGregorianTehran()}
        maxDate={listedDays().to}
      />
      <FieldFrame label={timeLabel}>
        <LoadedPart loaded={slots.free} accent={accent}>
          {(free) =>
            free.length === 0 ? (
              <AppText style={styles.none}>{none}</AppText>
            ) : (
              <ChipGroup
                labels={free}
                chosen={free.indexOf(slots.start)}
                accent={accent}
                onChoose={(index) => slots.setStart(free[index] ?? '')}
              />
            )
          }
        </LoadedPart>
      </FieldFrame>
    </>
  );
}

interface ChipGroupProps {
  labels: readonly string[];
  /** By its place. */
  chosen: number;
  accent: string;
  onChoose: (index: number) => void;
}

export function ChipGroup({ labels, chosen, accent, onChoose }: ChipGroupProps) {
  return (
    <Row style={styles.chips}>
      {labels.map((label, index) => (
        <Chip
          key={index}
          label={label}
          active={index === chosen}
          accent={accent}
          onPress={() => onChoose(index)}
        />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  none: { ...typography.subhead, color: colors.secondaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
});
