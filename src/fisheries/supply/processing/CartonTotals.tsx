/*
 * Shows three figures for the list of cartons it is given: how many there are, their summed weight
 * without box and their summed weight without glaze. It keeps no state and loads nothing, so the
 * figures follow the `cartons` prop on each render.
 */
import { StyleSheet } from 'react-native';
import { FStat } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { spacing } from '../../../core/theme';
import type { Carton } from '../../../gateway/endpoints/processingRecords';
import { formatKg3 } from '../../domain/processing';
import { sumOf } from './cartons';

/** Of all cartons, whatever is searched for below. */
export function CartonTotals({ cartons }: { cartons: readonly Carton[] }) {
  // The count is the plain length of the list, so a carton without a weight is counted as well.
  const { t } = useTranslation();
  return (
    <Row style={styles.totals}>
      <FStat wide icon="cube-outline" label={t('processing.totalCartons')} value={cartons.length} />
      <FStat
        wide
        icon="scale-outline"
        label={t('processing.totalWithoutBox')}
        value={formatKg3(sumOf(cartons, 'weightWithoutBoxKg'))}
      />
      <FStat
        wide
        icon="snow-outline"
        label={t('processing.totalWithoutGlaze')}
        value={formatKg3(sumOf(cartons, 'weightWithoutGlazeKg'))}
      />
    </Row>
  );
}

const styles = StyleSheet.create({ totals: { flexWrap: 'wrap', gap: spacing.sm } });
