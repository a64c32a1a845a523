import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FButton, FCard } from '../../../core/cards';
import { confirmRemoval } from '../../../core/confirm';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { added } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import { useLastingDraft } from '../../../core/useLastingDraft';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { FarmRecord, TonnageEstimate } from '../../../gateway/endpoints/fisheryRecords';
import { isFarmCreator, mayEditEstimate, type FisheriesRights } from '../../domain/access';
import { Refused } from '../../kit/Refused';
import { useRowProblem } from '../../kit/rowProblem';
import { savedTexts } from '../../kit/savedTexts';
import { useEdit } from '../../kit/useEdit';
import { useFarmForm } from '../../kit/useFarm';
import {
  draftLines,
  draftOfLine,
  estimateBody,
  isSameEstimate,
  lineProblem,
  storedBody,
  type LineDraft,
} from './estimateDraft';
import { TonnageLineCard } from './TonnageLineCard';

/** What a farm says by phone that it has to sell. */
export function FisheriesTonnageFormScreen({ route }: ScreenProps<'FisheriesTonnageForm'>) {
  const { t } = useTranslation();
  const { farmId, estimateId } = route.params;
  const { loaded, ready, access } = useFarmForm(farmId);
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(estimateId ? 'fisheries.tonnage.editPhone' : 'fisheries.tonnage.addPhone'),
        subtitle: t('fisheries.tonnage.addPhoneHint'),
        icon: 'call-outline',
        accent: F_ACCENT,
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) => (
        <PermittedForm
          key={`${farmId} ${estimateId}`}
          farm={farm}
          loaded={loaded}
          estimateId={estimateId}
          access={access}
        />
      )}
    </LoadedScreen>
  );
}

const estimateIdOf = ({ _id, id }: TonnageEstimate) => idOf(_id || id);

const estimateIn = (farm: FarmRecord, estimateId: string | undefined) =>
  listOf(farm.tonnageEstimates).find((one) => isSameId(estimateIdOf(one), estimateId));

interface PermittedFormProps {
  farm: FarmRecord;
  loaded: Loaded<FarmRecord>;
  estimateId: string | undefined;
  access: FisheriesRights;
}

function PermittedForm({ farm, loaded, estimateId, access }: PermittedFormProps) {
  const { t } = useTranslation();
  const estimate = estimateIn(farm, estimateId);
  const isMissing = estimateId !== undefined && !estimate;
  const mayWrite = estimate ? mayEditEstimate(farm, estimate, access) : isFarmCreator(farm, access);
  if (isMissing) return <Refused reason={t('fisheries.tonnage.notFound')} />;
  if (!mayWrite) return <Refused reason={t('fisheries.tonnage.creatorOnly')} />;
  return <EstimateForm farmId={farm._id} loaded={loaded} estimate={estimate} />;
}

interface EstimateFormProps {
  farmId: string;
  loaded: Loaded<FarmRecord>;
  estimate: TonnageEstimate | undefined;
}

function EstimateForm({ farmId, loaded, estimate }: EstimateFormProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const [initial] = useState(() => ({
    lines: draftLines(estimate),
    notes: estimate?.notes ?? '',
  }));
  const estimateId = estimate && estimateIdOf(estimate);
  const { draft, change, field, check, tries } = useLastingDraft(
    `estimate ${estimateId ?? ''} of farm ${farmId}`,
    initial,
    ({ lines }) => ({ lines: lineProblem(lines)?.text }),
  );
  const { lines } = draft;
  const flawOf = useRowProblem(field('lines'), lineProblem(lines));
  const [opened] = useState(() => estimate && storedBody(estimate));
  const editOf = useEdit();
  const { busy, write } = useWrite(`estimates of farm ${farmId}`, loaded);

  const askToRemove = ({ key }: LineDraft) =>
    confirmRemoval(t('fisheries.deleteProductLineConfirm'), () =>
      change((now) => ({ lines: now.lines.filter((line) => line.key !== key) })),
    );

  const save = async () => {
    if (!check()) return;
    const body = estimateBody(lines, draft.notes);
    const filing =
      opened && estimateId
        ? editOf({
            opened,
            edited: body,
            pick: (now: FarmRecord) => {
              const stored = estimateIn(now, estimateId);
              return stored && storedBody(stored);
            },
            send: (changes) => api.updateFisheriesTonnageEstimate(farmId, estimateId, changes),
          })
        : {
            request: () => api.createFisheriesTonnageEstimate(farmId, body),
            correct: (id: string) => api.updateFisheriesTonnageEstimate(farmId, id, body),
            proof: added((now: FarmRecord) => now.tonnageEstimates, body, isSameEstimate),
          };
    if (await write({ key: estimateId, tries, ...filing, ...savedTexts() })) goBack();
  };

  return (
    <FormFocusProvider>
      <View style={styles.form}>
        {lines.map((line, index) => (
          <TonnageLineCard
            key={line.key}
            line={line}
            number={index + 1}
            disabled={busy}
            flaw={flawOf(line.key)}
            onChange={(values) =>
              change((now) => ({
                lines: now.lines.map((one) => (one.key === line.key ? { ...one, ...values } : one)),
              }))
            }
            onRemove={lines.length > 1 ? () => askToRemove(line) : undefined}
          />
        ))}
        <Button
          kind="outlined"
          icon="add"
          accent={F_ACCENT}
          label={t('fisheries.tonnage.addLine')}
          disabled={busy}
          onPress={() => change((now) => ({ lines: [...now.lines, draftOfLine()] }))}
        />
        <FCard style={styles.end}>
          <FormField
            multiline
            label={t('fisheries.notes')}
            placeholder="—"
            {...field('notes')}
            disabled={busy}
          />
          <FButton
            icon="checkmark"
            label={t(estimate ? 'fisheries.tonnage.update' : 'fisheries.tonnage.save')}
            busy={busy}
            onPress={() => void save()}
          />
        </FCard>
      </View>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.sm, paddingTop: spacing.sm },
  end: { gap: spacing.md },
});
