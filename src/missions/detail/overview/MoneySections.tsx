/*
 * Shows the money of a mission in two independent sections: the estimate with its settlement
 * figures, and the traveller's running account. Each section vanishes when its source object is
 * missing. Within a section, absent amounts are written as zero, while some settlement rows appear
 * only under their own condition.
 */
import { StyleSheet } from 'react-native';
import { formatNumber } from '../../../core/amounts';
import { useTranslation } from '../../../core/i18n';
import { colors, typography } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { computeMissionEstimateBreakdown } from '../../estimate';
import { InfoRow, SectionBlock } from '../InfoRow';

/**
 * Null and undefined are both shown as zero, so a row that must tell unknown from zero has to test
 * the value before calling this.
 */
const amount = (value: number | null | undefined) => formatNumber(value ?? 0);

/** What the mission will pay, and how its money stands. */
export function EstimateSection({ mission }: { mission: MissionRecord }) {
  // The hook runs before the early return because React needs the same hooks in the same order on
  // each render.
  const { t } = useTranslation();
  const { rateSnapshot } = mission;
  // The empty object lets the tests below read fields without a guard when nothing has been
  // settled.
  const money = mission.settlementSummary ?? {};
  // The snapshot gates the whole section, the settlement rows included.
  if (!rateSnapshot) return null;
  const { days, total } = computeMissionEstimateBreakdown(mission);
  // The three settlement rows have different tests on purpose. The remainder needs a payment above
  // 0 and then shows even at 0; the entitled amount shows whenever it is known, 0 included; the
  // net balance is hidden at 0.
  return (
    <SectionBlock title={t('missionDetail.sectionEstimate')}>
      <InfoRow half label={t('missionDetail.daysCount')} value={String(days)} />
      <InfoRow half label={t('missionDetail.dailyRate')} value={amount(rateSnapshot.totalDaily)} />
      <InfoRow
        label={t('missionDetail.totalEstimate')}
        value={amount(total)}
        valueStyle={styles.sum}
      />
      {(money.paidAmount ?? 0) > 0 ? (
        <InfoRow
          half
          label={t('missionDetail.remainingWithAgent')}
          value={amount(money.remainingWithAgent)}
        />
      ) : null}
      {money.entitledAmount == null ? null : (
        <InfoRow
          half
          label={t('missionDetail.entitledAmount')}
          value={amount(money.entitledAmount)}
        />
      )}
      {money.netBalance ? (
        <InfoRow half label={t('missionDetail.netBalance')} value={amount(money.netBalance)} />
      ) : null}
    </SectionBlock>
  );
}

/** How the traveller stands with the company over all missions. */
export function AccountSection({ mission }: { mission: MissionRecord }) {
  const { t } = useTranslation();
  const account = mission.travelerMissionAccount;
  if (!account) return null;
  // Defaulted once, so the printed figure and the choice of its colour rest on the same number.
  const netBalance = account.netBalance ?? 0;
  // A net balance above 0 gets the large green style and one below 0 turns red. At exactly 0 the
  // expression yields `false`, which leaves the row's usual look.
  return (
    <SectionBlock title={t('missionDetail.travelerAccountTitle')}>
      <InfoRow
        half
        label={t('missionAccounting.companyOwesLabel')}
        value={amount(account.companyOwes)}
      />
      <InfoRow
        half
        label={t('missionAccounting.employeeOwesLabel')}
        value={amount(account.employeeOwes)}
      />
      <InfoRow
        half
        label={t('missionAccounting.netBalance')}
        value={amount(netBalance)}
        valueStyle={netBalance > 0 ? styles.sum : netBalance < 0 && styles.debt}
      />
      <InfoRow
        half
        label={t('missionAccounting.openMissions')}
        value={String(account.openCount ?? 0)}
      />
    </SectionBlock>
  );
}

/**
 * `sum` serves both the total estimate and a positive account balance, so a change to it shows in
 * both sections.
 */
const styles = StyleSheet.create({
  sum: { ...typography.headline, fontWeight: '700', color: colors.systemGreen },
  debt: { color: colors.systemRed },
});
