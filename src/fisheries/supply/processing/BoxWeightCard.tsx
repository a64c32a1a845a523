/*
 * Lets the user change the box weight of a processing session. The field starts from the stored
 * weight; on saving, the typed text is checked, read as a decimal and written. The write counts as
 * proven once the session holds that same number.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { NumberField } from '../../../core/NumberField';
import { readDecimal } from '../../../core/numberInput';
import { changed } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ProcessingSessionDetail } from '../../../gateway/endpoints/processingRecords';
import { boxWeightText } from './sessionForm';
import { useTyped } from './useTyped';

interface BoxWeightCardProps {
  session: ProcessingSessionDetail;
  loaded: Loaded<ProcessingSessionDetail>;
}

export function BoxWeightCard({ session, loaded }: BoxWeightCardProps) {
  const { t } = useTranslation();
  // `!(x >= 0)` also catches NaN, which `x < 0` would let through. A weight of 0 is accepted.
  const { draft, field, check, forget } = useTyped(
    { weight: boxWeightText(session) },
    ({ weight }) => ({ weight: !(readDecimal(weight) >= 0) && 'processing.boxWeightInvalid' }),
  );
  const { busy, write } = useWrite(`session ${session._id} box`, loaded);

  const save = async () => {
    if (!check()) return;
    // Read once, so that the request, the proof and the value shown all use the same number.
    const boxWeightKg = readDecimal(draft.weight);
    const saved = await write({
      request: () => api.updateProcessingSession(session._id, { boxWeightKg }),
      proof: changed(
        (now) => now,
        (now) => now.boxWeightKg === boxWeightKg,
      ),
      done: t('processing.boxWeightSaved'),
      failed: t('processing.saveError'),
      show: (now) => ({ ...now, boxWeightKg }),
    });
    // The typed text is dropped only after a successful save; after a failure it stays for another
    // try.
    if (saved) forget();
  };

  return (
    <FCard style={styles.card}>
      <FSection compact title={t('processing.sessionSettings')} style={styles.title} />
      <NumberField decimals label={t('processing.fields.boxWeightKg')} {...field('weight')} />
      <Button
        kind="tinted"
        accent={F_ACCENT}
        label={t('processing.saveBoxWeight')}
        busy={busy}
        onPress={() => void save()}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm }, title: { marginBottom: 0 } });
