import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { AppEvent, emitAppEvent } from '../../core/events';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import { useMainNavigation, type ScreenProps } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { changed } from '../../core/proofs';
import { Row } from '../../core/Row';
import { colors, spacing } from '../../core/theme';
import { useLoad, type Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { LetterRecord } from '../../gateway/endpoints/correspondence';
import { useAuth } from '../../session/AuthProvider';
import { canManageCorrespondence, isDraft, isSent } from '../letter';
import { readLetter } from '../readLetter';
import { LetterHead } from './LetterHead';
import { LetterText } from './LetterText';
import { ReplyPanel } from './ReplyPanel';
import { useReply, type Reply } from './useReply';

/** A pressed notification may put another letter here; a begun reply belongs to the former one. */
export function CorrespondenceDetailScreen({ route }: ScreenProps<'CorrespondenceDetail'>) {
  const { letterId } = route.params;
  return <LetterDetail key={letterId} letterId={letterId} />;
}

function LetterDetail({ letterId }: { letterId: string }) {
  const { t } = useTranslation();
  const { replaceWith } = useLeaveScreen();
  const letter = useLoad(() => readLetter(letterId), { once: true });
  const { data } = letter;

  const draft = data && isDraft(data) ? data : undefined;
  useEffect(() => {
    if (!draft) return;
    const replyMode = draft.parentLetterId ? { replyMode: true } : {};
    replaceWith('CorrespondenceCompose', { letterId, ...replyMode });
  }, [draft, letterId, replaceWith]);

  return (
    <LoadedScreen
      isForm
      lead={{
        title: t('correspondence.detailTitle'),
        subtitle: data && (data.letterNumber || t('correspondence.pendingNumber')),
        accent: colors.systemTeal,
      }}
      loaded={draft ? { ...letter, data: undefined } : letter}
    >
      {(shown) => <ReadLetter letter={shown} letterId={letterId} loaded={letter} />}
    </LoadedScreen>
  );
}

interface ReadLetterProps {
  letter: LetterRecord;
  letterId: string;
  loaded: Loaded<LetterRecord>;
}

function ReadLetter(props: ReadLetterProps) {
  const { letter, letterId, loaded } = props;
  const reply = useReply(letterId, loaded);
  return (
    <View style={styles.content}>
      <LetterHead letter={letter} />
      <Actions {...props} reply={reply} />
      {reply.isOpen ? <ReplyPanel reply={reply} /> : null}
      <LetterText letter={letter} />
    </View>
  );
}

interface ActionsProps extends ReadLetterProps {
  reply: Reply;
}

function Actions({ letter, letterId, loaded, reply }: ActionsProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const { write, busy } = useWrite(`number of letter ${letterId}`, loaded);
  const isManager = canManageCorrespondence(useAuth().user);
  const mayAssign = isManager && isSent(letter) && !letter.letterNumber;
  const canReply = isSent(letter) && !reply.isOpen;

  const assignNumber = async () => {
    const isAssigned = await write({
      request: () => api.assignCorrespondenceLetterNumber(letterId),
      proof: changed(
        (now) => now,
        ({ letterNumber }) => Boolean(letterNumber),
      ),
      done: t('correspondence.numberAssigned'),
    });
    if (isAssigned) emitAppEvent(AppEvent.CORRESPONDENCE, { action: 'assignNumber', id: letterId });
  };
  const replyButton = (kind: 'filled' | 'plain') => (
    <Button
      kind={kind}
      accent={colors.systemTeal}
      icon="arrow-undo-outline"
      label={t('correspondence.replyButton')}
      onPress={() => void reply.open()}
    />
  );
  return (
    <>
      <Row style={styles.actions}>
        {/* Alone it keeps its width, or a second press on "Reply" would land on it. */}
        <View style={mayAssign || canReply ? styles.action : null}>
          <Button
            kind="tinted"
            accent={colors.systemTeal}
            icon="print-outline"
            label={t('correspondence.print')}
            onPress={() => navigation.navigate('CorrespondencePrint', { letterId })}
          />
        </View>
        {mayAssign ? (
          <View style={styles.action}>
            <Button
              accent={colors.systemTeal}
              label={t('correspondence.assignNumber')}
              busy={busy}
              onPress={() => void assignNumber()}
            />
          </View>
        ) : canReply ? (
          <View style={styles.action}>{replyButton('filled')}</View>
        ) : null}
      </Row>
      {mayAssign && canReply ? replyButton('plain') : null}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  // Two long labels take a line each.
  actions: { flexWrap: 'wrap', gap: spacing.xs },
  action: { flexGrow: 1 },
});
