/*
 * Draws one carton of a processing session as a card and lets the user delete it. Cartons live in
 * a list inside the session's record, so the card is given the loaded session along with its own
 * carton, and the write works on that whole record. A press on delete first asks for confirmation;
 * only the confirmed callback starts the write, which carries the request, the way to look for the
 * carton in the session, and the session as it looks without it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { confirmRemoval } from '../../../core/confirm';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { removed } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { isSameId } from '../../../core/idOf';
import { api } from '../../../gateway/api';
import type { Carton, ProcessingSessionDetail } from '../../../gateway/endpoints/processingRecords';
import { ifThere } from '../../../gateway/failures';
import { formatKg3, processKindOf, productTypeOf } from '../../domain/processing';

interface CartonRowProps {
  carton: Carton;
  /**
   * The whole session rather than the carton: the delete below searches and rewrites its `cartons`
   * list.
   */
  loaded: Loaded<ProcessingSessionDetail>;
}

export function CartonRow({ carton, loaded }: CartonRowProps) {
  const { t, i18n } = useTranslation();
  const { busy, write } = useWrite('carton', loaded);
  const { _id: cartonId, jetPrintNo, seq, weightBand } = carton;

  // The one test for "this carton", used both to look for it in the session and to filter it out,
  // so the two can't disagree about which carton is meant.
  const isThis = ({ _id }: Carton) => isSameId(_id, cartonId);
  // The question names the carton by `jetPrintNo`, or by `seq` when that is missing or empty: with
  // '' and 7 the text receives 7.
  const askToDelete = () =>
    confirmRemoval(t('processing.confirmDeleteCarton', { no: jetPrintNo || seq }), () =>
      write({
        key: cartonId,
        request: () => ifThere(api.deleteProcessingCarton(cartonId)),
        proof: removed(({ cartons }) => listOf(cartons).find(isThis)),
        done: t('processing.cartonDeleted'),
        failed: t('processing.saveError'),
        // Takes the session as it is now and copies it with a shorter list, so its other fields
        // stay and the old object isn't mutated. For cartons a, b and c, deleting b gives a and c
        // in the same order.
        show: (now) => ({ ...now, cartons: listOf(now.cartons).filter((one) => !isThis(one)) }),
      }),
    );

  // `as const` keeps each entry a pair of label and weight, so the `map` below can take it apart
  // with both types intact. The labels also serve as React keys there, so the three must stay
  // different from one another.
  const weights = [
    [t('processing.thScale'), carton.scaleWeightKg],
    [t('processing.thNoBox'), carton.weightWithoutBoxKg],
    [t('processing.thNoGlaze'), carton.weightWithoutGlazeKg],
  ] as const;
  // `seq` falls back with `??`, so a carton numbered 0 still shows "#0" and only a missing number
  // becomes a dash. `jetPrintNo` uses `||`, where an empty text becomes a dash too.
  return (
    <FCard style={styles.card}>
      <Row style={styles.heading}>
        <AppText style={styles.number}>{ownWords(jetPrintNo) || '—'}</AppText>
        <AppText style={styles.seq}>{`#${seq ?? '—'}`}</AppText>
        <View style={styles.remove}>
          <Button
            kind="plain"
            accent={colors.systemRed}
            label={t('common.delete')}
            subject={jetPrintNo || `#${seq}`}
            busy={busy}
            onPress={askToDelete}
          />
        </View>
      </Row>
      <AppText style={styles.facts}>
        {joinFacts(
          t(`processing.productType.${productTypeOf(carton.productType)}`),
          t(`processing.kindShort.${processKindOf(carton.kind)}`),
          weightBand ? i18n.tValue('processing.bands.', weightBand, weightBand) : '—',
        )}
      </AppText>
      <Row style={styles.weights}>
        {weights.map(([label, weight]) => (
          <AppText key={label} style={styles.weight}>
            {`${label}: ${formatKg3(weight)}`}
          </AppText>
        ))}
      </Row>
    </FCard>
  );
}

/**
 * `flexGrow` on `seq` takes up the free width of the heading, which pushes the delete button to
 * the far end.
 */
const styles = StyleSheet.create({
  card: { gap: 2, paddingTop: 6 },
  heading: { flexWrap: 'wrap', gap: spacing.xs },
  // The text, not the area around it, ends where the card's other texts end.
  remove: { marginHorizontal: -20 },
  number: { ...typography.subhead, fontWeight: '700' },
  seq: { ...typography.footnote, flexGrow: 1, color: colors.secondaryLabel },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
  weights: { flexWrap: 'wrap', columnGap: spacing.sm },
  weight: { ...typography.caption1, color: colors.secondaryLabel },
});
