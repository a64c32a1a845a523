import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { FCard, FPill, FProgressBar } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { colors, spacing, typography } from '../../../core/theme';
import { withoutNoise } from '../../domain/numbers';
import { ShipmentSteps, type ShipmentStepsProps } from './ShipmentSteps';
import { progressOf } from './shipments';

interface ShipmentCardProps extends ShipmentStepsProps {
  expanded: boolean;
  onToggle: () => void;
}

export function ShipmentCard({ expanded, onToggle, ...steps }: ShipmentCardProps) {
  const { t, i18n } = useTranslation();
  const { shipment } = steps;
  const { status = '' } = shipment;
  const title = ownWords(shipment.title) || t('fisheries.export.shipmentTitle');
  const facts = joinFacts(
    ownWords(shipment.factory),
    `${shipment.truckCount || 1} ${t('fisheries.export.trucks')}`,
    Boolean(shipment.totalBoxes) && `${shipment.totalBoxes} ${t('fisheries.plan.boxes')}`,
    shipment.totalNetKg
      ? ownWords(`${withoutNoise(shipment.totalNetKg)} ${t('fisheries.units.kg')}`)
      : '',
  );
  const statusText = i18n.tValue('fisheries.export.status.', status, status);
  return (
    <FCard style={styles.card}>
      <Pressable
        {...buttonA11y([title, facts, statusText].filter(Boolean).join('. '))}
        aria-expanded={expanded}
        onPress={onToggle}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.facts}>{facts}</AppText>
        <FProgressBar label={statusText || title} percent={progressOf(shipment)} />
        {statusText ? <FPill label={statusText} /> : null}
      </Pressable>
      {expanded ? <ShipmentSteps {...steps} /> : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { gap: spacing.xs },
  pressed: { opacity: 0.8 },
  title: { ...typography.headline, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
});
