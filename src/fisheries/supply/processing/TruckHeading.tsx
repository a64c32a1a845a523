/*
 * Renders two lines for an inbound truck: farm, contract and the truck's place on top, driver and
 * plate below, with a dash where those last two give no text.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { ownWords } from '../../../core/ownWords';
import { colors, typography } from '../../../core/theme';
import type { InboundTruck } from '../../../gateway/endpoints/processingRecords';
import { shownPlate } from '../../domain/plates';

/** Where a truck comes from and who drives it. */
export function TruckHeading({ truck }: { truck: InboundTruck }) {
  const { t } = useTranslation();
  // The index counts from 0 and people count from 1, so index 2 reads as truck 3; a missing or
  // unreadable index falls back to 0 and reads as 1.
  const place = t('processing.inboundTruckN', { n: (Number(truck.truckIndex) || 0) + 1 });
  return (
    <View>
      <AppText style={styles.title}>
        {joinFacts(ownWords(truck.farmName), ownWords(truck.contractCode), place)}
      </AppText>
      <AppText style={styles.facts}>
        {joinFacts(ownWords(truck.driverName), shownPlate(truck.carNo)) || '—'}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...typography.subhead, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
});
