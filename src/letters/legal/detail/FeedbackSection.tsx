import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { ownWords } from '../../../core/ownWords';
import { added } from '../../../core/proofs';
import { colors, spacing, typography } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { FeedbackType, LegalRequest } from '../../../gateway/endpoints/legal';
import { NoneCard, Section } from './Section';
import type { Writing } from './useRequest';

interface FeedbackSectionProps {
  request: LegalRequest;
  isOwn: boolean;
  writing: Writing;
}

/** What was said about the drafts, and for the requester the way to answer. */
export function FeedbackSection({ request, isOwn, writing }: FeedbackSectionProps) {
  const { t, i18n } = useTranslation();
  const feedbacks = listOf(request.feedbacks);
  return (
    <Section title={t('legal.detail.feedback')}>
      {feedbacks.length === 0 && !isOwn ? <NoneCard text={t('legal.detail.noFeedback')} /> : null}
      {feedbacks.map(({ _id, type = 'note', byName, at, text }) => (
        <FCard key={_id}>
          <AppText style={styles.author}>
            {joinFacts(
              i18n.tValue('legal.feedbackType.', type, type),
              ownWords(byName),
              formatDateTimeJalali(at),
            )}
          </AppText>
          <AppText style={styles.text}>{ownWords(text)}</AppText>
        </FCard>
      ))}
      {isOwn ? <FeedbackForm {...writing} /> : null}
    </Section>
  );
}

function FeedbackForm({ id, busy, busyKey, run }: Writing) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const words = text.trim();
  const send = (type: FeedbackType, said: string) =>
    run({
      key: type,
      request: () => api.addLegalContractFeedback(id, { type, text: said }),
      proof: added(
        ({ feedbacks }) => feedbacks,
        { type, text: said },
        (kept, sent) => kept.type === sent.type && kept.text === sent.text,
      ),
    });
  const requestChange = async () => {
    // What was typed meanwhile hasn't been sent.
    if (await send('change_request', words)) setText((now) => (now === text ? '' : now));
  };
  return (
    <FCard style={styles.form}>
      <FormField
        hideLabel
        multiline
        label={t('legal.detail.feedback')}
        placeholder={t('legal.detail.feedbackPh')}
        value={text}
        onChange={setText}
      />
      <Button
        kind="tinted"
        accent={colors.systemOrange}
        label={t('legal.detail.requestChange')}
        busy={busyKey === 'change_request'}
        disabled={busy || !words}
        onPress={() => void requestChange()}
      />
      <Button
        accent={colors.systemIndigo}
        label={t('legal.detail.approveForSign')}
        busy={busyKey === 'approval'}
        disabled={busy}
        onPress={() => void send('approval', words || t('legal.detail.approvedDefault'))}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  author: { ...typography.footnote, color: colors.secondaryLabel },
  text: typography.subhead,
  form: { gap: spacing.sm },
});
