/*
 * Runs the three-step form for a new mission request, a change or a repeat of an earlier one.
 * `MissionCreateScreen` loads the mission to start from, `RequestForm` holds back a new request
 * until there is a company to choose, and `RequestSteps` owns the draft, the current step and the
 * sending. The steps share one `form`, so answers outlive the step that asked for them. Sending
 * checks the steps again from the first, writes through `useWrite`, and only after success tells
 * the app and leaves.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type ScrollView } from 'react-native';
import { Button } from '../../core/Button';
import { FEmpty } from '../../core/cards';
import { AppEvent, emitAppEvent } from '../../core/events';
import { failureText } from '../../core/failureText';
import { FullScreenSpinner } from '../../core/FullScreenSpinner';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { ownText } from '../../core/ownText';
import { added, changed } from '../../core/proofs';
import type { ScreenLeadProps } from '../../core/ScreenLead';
import { ScreenScrollLayout, useContentPadding } from '../../core/ScreenScrollLayout';
import { SoftBanner } from '../../core/SoftBanner';
import { StepBar } from '../../core/StepBar';
import { StepButtons } from '../../core/StepButtons';
import { colors, spacing } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { readAtPress } from '../../core/writeOnce';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { readMission } from '../mission';
import { ApprovalStep } from './ApprovalStep';
import { isComplete, STEP_FIELDS } from './checks';
import { DestinationStep } from './DestinationStep';
import { buildMissionRequest, isKeptAs } from './draft';
import { TimeStep } from './TimeStep';
import { useMissionChoices, type LoadedChoices, type MissionChoices } from './useMissionChoices';
import { useMissionDraft } from './useMissionDraft';

/**
 * Steps count from 0, in the same order as `STEP_FIELDS`.
 */
const LAST_STEP = 2;

/** Asks for a mission, changes a request that nobody has decided, or sends a rejected one anew. */
export function MissionCreateScreen({ route, navigation }: ScreenProps<'MissionCreate'>) {
  const { missionId, resubmitFromId } = route.params ?? {};
  // A change wins if both ids are given; with neither, nothing is loaded to start from.
  const sourceId = missionId ?? resubmitFromId;
  const isEdit = Boolean(missionId);
  const { t } = useTranslation();
  const title = t(isEdit ? 'missionCreate.editTitle' : 'nav.missionCreate');
  // Only a change sets the header title; in the other cases the header is left alone.
  useEffect(() => {
    if (isEdit) navigation.setOptions({ title });
  }, [isEdit, navigation, title]);

  const lead = {
    title,
    subtitle: t('missionCreate.createSubtitle'),
    icon: 'briefcase',
    accent: colors.systemOrange,
  } as const;
  // Filled in before it opens, or a late answer would take away what was typed meanwhile.
  const source = useLoad(async () => (sourceId ? readMission(sourceId) : null), {
    key: sourceId,
    once: true,
  });
  // `null` is an answer as well: there is no mission to start from, and the form may open. Only
  // `undefined` means that nothing has arrived yet, so testing for a falsy value would block every
  // new request.
  if (source.data === undefined) {
    return (
      <LoadedScreen lead={lead} loaded={source}>
        {() => null}
      </LoadedScreen>
    );
  }
  // Once the manager has decided, there is nothing left to change.
  const isOver = isEdit && source.data?.status !== 'SUBMITTED';
  // The key gives another source mission a fresh form, so that draft and step don't carry over. A
  // decided mission is passed on as null, which keeps its answers out of the form while the banner
  // explains why.
  return (
    <RequestForm
      key={sourceId}
      missionId={missionId}
      source={isOver ? null : source.data}
      isOver={isOver}
      lead={lead}
    />
  );
}

/**
 * What the proof of a new request searches; a change reads its one mission instead.
 */
const readMissions = async () => listOf((await api.getMissions()).data);

interface RequestFormProps {
  /** The mission that is changed; none for a new one. */
  missionId: string | undefined;
  /**
   * Where the first answers come from; null for a new request and for one that is already decided.
   */
  source: MissionRecord | null;
  isOver: boolean;
  lead: ScreenLeadProps;
}

const OVER = [
  'این درخواست دیگر منتظر تأیید مدیر نیست و نمی‌شود آن را تغییر داد.',
  'This request no longer waits for the manager, so it can’t be changed.',
] as const;

function RequestForm(props: RequestFormProps) {
  const contentPadding = useContentPadding();
  const choices = useMissionChoices();
  const { companies } = choices;
  // Comes before the check for an empty list, which would otherwise report missing companies while
  // they are still loading. A change skips both checks and opens whatever the state of the list.
  if (!props.missionId && companies.loading) return <FullScreenSpinner />;
  // An empty list and a failed load both end up here; `NoCompanies` tells them apart.
  if (!props.missionId && !companies.data?.length) {
    return (
      <ScreenScrollLayout lead={props.lead} contentContainerStyle={contentPadding}>
        <NoCompanies companies={companies} />
      </ScreenScrollLayout>
    );
  }
  // A component of its own, so the draft is created only once the form may really open.
  return <RequestSteps {...props} choices={choices} />;
}

function RequestSteps({
  missionId,
  source,
  isOver,
  lead,
  choices,
}: RequestFormProps & { choices: MissionChoices }) {
  const isEdit = Boolean(missionId);
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack } = useLeaveScreen();
  const form = useMissionDraft(source, choices.managers.data, missionId);
  const { draft, rate } = form;
  // The list may leave the mission out, or some of what is changed.
  const { busy, write } = useWrite<readonly MissionRecord[]>(
    'mission requests',
    missionId ? readAtPress(async () => [await readMission(missionId)]) : readMissions,
  );
  const [step, setStep] = useState(0);
  // A counter and not a flag: each request to show the rate is a new value, so asking a second
  // time differs from the first.
  const [revealRate, setRevealRate] = useState<number>();
  /** The place whose missing rate has been brought into view. */
  const [rateShownFor, setRateShownFor] = useState<string>();
  const scroller = useRef<ScrollView>(null);

  // The steps share one scroller, so without this a new step would open at the old scroll
  // position.
  const goTo = (next: number) => {
    setStep(next);
    scroller.current?.scrollTo({ y: 0, animated: false });
  };
  const goOn = () => {
    if (!form.check(STEP_FIELDS[step])) return;
    // Without the rates nobody can say what an hourly mission may claim. Who has seen why may go on.
    const lacksRate = step === 1 && draft.missionType === 'hourly' && rate.data === undefined;
    // Names the destination, so that choosing another city makes the missing rate count as unseen
    // again.
    const place = `${draft.province} ${draft.city}`;
    // While the rate is loading, each press stops here. Once loading has ended without a rate, it
    // stops one time per place: for Rasht the first press brings the notice into view and the
    // second goes on.
    if (lacksRate && (rate.loading || rateShownFor !== place)) {
      setRateShownFor(place);
      setRevealRate((revealRate ?? 0) + 1);
    } else goTo(step + 1);
  };

  const submit = async () => {
    // Stops at the first step that fails, so later ones aren't checked until it is right. With the
    // first step wrong and the last one open, the user is taken back to the first.
    const wrong = STEP_FIELDS.findIndex((fields) => !form.check(fields));
    if (wrong >= 0) {
      if (wrong !== step) goTo(wrong);
      return;
    }
    // Built once per press, so what is sent and what the proof compares are the same values.
    const request = buildMissionRequest(draft);
    // A change is found again by its id. A new request has no id yet, so its proof goes by
    // content, through `isKeptAs`.
    const isSent = missionId
      ? await write({
          key: missionId,
          request: () => api.updateMission(missionId, request),
          proof: changed(
            (now) => now.find(({ _id }) => isSameId(_id, missionId)),
            (mission) => isKeptAs(mission, request),
          ),
          done: t('missionCreate.savedSuccess'),
          failed: t('missionCreate.saveError'),
        })
      : await write({
          tries: form.tries,
          request: () => api.createMission(request),
          // Given an id, puts the current answers into that mission instead of creating a second
          // one.
          correct: (id) => api.updateMission(id, request),
          proof: added((now) => now, request, isKeptAs),
          done: t('missionCreate.sentSuccess'),
          failed: t('missionCreate.createError'),
        });
    // Without success the form stays open with its answers, and no event goes out.
    if (!isSent) return;
    const change = missionId ? { action: 'updated', id: missionId } : { action: 'created' };
    // `useMissions` listens for this event. Only a change names its mission; a new one is
    // announced without an id.
    emitAppEvent(AppEvent.MISSION, change);
    goBack();
  };

  // The time step is marked by its two days alone, while `goOn` and `submit` check all of its
  // `STEP_FIELDS`. A step shown as complete can therefore still be stopped.
  const steps = (
    [
      'missionCreate.progressDestination',
      'missionCreate.progressTime',
      'missionCreate.progressApproval',
    ] as const
  ).map((label, index) => ({
    label: t(label),
    complete: isComplete(draft, index === 1 ? ['startDate', 'endDate'] : STEP_FIELDS[index]!),
  }));
  // In the step bar, a press on any later step moves ahead by just one and through the same check
  // as the next button: from the first step, pressing the third opens the second. Going back needs
  // no check.
  return (
    <ScreenScrollLayout
      lead={lead}
      scrollRef={scroller}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[contentPadding, styles.content]}
    >
      {isOver ? (
        <SoftBanner icon="lock-closed-outline" color={colors.systemOrange} text={ownText(OVER)} />
      ) : null}
      <StepBar
        steps={steps}
        current={step}
        onPress={(pressed) => (pressed > step ? goOn() : goTo(pressed))}
      />
      {step === 0 ? <DestinationStep form={form} choices={choices} /> : null}
      {step === 1 ? <TimeStep form={form} revealRate={revealRate} /> : null}
      {step === LAST_STEP ? <ApprovalStep form={form} choices={choices} /> : null}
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
  // Only a failed load has a reason to show as a hint; the retry is offered in both cases.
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
