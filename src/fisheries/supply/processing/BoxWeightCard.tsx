import { StyleSheet } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { NumberField } from '../../../core/NumberField';
import { spacing } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import type { ProcessingSession } from '../../../gateway/endpoints/processingRecords';
import { holds, sendOnce } from '../../kit/sendOnce';
import { readSession, type ChangeSession } from './processingRecords';
import { boxWeightText } from './sessionForm';
import { useTyped } from './useTyped';

interface BoxWeightCardProps {
  session: ProcessingSession;
  changeSession: ChangeSession;
}

export function BoxWeightCard({ session, changeSession }: BoxWeightCardProps) {
  const { t } = useTranslation();
  const { draft, change, forget } = useTyped({ weight: boxWeightText(session) });
  const { busy, send } = useSend();

  const save = async () => {
    const boxWeightKg = Number(draft.weight);
    if (!Number.isFinite(boxWeightKg) || boxWeightKg < 0) {
      toastError(t('processing.boxWeightInvalid'));
      return;
    }
    const work = async () => {
      await sendOnce(
        () => api.updateProcessingSession(session._id, { boxWeightKg }),
        async () => holds(await readSession(session._id), { boxWeightKg }),
      );
      await changeSession(() => ({ boxWeightKg }));
    };
    const options = { done: t('processing.boxWeightSaved'), failed: t('processing.saveError') };
    if (await send(work, options)) forget();
  };

  return (
    <FCard style={styles.card}>
      <FSection compact title={t('processing.sessionSettings')} style={styles.title} />
      <NumberField
        decimals
        label={t('processing.fields.boxWeightKg')}
        value={draft.weight}
        onChange={(weight) => change({ weight })}
      />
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
