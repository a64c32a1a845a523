/*
 * Asks for a price and a colour grade for one line of a farm's inventory and sends that line to
 * the shop. The line arrives whole in the route params: the screen shows its facts in the lead and
 * hands it to the form, which owns the draft. On submit the draft is checked first, its texts
 * become numbers, and useWrite gets the request together with a proof judged on the farm's own
 * record. The screen is left only when the write reports success.
 */
import { StyleSheet } from 'react-native';
import { F_ACCENT, FButton, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import type { MainRoutes, ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { decided } from '../../../core/proofs';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { spacing } from '../../../core/theme';
import { useDraft } from '../../../core/useDraft';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ShopShipment } from '../../../gateway/endpoints/fisheryRecords';
import { holds } from '../../domain/edits';
import { readFarm } from '../../domain/farms';
import { inventoryFishTypeOptions, isSameLine } from '../../domain/inventory';
import { parseWholeNumber } from '../../domain/numbers';
import { FISH_COLOR_SCALE } from '../../domain/options';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { inGrams, inTons } from '../../kit/units';

type SentLine = MainRoutes['FisheriesShopSend'];

/** Sends one line of a farm's assets to the shop. */
export function FisheriesShopSendScreen({ route }: ScreenProps<'FisheriesShopSend'>) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const line = route.params;
  // Looked up only for its label. A fish type that is not among the options leaves this undefined,
  // and the subtitle then rests on weight and tonnage.
  const fishType = inventoryFishTypeOptions().find(({ id }) => id === line.fishType);
  return (
    <ScreenScrollLayout
      lead={{
        title: t('fisheries.inventory.sendToShop'),
        subtitle:
          joinFacts(inGrams(line.fishWeightGrams), inTons(line.amountTons), fishType?.label) ||
          t('fisheries.inventory.sendHint'),
        icon: 'storefront-outline',
        accent: F_ACCENT,
      }}
      contentContainerStyle={contentPadding}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
    >
      <SendForm key={`${line.farmId} ${line.lineId}`} line={line} />
    </ScreenScrollLayout>
  );
}

interface Offer {
  price: string;
  colorScale: string;
}

/**
 * A price text that gives no number counts as -1 and is a problem, while a price of 0 passes. Each
 * entry is false for a good field and otherwise the key of the text to show.
 */
const problemsOf = ({ price, colorScale }: Offer) =>
  ({
    price: !((parseWholeNumber(price) ?? -1) >= 0) && 'fisheries.inventory.priceRequired',
    colorScale: !colorScale && 'fisheries.fishColorScaleHint',
  }) as const;

/**
 * The screen keys this form by farm and line, so another line mounts a new form and cannot inherit
 * a price typed for the last one.
 */
function SendForm({ line }: { line: SentLine }) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, write } = useWrite(`shop ${line.farmId}`, () => readFarm(line.farmId));
  const { draft, field, check } = useDraft<Offer>({ price: '', colorScale: '' }, problemsOf);

  const submit = async () => {
    if (!check()) return;
    // Has to come after check(): the assertion on the price holds only because problemsOf has
    // turned a null down.
    const offer = { price: parseWholeNumber(draft.price)!, colorScale: Number(draft.colorScale) };
    const isSent = await write({
      key: line.lineId,
      request: () => api.sendFisheriesInventoryToShop(line.farmId, line.lineId, offer),
      // A line goes once, and a colleague may send it at another price.
      proof: decided(
        ({ inventory, shopShipments }) => {
          // A line that is gone from the farm's record gives undefined instead of a state, which
          // keeps it apart from a line that is there but unsent.
          const stored = listOf(inventory?.lines).find(({ _id }) => isSameId(_id, line.lineId));
          // The flag alone does not prove this offer. If the line went at 120 and this offer says
          // 100, status is true, but no shipment holds the offer, so the proof fails.
          return stored && { status: Boolean(stored.sentToShop), sent: listOf(shopShipments) };
        },
        ({ status, sent }) =>
          status && sent.some((one) => holds(one, offer) && isSameLine(one, line as ShopShipment)),
      ),
      done: t('fisheries.inventory.sentOk'),
      failed: t('fisheries.saveError'),
    });
    if (isSent) goBack();
  };

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <TypedNumberField
          whole
          label={t('fisheries.inventory.price')}
          unit={t('fisheries.tonnage.perKg')}
          placeholder="—"
          {...field('price')}
          disabled={busy}
        />
        <ChoiceField
          label={t('fisheries.fishColorScale')}
          placeholder={t('fisheries.fishColorScalePick')}
          choices={FISH_COLOR_SCALE.map((id) => ({ id, label: id }))}
          {...field('colorScale')}
          disabled={busy}
        />
        <FButton
          icon="checkmark"
          label={t('fisheries.inventory.confirmSend')}
          busy={busy}
          onPress={() => void submit()}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md, marginTop: spacing.md } });
