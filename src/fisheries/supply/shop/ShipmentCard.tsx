/*
 * Draws one shipment as a card: its facts on a pressable part that opens it, and below that the
 * decisions it still waits for. The decision buttons stand outside the pressable part, so a press
 * on one of them does not open the shipment as well. The same texts that are drawn are also joined
 * into one accessibility label for the pressable part.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { FPill } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { RowCard } from '../../../core/RowCard';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import { unbroken } from '../../../core/twoScripts';
import type { Loaded } from '../../../core/useLoad';
import type { ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { Icon } from '../../../platform/Icon';
import { inventoryFishTypeLabel } from '../../domain/inventory';
import { inGrams, inTomanPerKg, inTons } from '../../kit/units';
import { lookOf, quickDecisions } from './shipments';
import { ShopDecisionButtons } from './ShopDecisionButtons';

interface ShipmentCardProps {
  shipment: ShopHubShipment;
  onOpen: () => void;
  /**
   * The load behind the whole list, not this row's share of it. The decision hook reads the
   * shipment from it again and puts the result back into it.
   */
  shipments: Loaded<readonly ShopHubShipment[]>;
}

/** A shipment in the shop's list, with the decisions that it waits for. */
export function ShipmentCard({ shipment, shipments, onOpen }: ShipmentCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const { farmName, city, province, fishWeightGrams, amountTons, fishType, price } = shipment;
  const title = ownWords(farmName) || t('fisheries.hub.shops');
  // A missing city or province is dropped together with its slash, so a shipment with only a
  // province shows just that. With neither, the text is empty and its line is not drawn.
  const place = [city, province].filter(Boolean).join(' / ');
  // The dash stands in only when all four facts are empty. The no-break space put in below follows
  // a digit, so a line can still wrap between other words.
  const measures =
    joinFacts(
      inGrams(fishWeightGrams),
      inTons(amountTons),
      inventoryFishTypeLabel(fishType),
      inTomanPerKg(price),
    ) || '—';
  // A number and its unit stay on one line.
  const facts = unbroken(measures).replace(/(\d) /g, '$1\u00A0');
  // A date that cannot be formatted becomes a dash, so this line is not left blank even when the
  // sender's name is missing too.
  const sent = joinFacts(
    formatDateTimeJalali(shipment.sentAt) || '—',
    ownWords(shipment.sentByName),
  );
  const { label, color } = lookOf(shipment);
  // Empty for a shipment that is approved or rejected, which leaves out the button row. One on
  // hold gets approve and reject, and one without a decision gets all three.
  const decisions = quickDecisions(shipment);
  return (
    <RowCard>
      <Pressable
        {...buttonA11y([title, t(label), place, facts, sent].filter(Boolean).join('. '))}
        onPress={onOpen}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Row style={styles.shipment}>
          <View style={styles.texts}>
            <SideBySide style={styles.head}>
              <AppText numberOfLines={1} style={styles.title}>
                {title}
              </AppText>
              <FPill label={t(label)} color={color} />
            </SideBySide>
            {place ? <AppText style={styles.detail}>{ownWords(place)}</AppText> : null}
            <AppText numberOfLines={2} style={styles.facts}>
              {facts}
            </AppText>
            <AppText style={styles.detail}>{sent}</AppText>
          </View>
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
        </Row>
      </Pressable>
      {decisions.length ? (
        <View style={styles.decisions}>
          <ShopDecisionButtons shipment={shipment} decisions={decisions} shipments={shipments} />
        </View>
      ) : null}
    </RowCard>
  );
}

const styles = StyleSheet.create({
  pressed: { backgroundColor: colors.fill },
  shipment: { gap: spacing.xs, padding: spacing.md },
  texts: { flex: 1 },
  head: { gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '700' },
  facts: typography.subhead,
  detail: { ...typography.footnote, color: colors.secondaryLabel },
  decisions: { paddingHorizontal: spacing.md, paddingBottom: spacing.md },
});
