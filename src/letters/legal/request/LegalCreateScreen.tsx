import { useRef, useState } from 'react';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { Button } from '../../../core/Button';
import { FProgressBar } from '../../../core/cards';
import { AppEvent, emitAppEvent } from '../../../core/events';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { added } from '../../../core/proofs';
import { ScreenLead } from '../../../core/ScreenLead';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { StepButtons } from '../../../core/StepButtons';
import { colors, spacing } from '../../../core/theme';
import { useLastingDraft } from '../../../core/useLastingDraft';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import { useAuth } from '../../../session/AuthProvider';
import { LEGAL_INTAKE_GROUPS } from '../intake';
import { readRequests } from '../readRequests';
import {
  BRIEF_STEP,
  EMPTY_DRAFT,
  fieldsOfStep,
  isFiledBy,
  lackingStep,
  newLegalRequest,
  problemsOf,
  STEP_COUNT,
} from './draft';
import { BriefStep, QuestionsStep, TitleStep } from './steps';

/** Asks the legal team for a contract. */
export function LegalCreateScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack, replaceWith } = useLeaveScreen();
  const { user } = useAuth();
  const form = useLastingDraft('contract request', EMPTY_DRAFT, problemsOf);
  const { write, busy } = useWrite('contracts', readRequests);
  const [step, setStep] = useState(0);
  const [isStopping, setStopping] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const group = LEGAL_INTAKE_GROUPS[step - 1];

  const goTo = (next: number) => {
    setStep(next);
    scroller.current?.scrollTo({ y: 0, animated: false });
  };
  const check = (checked: number) => form.check(fieldsOfStep(checked));

  const submit = async () => {
    const lacking = lackingStep(form.draft);
    if (lacking !== undefined) {
      goTo(lacking);
      check(lacking);
      return;
    }
    const request = newLegalRequest(form.draft);
    const filed = await write({
      tries: form.tries,
      request: () => api.createLegalContract(request),
      proof: added((requests) => requests, request, isFiledBy(user)),
      done: t('legal.create.submitted'),
      failed: t('legal.saveError'),
    });
    if (!filed) return;
    const { id } = filed;
    emitAppEvent(AppEvent.LEGAL, { action: 'created', id });
    if (id) replaceWith('LegalDetail', { id });
    else goBack();
  };

  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      scrollRef={scroller}
      header={
        <View style={styles.header}>
          <ScreenLead
            title={t('legal.newRequest')}
            subtitle={t('legal.create.stepOf', { n: step + 1, total: STEP_COUNT })}
            accent={colors.systemIndigo}
          />
          <FProgressBar
            label={t('legal.create.stepOf', { n: step + 1, total: STEP_COUNT })}
            percent={Math.round(((step + 1) / STEP_COUNT) * 100)}
            color={colors.systemIndigo}
          />
        </View>
      }
      contentContainerStyle={[contentPadding, styles.content]}
    >
      <FormFocusProvider>
        {step === 0 ? <TitleStep form={form} /> : null}
        {group ? <QuestionsStep key={group.id} form={form} step={step} group={group} /> : null}
        {step === BRIEF_STEP ? (
          <BriefStep form={form} step={step} busy={busy} onStopping={setStopping} />
        ) : null}
      </FormFocusProvider>
      <StepButtons
        onBack={step > 0 ? () => goTo(step - 1) : undefined}
        backDisabled={busy || isStopping}
        onNext={step < BRIEF_STEP ? () => check(step) && goTo(step + 1) : undefined}
      >
        <Button
          label={t('legal.create.submit')}
          busy={busy}
          disabled={isStopping}
          onPress={() => void submit()}
        />
      </StepButtons>
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: spacing.sm },
  content: { gap: spacing.md },
});
