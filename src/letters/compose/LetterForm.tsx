import { useState } from 'react';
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
import { useDraft } from '../../core/useDraft';
import { useSend } from '../../core/useSend';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { outgoingLetter } from '../outgoingLetter';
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
  const form = useDraft(draftOf(letter), problemsOf(isReply));
  const [outgoing] = useState(() => outgoingLetter(letterId));
  const { busy, busyKey, send } = useSend();
  const { draft, change, field, check } = form;

  const sendLetter = async () => {
    if (!check()) return;
    const deliver = async () => {
      const id = await outgoing.send(payloadOf(draft, isReply));
      emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'send', id });
    };
    if (await send(deliver, { key: 'send', done: t('correspondence.sentMessage') })) goBack();
  };
  const saveDraft = async () => {
    const store = async () => {
      await outgoing.save(payloadOf(draft, isReply));
      emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'draft' });
    };
    if (await send(store, { key: 'save' })) returnTo('Correspondence');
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
