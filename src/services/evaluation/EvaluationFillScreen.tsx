/*
 * Shows the form of one review and sends its answers. The scores chosen here live in local state
 * until they are sent; once the loaded form holds a response, the answers come from that instead
 * and can't be changed. Sending goes through useWrite with a proof that compares the stored
 * answers with those sent. On success an event is emitted, for which the list of reviews listens,
 * and the screen is left.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { AppEvent, emitAppEvent } from '../../core/events';
import { failureText } from '../../core/failureText';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { MainRoutes, ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { ownWords } from '../../core/ownWords';
import { decided } from '../../core/proofs';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing, typography } from '../../core/theme';
import { useProblems } from '../../core/useDraft';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { EvaluationAnswer, EvaluationForm } from '../../gateway/endpoints/evaluation';
import { recordOf } from '../../gateway/failures';
import { WordlessFailure } from '../../platform/wordlessFailure';
import {
  answerTo,
  completeAnswers,
  findAnswer,
  questionsOf,
  sentAnswers,
  unanswered,
} from './answers';
import { QuestionCard } from './QuestionCard';

type Parameters = MainRoutes['EvaluationFill'];

/** One colleague's review: filled in and sent once, and only read after that. */
export function EvaluationFillScreen({ route: { params } }: ScreenProps<'EvaluationFill'>) {
  // These four ids make up the key below, so a change in one of them mounts a new form with empty
  // scores. JSON keeps the parts apart: ["a","bc"] and ["ab","c"] differ, though joined they would
  // both read "abc".
  const { campaignId, sectionKey, subjectUserId, groupId } = params;
  // Scores given to one colleague must never stand in the form of another.
  return (
    <ReviewForm
      key={JSON.stringify([campaignId, sectionKey, subjectUserId, groupId])}
      {...params}
    />
  );
}

/**
 * The empty default keeps the word "undefined" out of the review's name below.
 */
function ReviewForm({ campaignId, sectionKey, subjectUserId, groupId = '' }: Parameters) {
  const { t } = useTranslation();
  const { goBack } = useLeaveScreen();
  // Holds at most one score per question: a new one goes in front and the older one with the same
  // code is filtered out.
  const [given, setGiven] = useState<readonly EvaluationAnswer[]>([]);

  const readForm = async (): Promise<EvaluationForm> => {
    const subject = { sectionKey, subjectUserId, groupId };
    const form = await recordOf(api.getEvaluationForm(campaignId, subject));
    // A page without questions would say that there is nothing to fill in.
    if (!form.section) throw new WordlessFailure();
    return form;
  };
  const form = useLoad(readForm, { once: true });
  const review = `review ${campaignId} ${sectionKey} ${subjectUserId} ${groupId}`;
  const { write, busy } = useWrite(review, form);
  // A stored response is what makes the form read-only: it takes away the answer handlers and the
  // submit button.
  const isSent = Boolean(form.data?.response);
  const { problemAt, check } = useProblems(() => unanswered(form.data, given));

  const submit = async (filled: EvaluationForm) => {
    const answers = completeAnswers(filled, given);
    // check() stands first so that it runs even when the answers are incomplete. Past this line
    // the answers are known to be present.
    if (!check() || !answers) return;
    const response = { sectionKey, subjectUserId, groupId: groupId || undefined, answers };
    // The proof compares JSON texts, so the order of the answers and of their keys matters.
    // whatWasSent therefore puts the stored answers through completeAnswers too, just as was done
    // with the given ones. A form without a response yields '', which never equals the text of an
    // answer list.
    const sent = await write({
      request: () => api.submitEvaluationResponse(campaignId, response),
      proof: decided(whatWasSent, (stored) => stored === JSON.stringify(answers)),
      done: t('evaluation.saved'),
      failed: tellFailure,
    });
    // If the write didn't succeed, the user stays here with the scores intact and no event goes
    // out.
    if (!sent) return;
    // Emitted before leaving, so that the list can read its counts and done marks again.
    emitAppEvent(AppEvent.EVALUATION, { action: 'submit' });
    goBack();
  };

  // Defined after submit, which is fine because submit only runs on a press, when the whole render
  // is done.
  const tellFailure = (failure: unknown) => {
    // What was thrown may be null or no object with a code; the empty object keeps the
    // destructuring from throwing.
    const { code } = (failure ?? {}) as { code?: unknown };
    return code === 'EVALUATION_RESPONSE_LOCKED'
      ? t('evaluation.locked')
      : failureText(failure, t('common.error'));
  };

  return (
    <LoadedScreen
      isForm
      lead={{
        title: form.loading
          ? t('evaluation.title')
          : ownWords(form.data?.subject?.name || subjectUserId),
        subtitle: ownWords(form.data?.section?.title) || t('evaluation.title'),
        icon: isSent ? 'eye-outline' : 'create-outline',
        accent: colors.systemBlue,
      }}
      loaded={form}
    >
      {(loaded) => {
        // The two sources are never mixed: once a response is stored, scores still held in local
        // state are no longer shown.
        const answers = isSent ? sentAnswers(loaded) : given;
        return (
          <View style={styles.content}>
            {isSent ? (
              <SoftBanner
                icon="lock-closed-outline"
                color={colors.systemOrange}
                text={t('evaluation.locked')}
              />
            ) : null}
            {loaded.section?.guideText ? (
              <AppText style={styles.guide}>{ownWords(loaded.section.guideText)}</AppText>
            ) : null}
            {questionsOf(loaded).map((question) => (
              <QuestionCard
                key={question.code}
                question={question}
                answer={findAnswer(answers, question.code)}
                {...problemAt(question.code)}
                onAnswer={
                  isSent || busy
                    ? undefined
                    : (score) =>
                        setGiven((before) => [
                          answerTo(question.code, score),
                          ...before.filter(({ questionCode }) => questionCode !== question.code),
                        ])
                }
              />
            ))}
            {loaded.section && !isSent ? (
              <Button
                accent={colors.systemBlue}
                label={t('evaluation.submit')}
                busy={busy}
                busyLabel={t('common.loading')}
                onPress={() => void submit(loaded)}
              />
            ) : null}
          </View>
        );
      }}
    </LoadedScreen>
  );
}

/** Empty until something was. */
const whatWasSent = (form: EvaluationForm) =>
  form.response ? JSON.stringify(completeAnswers(form, sentAnswers(form))) : '';

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  guide: { ...typography.subhead, color: colors.secondaryLabel },
});
