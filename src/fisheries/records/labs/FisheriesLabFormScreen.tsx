import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FButton, FCard } from '../../../core/cards';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { idOf, isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { ownWords } from '../../../core/ownWords';
import { PhotoField } from '../../../core/PhotoField';
import { colors, spacing, typography } from '../../../core/theme';
import { useLastingDraft } from '../../../core/useLastingDraft';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { FarmRecord, LabRecord } from '../../../gateway/endpoints/fisheryRecords';
import { labDisplayName } from '../../domain/labs';
import { ChipsField } from '../../kit/ChipsField';
import { Denied } from '../../kit/Denied';
import { Refused } from '../../kit/Refused';
import { savedTexts } from '../../kit/savedTexts';
import { useEdit } from '../../kit/useEdit';
import { useFarmForm } from '../../kit/useFarm';
import { labChanges, labDraft } from './labDraft';

/** One laboratory's result. There is none to create: the service opens them with each sending. */
export function FisheriesLabFormScreen({ route }: ScreenProps<'FisheriesLabForm'>) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { farmId, labId = '' } = route.params;
  const { loaded, ready, farm, access } = useFarmForm(farmId);
  const lab = labIn(farm, labId);
  if (!labId) return <Refused reason={t('fisheries.labRound.createFromPurchaseOnly')} />;
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t('fisheries.labRound.editTitle'),
        subtitle: farm?.name,
        icon: 'flask-outline',
        accent: F_ACCENT,
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {() => {
        if (!lab) return <Refused reason={t('fisheries.labNotFound')} />;
        if (!access.can('lab_review')) return <Denied text={t('fisheries.accessDenied')} />;
        return <LabForm key={`${farmId} ${labId}`} loaded={loaded} lab={lab} onDone={goBack} />;
      }}
    </LoadedScreen>
  );
}

const labIn = (farm: FarmRecord | undefined, labId: string) =>
  listOf(farm?.labs).find(({ _id }) => isSameId(_id, labId));

/** Small enough to travel inside the record. */
const PHOTO = { media: 'mixed', quality: 0.55, maxWidth: 1600, maxHeight: 1600 } as const;

interface LabFormProps {
  loaded: Loaded<FarmRecord>;
  lab: LabRecord;
  onDone: () => void;
}

function LabForm({ loaded, lab, onDone }: LabFormProps) {
  const { t } = useTranslation();
  const labId = idOf(lab._id);
  const [opened] = useState(() => labDraft(lab));
  const { draft, field } = useLastingDraft(`lab ${labId}`, opened);
  const editOf = useEdit();
  const { busy, write } = useWrite(`lab ${labId}`, loaded);
  const save = async () => {
    const written = await write({
      ...editOf({
        opened: labChanges(opened),
        edited: labChanges(draft),
        pick: (farm: FarmRecord) => {
          const now = labIn(farm, labId);
          return now && labChanges(labDraft(now));
        },
        send: (changes, farm) => api.updateFisheriesLab(farm._id, labId, changes),
      }),
      ...savedTexts(),
    });
    if (written) onDone();
  };
  return (
    <FormFocusProvider>
      <FCard style={styles.card}>
        <AppText style={styles.title}>{ownWords(labDisplayName(lab))}</AppText>
        <FormField
          label={t('fisheries.labRound.sampleCode')}
          placeholder="—"
          {...field('sampleCode')}
          disabled={busy}
        />
        <FormField
          label={t('fisheries.labRound.farmVetPhone')}
          placeholder="—"
          keyboardType="phone-pad"
          {...field('farmVetPhone')}
          disabled={busy}
        />
        <PhotoField
          label={t('fisheries.labRound.boxCodePhoto')}
          addLabel={t('fisheries.labRound.boxCodePhotoAdd')}
          changeLabel={t('fisheries.labRound.boxCodePhotoChange')}
          removeLabel={t('fisheries.labRound.boxCodePhotoRemove')}
          pick={PHOTO}
          accent={F_ACCENT}
          {...field('boxCodePhoto')}
          disabled={busy}
        />
        <ChipsField
          label={t('fisheries.labResult')}
          choices={[
            { id: 'pass', label: t('fisheries.workflow.labPass') },
            { id: 'fail', label: t('fisheries.workflow.labFail'), accent: colors.systemRed },
          ]}
          {...field('result')}
          disabled={busy}
        />
        <PhotoField
          label={t('fisheries.workflow.reportSection')}
          addLabel={t('fisheries.workflow.attachReport')}
          changeLabel={t('fisheries.workflow.changeReport')}
          removeLabel={t('fisheries.workflow.removeReport')}
          removeQuestion={t('fisheries.deleteReportConfirm')}
          pick={PHOTO}
          accent={F_ACCENT}
          {...field('resultPhoto')}
          disabled={busy}
        />
        <FormField
          multiline
          label={t('fisheries.workflow.labNotes')}
          placeholder="—"
          {...field('notes')}
          disabled={busy}
        />
        <FButton
          icon="checkmark"
          label={t('common.save')}
          busy={busy}
          onPress={() => void save()}
        />
      </FCard>
    </FormFocusProvider>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  title: { ...typography.headline, fontWeight: '700' },
});
