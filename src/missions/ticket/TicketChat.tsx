/*
 * Renders the conversation of one mission's ticket, with a composer below it and the close action
 * in the sticky header. What it shows is worked out from the `ticket` load and the mission passed
 * in; its own state is only the typed text and the last error. Sending and closing go through the
 * same `write`, so they share one `busy` flag that disables both the field and the close chip.
 * Each write hands over a request, a proof that recognises its effect in the ticket, a failure
 * handler and the ticket to show for it. Failures end up in the banner under the title.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../core/Button';
import { FEmpty, FPill } from '../../core/cards';
import { Chip } from '../../core/Chip';
import { failureText } from '../../core/failureText';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import { added, changed } from '../../core/proofs';
import { Row } from '../../core/Row';
import { ScreenLead } from '../../core/ScreenLead';
import { ScreenStickyHeader } from '../../core/ScreenScrollLayout';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing } from '../../core/theme';
import { useLargeText } from '../../core/useLargeText';
import type { Loaded } from '../../core/useLoad';
import { unbroken } from '../../core/twoScripts';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { MissionRecord, MissionTicketRecord } from '../../gateway/endpoints/missions';
import { showAlert } from '../../platform/alert';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { TicketMessage } from './TicketMessage';

/**
 * Given to the field as its maxLength, so it applies to the raw text. `sendMessage` trims
 * afterwards, which means that spaces around the words use up room as well.
 */
const MESSAGE_LENGTH = 2000;

interface TicketChatProps {
  missionId: string;
  mission: MissionRecord;
  /**
   * Two empty states are told apart below: undefined data hides the subtitle and the close chip,
   * while null counts as loaded, with no messages in it.
   */
  ticket: Loaded<MissionTicketRecord | null>;
}

/** The conversation with the administration about one mission. */
export function TicketChat({ missionId, mission, ticket }: TicketChatProps) {
  const { t } = useTranslation();
  // The composer pads its bottom edge by this inset or by spacing.sm, whichever is larger, so a
  // phone without an inset still gets some space.
  const { bottom } = useSafeAreaInsets();
  const { user } = useAuth();
  const { busy, write } = useWrite(`mission ticket ${missionId}`, ticket);
  // Also decides whether the composer of a closed ticket stays on screen: any non-empty text keeps
  // it there, even though the send button is disabled by then.
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const scroller = useRef<ScrollView>(null);
  // The ref is null until the ScrollView has mounted, and the optional call simply does nothing
  // then.
  const showNewest = () => scroller.current?.scrollToEnd();

  const messages = listOf(ticket.data?.messages);
  const isClosed = ticket.data?.status === 'closed';
  // A loaded null ticket passes too: null is not undefined and has no 'closed' status, so a
  // mission IN_PROGRESS without a ticket offers the chip. With any other mission status the chip
  // is hidden.
  const canClose = mission.status === 'IN_PROGRESS' && ticket.data !== undefined && !isClosed;
  const closed = t('missionDetail.ticketClosed');

  // Takes its arguments in two steps: each action fixes its own fallback text first, and `write`
  // supplies the failure later. The resulting text goes into the banner state, and `write` gets an
  // empty string back.
  const showError = (fallback: string) => (failure: unknown) => {
    setError(failureText(failure, fallback));
    return '';
  };
  // The text is trimmed once, and that same `body` goes into the request, the proof and the shown
  // message. Trimming it separately in one of them could make the proof miss the message that was
  // sent.
  const sendMessage = async () => {
    const body = text.trim();
    setError('');
    const isSent = await write({
      key: 'message',
      // The proof after this request compares the sender as well as the text, because a colleague
      // may have written the very same words.
      request: () => api.addMissionTicketMessage(missionId, body),
      proof: added(
        (now) => now?.messages,
        body,
        (message) => message.body === body && idOf(message.fromUserId) === sessionUserId(user),
      ),
      failed: showError(t('missionTicket.sendError')),
      // Appends the message with the phone's own time and no `_id`, so the list below keys it by
      // `createdAt`. Spreading a null `now` gives an empty object, which lets this work for the
      // first message of a mission without a ticket too.
      show: (now) => ({
        ...now,
        messages: [
          ...listOf(now?.messages),
          { fromUserId: user, body, createdAt: new Date().toISOString() },
        ],
      }),
    });
    // The field is emptied only after a successful write; otherwise the words stay there for
    // another try.
    if (isSent) setText('');
  };
  // Works like `sendMessage`, except that its proof looks for a changed status instead of an added
  // item.
  const closeTicket = async () => {
    const isDone = await write({
      key: 'close',
      request: () => api.closeMissionTicket(missionId),
      proof: changed(
        (now) => now ?? undefined,
        ({ status }) => status === 'closed',
      ),
      failed: showError(t('missionTicket.closeError')),
      // Keeps the messages and replaces only the status. That makes `isClosed` true, so the chip
      // gives way to the pill and the send button is disabled.
      show: (now) => ({ ...now, status: 'closed' }),
    });
    // An older error stays visible while the closing runs and goes only on success, whereas
    // `sendMessage` clears it before it starts.
    if (isDone) setError('');
  };
  // Nothing is sent before the destructive button is pressed. Its handler starts `closeTicket`
  // without waiting, as `closeTicket` reports failures through the banner.
  const askToClose = () =>
    showAlert(t('missionTicket.closeTicket'), t('missionTicket.closeConfirm'), [
      { text: t('missionDetail.cancel'), style: 'cancel' },
      { text: t('missionTicket.close'), style: 'destructive', onPress: () => void closeTicket() },
    ]);

  const isLarge = useLargeText();
  return (
    <View style={styles.screen}>
      <ScreenStickyHeader>
        <ScreenLead
          // The messages need the room.
          oneLine={isLarge}
          title={t('missionTicket.chatTitle', {
            mission: unbroken(mission.missionNumber || t('nav.missions')),
            city: mission.city,
          })}
          subtitle={
            ticket.data === undefined
              ? undefined
              : `${messages.length} پیام ${isClosed ? `• ${closed}` : ''}`.trim()
          }
          accent={colors.systemBlue}
        />
        {canClose || isClosed ? (
          <Row style={styles.state}>
            {isClosed ? (
              <FPill label={closed} color={colors.tertiaryLabel} />
            ) : (
              <Chip
                label={t('missionTicket.closeTicket')}
                active={false}
                disabled={busy}
                onPress={askToClose}
              />
            )}
          </Row>
        ) : null}
        {error ? (
          <View style={styles.error}>
            <SoftBanner urgent icon="alert-circle" color={colors.systemRed} text={error} />
          </View>
        ) : null}
      </ScreenStickyHeader>
      <ScrollView
        ref={scroller}
        style={styles.list}
        contentContainerStyle={styles.messages}
        keyboardShouldPersistTaps="handled"
        // Also when the keyboard takes a part of it.
        onLayout={showNewest}
        onContentSizeChange={showNewest}
      >
        <LoadedPart loaded={ticket} accent={colors.systemBlue}>
          {() =>
            messages.length > 0 ? (
              messages.map((message, index) => (
                <TicketMessage key={message._id ?? message.createdAt ?? index} message={message} />
              ))
            ) : (
              <FEmpty icon="chatbubbles-outline" label={t('missionDetail.noMessagesYet')} />
            )
          }
        </LoadedPart>
      </ScrollView>
      {/* What was typed before a colleague closed it isn't taken away. */}
      {isClosed && !text ? null : (
        <Row style={[styles.composer, { paddingBottom: Math.max(spacing.sm, bottom) }]}>
          <View style={styles.field}>
            <FormField
              multiline
              hideLabel
              label={t('missionTicket.messagePlaceholder')}
              placeholder={t('missionTicket.messagePlaceholder')}
              maxLength={MESSAGE_LENGTH}
              value={text}
              onChange={setText}
              disabled={busy}
              style={styles.input}
            />
          </View>
          <Button
            label={t('missionTicket.sendButton')}
            accent={colors.systemBlue}
            disabled={isClosed || !text.trim()}
            busy={busy}
            onPress={() => void sendMessage()}
          />
        </Row>
      )}
    </View>
  );
}

/**
 * In `messages`, flexGrow with centred content puts a short thread or the empty notice in the
 * middle, while a long thread outgrows the list and scrolls. The input stays between 50 and 130
 * high, so a long draft can't push the thread off the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  state: { justifyContent: 'flex-end', paddingBottom: spacing.sm },
  error: { paddingBottom: spacing.sm },
  list: { flex: 1 },
  messages: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.screenPadding,
  },
  composer: {
    alignItems: 'flex-end',
    gap: spacing.xs,
    paddingHorizontal: spacing.screenPadding,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  field: { flex: 1 },
  input: { minHeight: 50, maxHeight: 130 },
});
