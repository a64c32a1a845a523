import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { added, decided } from '../../../core/proofs';
import { spacing } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { FarmRecord, InspectionBody } from '../../../gateway/endpoints/fisheryRecords';
import type { FisheriesRights } from '../../domain/access';
import { buildInspectionPayload, inspectionToForm } from '../../domain/inspections';
import { Denied } from '../../kit/Denied';
import { Refused } from '../../kit/Refused';
import { savedTexts } from '../../kit/savedTexts';
import { useEdit } from '../../kit/useEdit';
import { useFarmForm } from '../../kit/useFarm';
import { FisheriesInspectionForm } from './FisheriesInspectionForm';
import { InspectionActions, type Verdict } from './InspectionActions';
import { isSameInspection, recordedNow } from './inspectionDraft';
import { reviewStatusOf } from './inspectionTexts';

export function FisheriesInspectionFormScreen({ route }: ScreenProps<'FisheriesInspectionForm'>) {
  const { t } = useTranslation();
  const { farmId, inspectionId } = route.params;
  const { loaded, ready, farm, access } = useFarmForm(farmId);
  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(
          inspectionId ? 'fisheries.editInspection' : 'fisheries.inspectionRound.createTitle',
        ),
        subtitle: farm?.name,
        icon: 'clipboard-outline',
        accent: F_ACCENT,
      }}
      loaded={ready}
      failed={t('fisheries.loadError')}
    >
      {(farm) => {
        const props = { farm, access, loaded };
        return inspectionId ? (
          <StoredInspection key={inspectionId} {...props} id={inspectionId} />
        ) : (
          <NewInspection key={farmId} {...props} />
        );
      }}
    </LoadedScreen>
  );
}

interface InspectionProps {
  farm: FarmRecord;
  access: FisheriesRights;
  loaded: Loaded<FarmRecord>;
}

function NewInspection({ farm, access, loaded }: InspectionProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, write } = useWrite(`inspections of farm ${farm._id}`, loaded);
  if (!access.can('inspection_create')) return <Denied text={t('fisheries.accessDenied')} />;
  return (
    <View style={styles.content}>
      <FisheriesInspectionForm
        farm={farm}
        busy={busy}
        inspectorPool={access.pool}
        canReassign
        onSubmit={async (inspection, tries) => {
          const recorded = { ...inspection, ...recordedNow() };
          const written = await write({
            tries,
            request: () => api.createFisheriesInspection(farm._id, recorded),
            correct: (id) => api.updateFisheriesInspection(farm._id, id, recorded),
            proof: added((now) => now.inspections, inspection, isSameInspection),
            ...savedTexts(),
          });
          if (written) goBack();
        }}
      />
    </View>
  );
}

function StoredInspection({ farm, access, loaded, id }: InspectionProps & { id: string }) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const editOf = useEdit();
  const { busy, busyKey, write } = useWrite(`inspection ${id}`, loaded);
  const [opened] = useState(() => bodyIn(farm, id));
  const inspection = inspectionOf(farm, id);
  if (!inspection || !opened) return <Refused reason={t('fisheries.inspectionNotFound')} />;
  if (!access.canEditAssigned(inspection)) {
    return <Denied text={t('fisheries.accessDeniedAssignee')} />;
  }

  const review = (status: Verdict) =>
    void write({
      key: 'review',
      request: () => api.reviewFisheriesInspection(farm._id, id, { status }),
      proof: decided(
        (now) => verdictIn(now, id),
        (verdict) => verdict === status,
      ),
      show: (now) => withReview(now, id, status),
      ...savedTexts(),
    });
  return (
    <View style={styles.content}>
      <InspectionActions
        farmId={farm._id}
        inspection={inspection}
        busy={busy}
        onReview={reviewStatusOf(inspection) === 'pending' ? review : undefined}
      />
      <FisheriesInspectionForm
        farm={farm}
        initial={inspection}
        busy={busyKey === SAVING}
        waiting={busy && busyKey !== SAVING}
        inspectorPool={access.pool}
        canReassign={access.can('inspection_create')}
        onCancel={goBack}
        onSubmit={async (changed) => {
          const written = await write({
            key: SAVING,
            ...editOf({
              opened,
              edited: changed,
              pick: (now: FarmRecord) => bodyIn(now, id),
              send: (body) => api.updateFisheriesInspection(farm._id, id, body),
            }),
            ...savedTexts(),
          });
          if (written) goBack();
        }}
      />
    </View>
  );
}

const SAVING = 'save';

const inspectionOf = (farm: FarmRecord, id: string) =>
  listOf(farm.inspections).find(({ _id }) => isSameId(_id, id));

function verdictIn(farm: FarmRecord, id: string) {
  const inspection = inspectionOf(farm, id);
  return inspection && reviewStatusOf(inspection);
}

/** What its form would send, as the farm holds it. */
function bodyIn(farm: FarmRecord, id: string): InspectionBody | undefined {
  const inspection = inspectionOf(farm, id);
  return inspection && buildInspectionPayload(inspectionToForm(inspection, farm));
}

const withReview = (farm: FarmRecord, id: string, reviewStatus: Verdict): FarmRecord => ({
  ...farm,
  inspections: listOf(farm.inspections).map((inspection) =>
    isSameId(inspection._id, id) ? { ...inspection, reviewStatus } : inspection,
  ),
});

const styles = StyleSheet.create({ content: { gap: spacing.md, paddingTop: spacing.md } });
