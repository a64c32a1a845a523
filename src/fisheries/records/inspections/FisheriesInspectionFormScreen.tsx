import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { F_ACCENT } from '../../../core/cards';
import { delivery } from '../../../core/delivery';
import { useTranslation } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { spacing } from '../../../core/theme';
import { useFiling } from '../../../core/useFiling';
import type { Loaded } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import { answered } from '../../../gateway/failures';
import type {
  FarmRecord,
  InspectionBody,
  InspectionRecord,
} from '../../../gateway/endpoints/fisheryRecords';
import type { FisheriesRights } from '../../domain/access';
import { saveEdit } from '../../domain/edits';
import { readFarm } from '../../domain/farms';
import { buildInspectionPayload, inspectionToForm } from '../../domain/inspections';
import { Denied } from '../../kit/Denied';
import { Refused } from '../../kit/Refused';
import { useFarmForm } from '../../kit/useFarm';
import { useFarmWrite } from '../../kit/useFarmWrite';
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
        const props = { farm, access };
        return inspectionId ? (
          <StoredInspection key={inspectionId} {...props} id={inspectionId} loaded={loaded} />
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
}

function NewInspection({ farm, access }: InspectionProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, write } = useFarmWrite();
  const file = useFiling<InspectionBody, InspectionRecord>({
    file: (inspection) =>
      api.createFisheriesInspection(farm._id, { ...inspection, ...recordedNow() }),
    list: async () => ({ data: listOf((await readFarm(farm._id)).inspections) }),
    isSame: isSameInspection,
  });
  if (!access.can('inspection_create')) return <Denied text={t('fisheries.accessDenied')} />;
  return (
    <View style={styles.content}>
      <FisheriesInspectionForm
        farm={farm}
        busy={busy}
        inspectorPool={access.pool}
        canReassign
        onSubmit={async (inspection) => {
          if (await write(() => file(inspection))) goBack();
        }}
      />
    </View>
  );
}

interface StoredInspectionProps extends InspectionProps {
  id: string;
  loaded: Loaded<FarmRecord>;
}

function StoredInspection({ farm, access, id, loaded }: StoredInspectionProps) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  const { busy, busyKey, write } = useFarmWrite();
  const [opened] = useState(() => bodyIn(farm, id));
  const inspection = inspectionOf(farm, id);
  if (!inspection || !opened) return <Refused reason={t('fisheries.inspectionNotFound')} />;
  if (!access.canEditAssigned(inspection)) {
    return <Denied text={t('fisheries.accessDeniedAssignee')} />;
  }

  const review = async (status: Verdict) => {
    const isReviewed = await write(
      () =>
        delivery()(
          () => answered(api.reviewFisheriesInspection(farm._id, id, { status })),
          async () => inspectionOf(await readFarm(farm._id), id)?.reviewStatus === status,
        ),
      status,
    );
    if (isReviewed) loaded.setData((now) => withReview(now, id, status));
    // Also after a failure: somebody else may have decided.
    void loaded.reload();
  };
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
          const save = () =>
            saveEdit({
              opened,
              edited: changed,
              read: async () => bodyIn(await readFarm(farm._id), id),
              missing: t('fisheries.inspectionNotFound'),
              send: (body) => api.updateFisheriesInspection(farm._id, id, body),
            });
          if (await write(save, SAVING)) goBack();
        }}
      />
    </View>
  );
}

const SAVING = 'save';

const inspectionOf = (farm: FarmRecord, id: string) =>
  listOf(farm.inspections).find(({ _id }) => idOf(_id) === id);

/** What its form would send, as the farm holds it. */
function bodyIn(farm: FarmRecord, id: string): InspectionBody | undefined {
  const inspection = inspectionOf(farm, id);
  return inspection && buildInspectionPayload(inspectionToForm(inspection, farm));
}

const withReview = (farm: FarmRecord, id: string, reviewStatus: Verdict): FarmRecord => ({
  ...farm,
  inspections: listOf(farm.inspections).map((inspection) =>
    idOf(inspection._id) === id ? { ...inspection, reviewStatus } : inspection,
  ),
});

const styles = StyleSheet.create({ content: { gap: spacing.md, paddingTop: spacing.md } });
