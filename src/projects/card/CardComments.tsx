/*
 * Shows the comments of a card above a composer, and sends what is typed there. A send goes
 * through write and, inside it, through inTurn; its result reaches the parent by onAdded, and the
 * parent owns the list, so nothing is added to it here. The typed text is state of the component
 * and outlives a hidden tab as long as the component stays mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FEmpty } from '../../core/cards';
import { Composer } from '../../core/Composer';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { added } from '../../core/proofs';
import { Row } from '../../core/Row';
import { colors, spacing, tint, typography } from '../../core/theme';
import { useWrite } from '../../core/useWrite';
import type { Source } from '../../core/writeOnce';
import { api } from '../../gateway/api';
import type { PmComment } from '../../gateway/endpoints/projectManagement';
import type { Id } from '../../gateway/url';
import { useAuth } from '../../session/AuthProvider';
import { PM_ACCENT } from '../look';
import type { InTurn } from '../turns';
import type { StoredCard } from './storedCard';

interface CardCommentsProps {
  visible: boolean;
  cardId: Id;
  comments: readonly PmComment[];
  /** The card, read apart from its forms. */
  stored: Source<StoredCard>;
  inTurn: InTurn;
  onAdded: (comment: PmComment) => void;
}

export function CardComments({
  visible,
  cardId,
  comments,
  stored,
  inTurn,
  onAdded,
}: CardCommentsProps) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState('');
  const { busy, write } = useWrite(`comments of card ${cardId}`, stored);
  // isOwn counts a comment as the user's own unless both names are known and differ: with a name
  // missing on either side, the body alone has to match.
  const { user: me } = useAuth();
  // A colleague may have answered in the same words.
  const isOwn = ({ user }: PmComment) => !me?.name || !user?.name || user.name === me.name;
  // Stands below the hooks, since React needs them called in the same order whether the tab is
  // visible or not.
  if (!visible) return null;

  const submit = async () => {
    // Blanks around the text are dropped, and blanks alone send nothing. The proof below compares
    // with this same trimmed body.
    const body = typed.trim();
    if (!body) return;
    const sent = await write({
      request: () => inTurn(() => api.createPmComment(cardId, { body })),
      proof: added(
        (now) => now.comments,
        { body },
        (one) => one.body === body && isOwn(one),
      ),
    });
    // Without a result the draft stays in the composer, to be sent again.
    if (!sent) return;
    // A result without answer data still gives a comment, put together from the returned id, the
    // body and the user.
    onAdded(sent.answer?.data ?? { _id: sent.id, body, user: me ?? undefined });
    // Clears only the text that was sent: if "Yes" went out and the field holds "Yes, but" by now,
    // the new text stays.
    setTyped((now) => (now === typed ? '' : now));
  };

  return (
    <FCard style={styles.card}>
      {comments.length === 0 ? (
        <FEmpty
          icon="chatbubble-ellipses-outline"
          accent={PM_ACCENT}
          label={t('projects.noComments')}
        />
      ) : null}
      {comments.map((comment) => (
        <Comment key={comment._id} comment={comment} />
      ))}
      <Composer
        draft={typed}
        onChange={setTyped}
        onSend={() => void submit()}
        sending={busy}
        writeOn
        placeholder={t('projects.commentPlaceholder')}
      />
    </FCard>
  );
}

function Comment({ comment: { body, user } }: { comment: PmComment }) {
  // An empty name gives way to the email as a missing one does. With neither, the mark shows '?'
  // and the name a dash. Array.from splits by code points, so a first character made of two UTF-16
  // units is not cut in half.
  const author = user?.name || user?.email || '';
  return (
    <Row style={styles.comment}>
      <View aria-hidden style={styles.mark}>
        <AppText style={styles.letter}>{Array.from(author)[0] ?? '?'}</AppText>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.author}>{ownWords(author) || '—'}</AppText>
        <AppText style={styles.body}>{ownWords(body)}</AppText>
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  comment: { alignItems: 'flex-start', gap: spacing.sm },
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: tint(PM_ACCENT),
  },
  letter: { ...typography.subhead, fontWeight: '700', color: PM_ACCENT },
  texts: { flex: 1 },
  author: { ...typography.footnote, color: colors.secondaryLabel },
  body: typography.subhead,
});
