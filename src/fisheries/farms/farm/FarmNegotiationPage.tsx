/*
 * Shows how a farm has fared in inspections, lab tests and trade, followed by its past prices. Two
 * loads feed the page: the negotiation record fills the body, while the farm only lends its name
 * to the header. Once the record is there, its trade part goes both to the card with risk, ratios
 * and tonnages and to the price list below. Quality, lab and trade may each be missing, so the
 * parts read them with optional access and leave out or blank what isn't known.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard, FEmpty, FPill, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { ownWords } from '../../../core/ownWords';
import { refreshWith } from '../../../core/refreshWith';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { FarmNegotiation } from '../../../gateway/endpoints/fisheryRecords';
import { recordOf } from '../../../gateway/failures';
import { readFarm } from '../../domain/farms';
import { labDisplayName } from '../../domain/labs';
import { FisheriesKvGrid } from '../../kit/FisheriesKvGrid';
import { fmtD, inTons } from '../../kit/units';
import { FactCard } from './FactCard';

/** Fails without a record: an empty card would say that there was no trade yet. */
const readNegotiation = (farmId: string) => recordOf(api.getFisheriesNegotiation(farmId));

/** What buyers know of a farm when they negotiate with it. */
export function FarmNegotiationPage({ farmId }: { farmId: string }) {
  // The farm's name is read with optional access, so the header can be drawn without a subtitle
  // while the farm isn't there.
  const { t } = useTranslation();
  const farm = useLoad(() => readFarm(farmId), { once: true });
  const negotiation = useLoad(() => readNegotiation(farmId));
  return (
    <LoadedScreen
      lead={{
        title: t('fisheries.neg.tab'),
        subtitle: ownWords(farm.data?.name),
        icon: 'fish-outline',
        accent: F_ACCENT,
      }}
      loaded={refreshWith(negotiation, farm)}
      failed={t('fisheries.loadError')}
    >
      {({ trade, ...card }) => (
        <View style={styles.content}>
          <NegotiationCard trade={trade} {...card} />
          <FSection
            compact
            title={t('fisheries.neg.priceHistory')}
            icon="pricetag-outline"
            style={styles.heading}
          />
          <PriceHistory trade={trade} />
        </View>
      )}
    </LoadedScreen>
  );
}

/**
 * Partial on purpose: a risk without an entry here, including the 'unknown' put in for a missing
 * one, is shown in orange.
 */
const RISK_COLORS: Partial<Record<NonNullable<FarmNegotiation['risk']>, string>> = {
  reliable: F_ACCENT,
  risky: colors.systemRed,
};

/**
 * A plain truth test would hide a ratio of 0, which is a real and telling result: 0% must still
 * get its pill.
 */
const isKnown = (value: number | null | undefined) => value !== null && value !== undefined;

/**
 * Trade is taken out by name and the remaining fields stay in `card`, of which only the risk is
 * used.
 */
function NegotiationCard({ quality, lab, trade, ...card }: FarmNegotiation) {
  const { t, i18n } = useTranslation();
  // An empty risk counts as missing too. The code is also handed over as the last argument of the
  // text lookup.
  const risk = card.risk || 'unknown';
  // Inspection and test may both be undefined. Their dates then become empty texts for joinFacts,
  // and the test's name is looked up only when there is a test.
  const inspection = quality?.lastInspection;
  const test = lab?.last;
  return (
    <FCard style={styles.card}>
      <Row style={styles.pills}>
        <FPill
          label={i18n.tValue('fisheries.neg.risk.', risk, risk)}
          color={RISK_COLORS[risk] ?? colors.systemOrange}
        />
        {isKnown(lab?.passRate) ? (
          <FPill label={`${t('fisheries.neg.labPass')}: ${lab?.passRate}%`} />
        ) : null}
        {isKnown(trade?.fulfillRatio) ? (
          <FPill label={`${t('fisheries.neg.fulfill')}: ${trade?.fulfillRatio}%`} />
        ) : null}
      </Row>
      <FisheriesKvGrid
        items={[
          { label: t('fisheries.neg.inspections'), value: quality?.inspectionsCount },
          { label: t('fisheries.neg.rejectedReports'), value: quality?.rejectedReports },
          {
            label: t('fisheries.neg.lastInspection'),
            value: joinFacts(
              fmtD(inspection?.inspectedAt) ?? '',
              ownWords(inspection?.healthGrade),
              ownWords(inspection?.inspectorOpinion),
            ),
            wide: true,
          },
          {
            label: t('fisheries.neg.lastLab'),
            value: joinFacts(
              fmtD(test?.testedAt) ?? '',
              ownWords(test?.result),
              test && ownWords(labDisplayName(test)),
            ),
            wide: true,
          },
          { label: t('fisheries.neg.promised'), value: inTons(trade?.promisedTons) },
          { label: t('fisheries.neg.actual'), value: inTons(trade?.actualTons) },
          { label: t('fisheries.neg.harvests'), value: trade?.harvestsCount },
        ]}
      />
    </FCard>
  );
}

function PriceHistory({ trade }: Pick<FarmNegotiation, 'trade'>) {
  const { t, i18n } = useTranslation();
  // A missing trade gives an empty list here, which ends in the "no trade" card unless prices are
  // hidden.
  const history = listOf(trade?.priceHistory);
  // Has to come before the check for an empty list: otherwise a farm whose prices are withheld
  // could look like one that never traded.
  if (trade?.priceHidden) {
    return (
      <FCard>
        <AppText style={styles.hidden}>{t('fisheries.neg.priceHidden')}</AppText>
      </FCard>
    );
  }
  // Each entry becomes a card with just a title, made of date, price, sort and status. A price of
  // 0, '0' or null is left out, since Number gives 0 for each of them; an entry with no facts at
  // all shows a dash. The index serves as key only for entries without an _id.
  return history.length ? (
    history.map(({ _id, createdAt, price, sort, status }, at) => (
      <FactCard
        key={_id ?? at}
        title={
          joinFacts(
            fmtD(createdAt) ?? '',
            Number(price) !== 0 && ownWords(price),
            ownWords(sort),
            status && i18n.tValue('fisheries.workflow.contractStatus.', status, status),
          ) || '—'
        }
      />
    ))
  ) : (
    <FCard>
      <FEmpty icon="briefcase-outline" label={t('fisheries.neg.noTrade')} />
    </FCard>
  );
}

/**
 * The heading has no bottom margin of its own because the gap of `content` already sets it apart
 * from the prices.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  card: { gap: spacing.md },
  pills: { flexWrap: 'wrap', gap: spacing.xs },
  heading: { marginTop: spacing.sm, marginBottom: 0 },
  hidden: { ...typography.subhead, color: colors.secondaryLabel },
});
