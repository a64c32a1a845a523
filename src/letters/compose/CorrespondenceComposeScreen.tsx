import { useEffect } from 'react';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { colors } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { readLetter } from '../readLetter';
import { isDraft } from '../letter';
import { LetterForm } from './LetterForm';

const NOTHING_YET: Partial<LetterRecord> = {};

/** Writes a new letter, or goes on with a draft; a draft that can't be read can't be overwritten. */
export function CorrespondenceComposeScreen({ route }: ScreenProps<'CorrespondenceCompose'>) {
  const { t } = useTranslation();
  const { replaceWith } = useLeaveScreen();
  const { letterId, replyMode } = route.params ?? {};
  const letter = useLoad(async () => (letterId ? readLetter(letterId) : NOTHING_YET), {
    key: letterId,
    once: true,
  });
  const { data } = letter;
  const isReply = Boolean(replyMode || data?.parentLetterId);

  const isGone = Boolean(letterId && data && !isDraft(data));
  useEffect(() => {
    if (isGone) replaceWith('CorrespondenceDetail', { letterId: letterId! });
  }, [isGone, letterId, replaceWith]);

  return (
    <LoadedScreen
      isForm
      lead={{
        title: t(titleOf(isReply, letterId)),
        subtitle: t(isReply ? 'correspondence.replyComposeLead' : 'correspondence.composeLead'),
        accent: colors.systemTeal,
      }}
      loaded={isGone ? { ...letter, data: undefined } : letter}
      failed={t('correspondence.loadError')}
    >
      {(draft) => (
        <LetterForm key={letterId} letterId={letterId} letter={draft} isReply={isReply} />
      )}
    </LoadedScreen>
  );
}

function titleOf(isReply: boolean, letterId?: string) {
  if (isReply) return 'correspondence.replyCompose';
  return letterId ? 'correspondence.editDraft' : 'correspondence.compose';
}
