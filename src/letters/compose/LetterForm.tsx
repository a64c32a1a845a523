import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { AppEvent, emitAppEvent } from '../../core/events';
import { FieldFrame } from '../../core/FieldFrame';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { ownWords } from '../../core/ownWords';
import { colors, spacing, typography } from '../../core/theme';
import { useLastingDraft } from '../../core/useLastingDraft';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { useOutgoingLetter } from '../useOutgoingLetter';
import { draftOf, payloadOf, problemsOf } from './letterDraft';
import { LetterKind } from './LetterKind';
import { RecipientsField } from './RecipientsField';
import { ReferenceField } from './ReferenceField';

interface LetterFormProps {
  /** Of a stored draft. */
  letterId: string | undefined;
  letter: Partial<LetterRecord>;
  isReply: boolean;
}

export function LetterForm({ letterId, letter, isReply }: LetterFormProps) {
  const { t } = useTranslation();
  const { goBack, returnTo } = useLeaveScreen();
  const form = useLastingDraft(`letter ${letterId ?? ''}`, draftOf(letter), problemsOf(isReply));
  const { busy, busyKey, save, send } = useOutgoingLetter(form.tries, letterId);
  const { draft, change, field, check } = form;

  const sendLetter = async () => {
    const sent = check() && (await send(payloadOf(draft, isReply)));
    if (!sent) return;
    emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'send', id: sent.id });
    goBack();
  };
  const saveDraft = async () => {
    if (!(await save(payloadOf(draft, isReply)))) return;
    emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'draft' });
    returnTo('Correspondence');
  };

  const text = (
    <FormField
      multiline
      autoFocus={isReply}
      label={t('correspondence.body')}
      placeholder={t('correspondence.bodyPlaceholder')}
      {...field('body')}
    />
  );
  const recipients = (
    <>
      <RecipientsField
        label={t('correspondence.to')}
        addLabel={isReply ? undefined : t('correspondence.addRecipient')}
        others={draft.cc}
        {...field('to')}
      />
      <RecipientsField
        label={t('correspondence.cc')}
        addLabel={isReply ? undefined : t('correspondence.addCc')}
        others={draft.to}
        {...field('cc')}
      />
    </>
  );
  return (
    <View style={styles.content}>
      {isReply ? (
        <>
          {text}
          <FieldFrame label={t('correspondence.replyToLabel')}>
            <AppText style={styles.subject}>{ownWords(letter.subject) || '—'}</AppText>
          </FieldFrame>
          {recipients}
        </>
      ) : (
        <>
          <LetterKind draft={draft} change={change} />
          {recipients}
          <ReferenceField value={draft.reference} onChange={(reference) => change({ reference })} />
          {text}
        </>
      )}
      <Button
        accent={colors.systemTeal}
        label={t(isReply ? 'correspondence.replyButton' : 'correspondence.send')}
        busy={busyKey === 'send'}
        disabled={busy}
        onPress={() => void sendLetter()}
      />
      <Button
        kind="plain"
        label={t('correspondence.saveDraft')}
        busy={busyKey === 'save'}
        disabled={busy}
        onPress={() => void saveDraft()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  subject: { ...typography.callout, color: colors.secondaryLabel },
});
