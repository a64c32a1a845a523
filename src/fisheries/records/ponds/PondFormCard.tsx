import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FButton, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { NumberField } from '../../../core/NumberField';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { toastError } from '../../../core/toast';
import { useDraft, type Problems } from '../../../core/useDraft';
import { useFiling } from '../../../core/useFiling';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { answered } from '../../../gateway/failures';
import type { PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../domain/farms';
import { numberText } from '../../domain/numbers';
import { FISH_COLOR_SCALE, POND_KINDS, SPECIES } from '../../domain/options';
import {
  computedVolume,
  emptyPond,
  pondErrors,
  toDraftPond,
  type PondForm,
} from '../../domain/ponds';
import { choicesOf } from '../../kit/choicesOf';
import { sendOnce } from '../../kit/sendOnce';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { useFarmWrite } from '../../kit/useFarmWrite';
import { isSamePond, withChangedPond, withNewPond } from './pondList';

interface PondFormCardProps {
  farmId: string;
  /** None for a new pond. */
  stored: PondRecord | undefined;
  position: number;
}

const readPonds = async (farmId: string) => listOf((await readFarm(farmId)).ponds);

/** The list is written whole, so it is read again each time: others work on it too. */
async function changePonds(farmId: string, change: (ponds: readonly PondRecord[]) => PondRecord[]) {
  const session = currentSession();
  const ponds = change(await readPonds(farmId));
  session.assertMine();
  return answered(api.updateFisheriesFarm(farmId, { ponds }));
}

const problemsOf = (pond: PondForm): Problems<PondForm> =>
  Object.fromEntries(Object.entries(pondErrors(pond)).map(([name, text]) => [name, () => text]));

export function PondFormCard({ farmId, stored, position }: PondFormCardProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const [opened] = useState(stored ? toDraftPond(stored, position) : emptyPond(position));
  const { draft, change, field, check } = useDraft(opened, problemsOf);
  const { busy, write } = useFarmWrite();
  const add = useFiling<PondForm, PondRecord>({
    file: (pond) => changePonds(farmId, (ponds) => withNewPond(ponds, pond)),
    list: async () => ({ data: await readPonds(farmId) }),
    isSame: isSamePond,
  });
  const update = () => {
    const changed = (ponds: readonly PondRecord[]) => {
      const list = withChangedPond(ponds, opened, draft, position);
      if (!list) throw new Error(t('fisheries.pondNotFound'));
      return list;
    };
    return sendOnce(
      () => changePonds(farmId, changed),
      async () => {
        const ponds = await readPonds(farmId);
        return changed(ponds).every((pond, at) => isSamePond(pond, ponds[at]!));
      },
    );
  };

  const save = async () => {
    if (!check()) toastError(t('fisheries.pondsFixErrors'));
    else if (await write(() => (stored ? update() : add(draft)))) goBack();
  };

  const side = (name: 'lengthM' | 'widthM' | 'depthM') => ({
    label: t(`fisheries.${name}`),
    placeholder: '—',
    disabled: busy,
    ...field(name),
    onChange: (typed: string) => {
      const volume = computedVolume({ ...draft, [name]: typed });
      change({ [name]: typed, ...(volume !== undefined && { volumeM3: numberText(volume) }) });
    },
  });

  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <AppText style={styles.hint}>
          {t('fisheries.pondNumberLocked', { n: position + 1 })}
        </AppText>
        <ChoiceField
          label={t('fisheries.pondKind')}
          choices={choicesOf<string>('fisheries.kind.', POND_KINDS)}
          {...field('kind')}
          disabled={busy}
        />
        <ChoiceField
          icon="fish-outline"
          label={t('fisheries.speciesTitle')}
          choices={choicesOf<string>('fisheries.species.', SPECIES)}
          {...field('species')}
          disabled={busy}
        />
        <NumberField
          label={t('fisheries.fishCount')}
          placeholder="—"
          {...field('fishCount')}
          disabled={busy}
        />
        <FieldPairs>
          {(['minWeightGrams', 'maxWeightGrams'] as const).map((name) => (
            <TypedNumberField
              key={name}
              label={t(`fisheries.${name}`)}
              placeholder="—"
              {...field(name)}
              disabled={busy}
            />
          ))}
        </FieldPairs>
        <ChoiceField
          label={t('fisheries.fishColorScale')}
          placeholder={t('fisheries.fishColorScalePick')}
          note={field('colorScale').error ? undefined : t('fisheries.fishColorScaleHint')}
          choices={FISH_COLOR_SCALE.map((id) => ({ id, label: id }))}
          {...field('colorScale')}
          disabled={busy}
        />
        <Row style={styles.fields}>
          {(['depthM', 'lengthM', 'widthM'] as const).map((name) => (
            <View key={name} style={styles.field}>
              <TypedNumberField {...side(name)} />
            </View>
          ))}
        </Row>
        <AppText style={styles.hint}>
          {draft.volumeM3
            ? `${t('fisheries.fields.volumeM3')}: ${ownWords(`${draft.volumeM3} m³`)}`
            : t('fisheries.pondsSizeHint')}
        </AppText>
        <FormField
          multiline
          label={t('fisheries.notes')}
          placeholder="—"
          style={styles.notes}
          {...field('notes')}
          disabled={busy}
        />
        <FButton
          icon="checkmark"
          label={t(stored ? 'fisheries.savePond' : 'fisheries.addPond')}
          busy={busy}
          onPress={() => void save()}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  fields: { alignItems: 'flex-start', gap: spacing.sm },
  field: { flex: 1 },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  notes: { minHeight: 72 },
});
