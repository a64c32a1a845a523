import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FButton, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { ownWords } from '../../../core/ownWords';
import { added } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { useDraft, type Problems } from '../../../core/useDraft';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { FarmRecord, PondRecord } from '../../../gateway/endpoints/fisheryRecords';
import { numberText } from '../../domain/numbers';
import { FISH_COLOR_SCALE, POND_KINDS, SPECIES } from '../../domain/options';
import { computedVolume, pondErrors, type PondForm } from '../../domain/ponds';
import { choicesOf } from '../../kit/choicesOf';
import { savedTexts } from '../../kit/savedTexts';
import { useEdit } from '../../kit/useEdit';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { isSamePond, pondIn, withNewPond, withPond } from './pondList';

interface PondFormCardProps {
  farmId: string;
  loaded: Loaded<FarmRecord>;
  /** The pond as it was when the form opened. */
  opened: PondForm;
  isNew: boolean;
}

const problemsOf = (pond: PondForm): Problems<PondForm> =>
  Object.fromEntries(Object.entries(pondErrors(pond)).map(([name, text]) => [name, () => text]));

export function PondFormCard({ farmId, loaded, opened, isNew }: PondFormCardProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { draft, change, field, check } = useDraft(opened, problemsOf);
  const editOf = useEdit();
  const { busy, write } = useWrite(`ponds of farm ${farmId}`, loaded);
  const send = (ponds: PondRecord[]) => api.updateFisheriesFarm(farmId, { ponds });
  const save = async () => {
    if (!check()) return;
    const filing = isNew
      ? {
          onNewest: true as const,
          request: (farm: FarmRecord) => send(withNewPond(farm, draft)),
          proof: added((farm: FarmRecord) => farm.ponds, { ...draft, name: '' }, isSamePond),
        }
      : editOf({
          opened,
          edited: draft,
          pick: (farm: FarmRecord) => pondIn(farm, opened),
          send: (pond, farm) => send(withPond(farm, pond)),
        });
    if (await write({ key: opened._id, ...filing, ...savedTexts() })) goBack();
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
          {t('fisheries.pondNumberLocked', { n: Number(opened.name) })}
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
        <TypedNumberField
          whole
          label={t('fisheries.fishCount')}
          placeholder="—"
          {...field('fishCount')}
          stored={draft.stored?.fishCount}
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
          label={t(isNew ? 'fisheries.addPond' : 'fisheries.savePond')}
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
