import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';
import { Button } from '../../core/Button';
import { FEmpty } from '../../core/cards';
import { AppEvent, emitAppEvent } from '../../core/events';
import { failureText } from '../../core/failureText';
import { FullScreenSpinner } from '../../core/FullScreenSpinner';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { added, changed } from '../../core/proofs';
import { ScreenScrollLayout, useContentPadding } from '../../core/ScreenScrollLayout';
import { StepBar } from '../../core/StepBar';
import { StepButtons } from '../../core/StepButtons';
import { colors, spacing } from '../../core/theme';
import { toastError } from '../../core/toast';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import { answered } from '../../gateway/failures';
import { ApprovalStep } from './ApprovalStep';
import {
  destinationFault,
  isApprovalComplete,
  isDestinationComplete,
  isTimeComplete,
  requestFault,
  timeFault,
} from './checks';
import { DestinationStep } from './DestinationStep';
import { buildMissionRequest, isKeptAs } from './draft';
import { TimeStep } from './TimeStep';
import { useMissionChoices, type LoadedChoices } from './useMissionChoices';
import { useMissionDraft } from './useMissionDraft';

const LAST_STEP = 2;

/** Asks for a mission, changes a request that nobody has decided, or sends a rejected one anew. */
export function MissionCreateScreen({ route, navigation }: ScreenProps<'MissionCreate'>) {
  const { missionId, resubmitFromId } = route.params ?? {};
  const isEdit = Boolean(missionId);
  const { t, i18n } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack } = useLeaveScreen();
  const choices = useMissionChoices();
  const form = useMissionDraft({ missionId: missionId ?? resubmitFromId, isEdit });
  const { busy, write } = useWrite('mission requests', async () =>
    listOf((await answered(api.getMissions())).data),
  );
  const [step, setStep] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const title = t(isEdit ? 'missionCreate.editTitle' : 'nav.missionCreate');

  useEffect(() => {
    if (isEdit) navigation.setOptions({ title });
  }, [isEdit, navigation, title]);

  // A manager who may no longer decide has to be chosen again.
  const managers = choices.managers.data ?? [];
  const isKnown = managers.length === 0 || managers.some(({ id }) => id === form.draft.managerId);
  const draft = isKnown ? form.draft : { ...form.draft, managerId: '' };

  const goTo = (next: number) => {
    setStep(next);
    scroller.current?.scrollTo({ y: 0, animated: false });
  };
  const goOn = () => {
    const fault = (step === 0 ? destinationFault : timeFault)(draft, t);
    if (fault) toastError(fault);
    else goTo(step + 1);
  };

  const submit = async () => {
    const fault = requestFault(draft, { t, language: i18n.language });
    if (fault) {
      toastError(fault);
      return;
    }
    const request = buildMissionRequest(draft);
    const isSent = missionId
      ? await write({
          key: missionId,
          request: () => api.updateMission(missionId, request),
          proof: changed(
            (now) => now.find(({ _id }) => _id === missionId),
            (mission) => isKeptAs(mission, request),
          ),
          done: t('missionCreate.savedSuccess'),
          failed: t('missionCreate.saveError'),
        })
      : await write({
          request: () => api.createMission(request),
          correct: (id) => api.updateMission(id, request),
          proof: added((now) => now, request, isKeptAs),
          done: t('missionCreate.sentSuccess'),
          failed: t('missionCreate.createError'),
        });
    if (!isSent) return;
    const change = missionId ? { action: 'updated', id: missionId } : { action: 'created' };
    emitAppEvent(AppEvent.MISSION, change);
    goBack();
  };

  if (!isEdit && choices.companies.loading) return <FullScreenSpinner />;
  const lead = {
    title,
    subtitle: t('missionCreate.createSubtitle'),
    icon: 'briefcase',
    accent: colors.systemOrange,
  } as const;
  if (!isEdit && !choices.companies.data?.length) {
    return (
      <ScreenScrollLayout lead={lead} contentContainerStyle={contentPadding}>
        <NoCompanies companies={choices.companies} />
      </ScreenScrollLayout>
    );
  }

  const steps = [
    { label: t('missionCreate.progressDestination'), complete: isDestinationComplete(draft) },
    { label: t('missionCreate.progressTime'), complete: isTimeComplete(draft) },
    { label: t('missionCreate.progressApproval'), complete: isApprovalComplete(draft) },
  ];
  const parts = { draft, change: form.change, choices };
  return (
    <ScreenScrollLayout
      lead={lead}
      scrollRef={scroller}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[contentPadding, styles.content]}
    >
      <StepBar
        steps={steps}
        current={step}
        onPress={(pressed) => (pressed > step ? goOn() : goTo(pressed))}
      />
      {step === 0 ? <DestinationStep {...parts} /> : null}
      {step === 1 ? <TimeStep {...parts} rate={form.rate} shebas={form.shebas} /> : null}
      {step === LAST_STEP ? <ApprovalStep {...parts} /> : null}
      <StepButtons
        onBack={step > 0 ? () => goTo(step - 1) : undefined}
        backDisabled={busy}
        onNext={step < LAST_STEP ? goOn : undefined}
      >
        <Button
          label={t(isEdit ? 'missionCreate.saveButton' : 'missionCreate.submitButton')}
          iconLast
          icon="send"
          busy={busy}
          onPress={() => void submit()}
        />
      </StepButtons>
    </ScreenScrollLayout>
  );
}

/** Without a company no request can be filed. */
function NoCompanies({ companies }: { companies: LoadedChoices }) {
  const { t } = useTranslation();
  const hasFailed = companies.error !== undefined;
  return (
    <FEmpty
      icon={hasFailed ? 'cloud-offline-outline' : 'business-outline'}
      accent={colors.systemOrange}
      label={t(
        hasFailed
          ? 'missionCreate.organizationOptionsLoadFailed'
          : 'missionCreate.noOrganizationsInDb',
      )}
      hint={hasFailed ? failureText(companies.error, t('common.error')) : undefined}
      actionLabel={t('missionCreate.organizationOptionsRetry')}
      onAction={() => void companies.refresh()}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md },
});
