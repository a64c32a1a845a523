import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { F_ACCENT, FPill } from '../../../../core/cards';
import { useNavigationDirection } from '../../../../core/direction';
import { useTranslation } from '../../../../core/i18n';
import { joinFacts } from '../../../../core/joinFacts';
import { ownWords } from '../../../../core/ownWords';
import { PressCard } from '../../../../core/PressCard';
import { Row } from '../../../../core/Row';
import { colors, spacing, typography } from '../../../../core/theme';
import { Icon } from '../../../../platform/Icon';
import type { PlanTruck } from '../../../../gateway/endpoints/fisheryRecords';
import { shownPlate } from '../../../domain/plates';
import { formatTruckLoadKg } from '../../../kit/units';

interface TruckRowProps {
  truck: PlanTruck;
  /** Counted from 1. */
  number: number;
  onPress: () => void;
}

export function TruckRow({ truck, number, onPress }: TruckRowProps) {
  const { t, i18n } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const load = formatTruckLoadKg(truck);
  const permit = truck.permitStatus || 'not_done';
  const title = joinFacts(
    t('fisheries.plan.truckN', { n: number }),
    truck.driverName && ownWords(truck.driverName),
  );
  const facts = joinFacts(
    shownPlate(truck.carNo),
    truck.destination && ownWords(truck.destination),
    i18n.tValue('fisheries.plan.permitStatus.', permit, permit),
  );
  return (
    <PressCard label={[title, load, facts].filter(Boolean).join('. ')} onPress={onPress}>
      <Row style={styles.row}>
        <Icon name="car-outline" size={22} color={F_ACCENT} />
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          <AppText style={styles.facts}>{facts}</AppText>
          {/* Beside the title it would cut the driver's name. */}
          {load ? <FPill label={load} /> : null}
        </View>
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </Row>
    </PressCard>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  texts: { flex: 1, gap: 4 },
  title: { ...typography.callout, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
});
