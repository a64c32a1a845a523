/*
 * Draws a button for each decision it is given, in the order given, and passes a press on to the
 * decision hook, which asks for confirmation before it writes. The hook's state drives the look:
 * while a write runs, the buttons are disabled and faded, and the one being written shows a
 * spinner.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { spacing, tint, typography } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import type { ShopDecision, ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { DECISIONS } from './shipments';
import { useShopDecision } from './useShopDecision';

interface ShopDecisionButtonsProps {
  shipment: ShopHubShipment;
  decisions: readonly ShopDecision[];
  shipments: Loaded<readonly ShopHubShipment[]>;
}

/** Side by side, the one that holds marked. */
export function ShopDecisionButtons({ shipment, decisions, shipments }: ShopDecisionButtonsProps) {
  const { t } = useTranslation();
  // busy locks the whole row, so that a second decision cannot be started during the first;
  // busyKey tells which button carries the spinner.
  const { busy, busyKey, ask } = useShopDecision(shipment, shipments);
  return (
    <Row style={styles.row}>
      {decisions.map((decision) => {
        const { label, color } = DECISIONS[decision];
        // No button is marked for a shipment without a decision, or when the caller leaves the
        // current decision out, as the list does for one on hold.
        const selected = decision === shipment.decision;
        return (
          <Pressable
            key={decision}
            {...buttonA11y([t(label), shipment.farmName].filter(Boolean).join(': '), {
              selected,
              disabled: busy,
            })}
            disabled={busy}
            onPress={() => ask(decision)}
            style={({ pressed }) => [
              styles.button,
              { backgroundColor: tint(color) },
              selected && { borderColor: color },
              (pressed || busy) && styles.faded,
            ]}
          >
            {busyKey === decision ? (
              <ActivityIndicator size="small" color={color} />
            ) : (
              <AppText style={[styles.label, { color }]}>{t(label)}</AppText>
            )}
          </Pressable>
        );
      })}
    </Row>
  );
}

/**
 * The transparent border keeps its width, so marking a button changes only the colour and does not
 * shift its label.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.xs },
  button: {
    flex: 1,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  faded: { opacity: 0.6 },
  label: { ...typography.subhead, fontWeight: '700' },
});
