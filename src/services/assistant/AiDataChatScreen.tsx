/*
 * Draws the assistant chat: mode and domain chips on top, then failure banners, the lines of the
 * conversation, and at the foot a pending draft above the text field. The object from
 * `createAssistantChat` holds the conversation; the screen subscribes to its state, draws each new
 * one, and hands presses back as calls. Only the typed text and whether the sessions sheet is open
 * are kept here. Loading starts on mount, and `chat.leave` runs on unmount.
 */
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { FlatList, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../../core/AppText';
import { ChipRow } from '../../core/Chip';
import { FEmpty } from '../../core/cards';
import { Composer } from '../../core/Composer';
import { failureText } from '../../core/failureText';
import { HeadButton } from '../../core/HeadButton';
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { Row } from '../../core/Row';
import { ScreenShell } from '../../core/ScreenShell';
import { ScreenStickyHeader } from '../../core/ScreenScrollLayout';
import { SoftBanner } from '../../core/SoftBanner';
import { ownWords } from '../../core/ownWords';
import { colors, spacing, tinted, typography } from '../../core/theme';
import type { ChatMode } from '../../gateway/endpoints/dataAssistant';
import { AnswerLine } from './AnswerLine';
import { createAssistantChat } from './assistantChat';
import type { ChatLine } from './chatLines';
import { ConfirmCard } from './ConfirmCard';
import { ALL_DOMAINS, domainChoices } from './domains';
import { SessionsSheet } from './SessionsSheet';

export function AiDataChatScreen({ route }: ScreenProps<'AiDataChat'>) {
  // The screen can be opened without parameters; all three are then undefined.
  const { mode: startMode, from, dataset } = route.params ?? {};
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // The state keeps one chat for the life of the screen. A `startMode` that changes later does not
  // reach it.
  const [chat] = useState(() => createAssistantChat(startMode));
  // Both functions are passed without their object, so they must not rely on `this`. `state` has
  // to return the same object until something changes, or React would keep rendering.
  const now = useSyncExternalStore(chat.subscribe, chat.state);
  const [typed, setTyped] = useState('');
  const [showsSessions, setShowsSessions] = useState(false);
  useEffect(() => {
    // `leave` is handed to React as the cleanup. Since `chat` stays the same object, this pair
    // belongs to mount and unmount, not to single renders.
    chat.load();
    return chat.leave;
  }, [chat]);

  const { capabilities, busy, draft, conversationId, failure } = now;
  // Anything under way locks the chips and the draft's buttons. The value of `busy` matters as
  // well: only `answering` gives the composer a stop action, and only `confirming` marks the
  // card's button as busy. The card is also locked while its draft is being cancelled or no
  // conversation id is known.
  const isBusy = busy !== undefined;
  // Capabilities come from the chat's state, so the `create` chip can appear or go after the first
  // render.
  const modes: ChatMode[] = capabilities.aiWriteEnabled
    ? ['query', 'create', 'analysis']
    : ['query', 'analysis'];
  // With no domains the whole row is left out, the choice of all domains included.
  const domains = domainChoices(capabilities);
  // Serves the header and the sheet alike; where the sheet is already closed, hiding it changes
  // nothing.
  const startNewChat = () => {
    chat.newChat();
    setShowsSessions(false);
  };
  const send = () => {
    // Clearing the field first loses nothing, because `typed` keeps this render's value: with `How
    // many?` in the field, the field empties and `chat.send` still gets `How many?`.
    setTyped('');
    void chat.send(typed, { from, dataset });
  };

  return (
    <ScreenShell>
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <ScreenStickyHeader style={styles.header}>
          <Row style={styles.bar}>
            <HeadButton
              icon="menu"
              label={t('dataAssistant.sessionsTitle')}
              onPress={() => setShowsSessions(true)}
            />
            <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
              {t('dataAssistant.title')}
            </AppText>
            <HeadButton icon="add" label={t('dataAssistant.newChat')} onPress={startNewChat} />
          </Row>
          <ChipRow
            choices={modes.map((id) => ({ id, label: t(`dataAssistant.mode.${id}`) }))}
            chosen={now.mode}
            onChoose={chat.chooseMode}
            disabled={isBusy}
          />
          {domains.length > 0 ? (
            <ChipRow
              choices={[{ id: ALL_DOMAINS, label: t('dataAssistant.domainAll') }, ...domains]}
              chosen={now.domainScope}
              onChoose={chat.chooseDomain}
              disabled={isBusy}
            />
          ) : null}
          {from ? (
            <AppText style={styles.from}>{t('dataAssistant.contextFrom', { from })}</AppText>
          ) : null}
        </ScreenStickyHeader>
        {now.capabilitiesFailure === undefined ? null : (
          <View style={styles.failure}>
            <SoftBanner
              icon="cloud-offline-outline"
              color={colors.systemRed}
              text={failureText(now.capabilitiesFailure, t('common.error'))}
              action={{ label: t('common.retry'), onPress: () => void chat.loadCapabilities() }}
            />
          </View>
        )}
        {failure === undefined ? null : (
          <View style={styles.failure}>
            <SoftBanner
              urgent
              icon="alert-circle-outline"
              color={colors.systemRed}
              text={failureText(failure, t('dataAssistant.streamError'))}
            />
          </View>
        )}
        <Lines lines={now.lines} />
        <View style={[styles.foot, { paddingBottom: bottom + spacing.xs }]}>
          {draft ? (
            <ConfirmCard
              draft={draft}
              onConfirm={() => void chat.confirm()}
              onCancel={() => void chat.cancel()}
              confirming={busy === 'confirming'}
              disabled={isBusy || Boolean(draft.cancelling) || !conversationId}
            />
          ) : null}
          <Composer
            draft={typed}
            onChange={setTyped}
            onSend={send}
            sending={isBusy}
            onStop={busy === 'answering' ? chat.stop : undefined}
            placeholder={t('dataAssistant.placeholder')}
          />
        </View>
      </KeyboardAvoidingView>
      <SessionsSheet
        visible={showsSessions}
        chat={now}
        onOpen={chat.open}
        onNewChat={startNewChat}
        onReload={chat.loadSessions}
        onClose={() => setShowsSessions(false)}
      />
    </ScreenShell>
  );
}

/**
 * An inverted list puts offset 0 at the bottom, so the data has to run from newest to oldest for
 * the conversation to read downwards.
 */
function Lines({ lines }: { lines: readonly ChatLine[] }) {
  const { t } = useTranslation();
  const list = useRef<FlatList<ChatLine>>(null);
  // Drawn from its end, which stays in sight while an answer grows.
  const newestFirst = useMemo(() => [...lines].reverse(), [lines]);
  // Each new `lines` array brings the newest line back into sight, even if the user had scrolled
  // away from it.
  useEffect(() => {
    // The scroll waits for the next frame, when the new lines have been handed to the list. The
    // list may be missing by then, as it is while there are no lines, hence the optional call.
    const frame = requestAnimationFrame(() =>
      list.current?.scrollToOffset({ offset: 0, animated: false }),
    );
    // A newer `lines` or an unmount drops the scroll still waiting, so no more than one is queued.
    return () => cancelAnimationFrame(frame);
  }, [lines]);
  // Must stay below the hooks: React needs the same hooks in each render, with or without lines.
  if (lines.length === 0) {
    return (
      <View style={styles.empty}>
        <FEmpty
          icon="sparkles-outline"
          accent={colors.systemIndigo}
          label={t('home.smartAssistantDesc')}
        />
      </View>
    );
  }
  // Keys come from the lines and not from positions. In reversed data each new line shifts all
  // indices, and index keys would tie rows to the wrong lines.
  return (
    <FlatList
      ref={list}
      inverted
      data={newestFirst}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) =>
        item.role === 'user' ? <Question text={item.content} /> : <AnswerLine line={item} />
      }
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.lines}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * The bubble sits at the end of its row and takes at most 82% of the width, so a long question
 * wraps within it.
 */
function Question({ text }: { text: string }) {
  return (
    <Row style={styles.questionRow}>
      <View style={styles.question}>
        <AppText style={styles.questionText}>{ownWords(text)}</AppText>
      </View>
    </Row>
  );
}

/**
 * `lines` takes the height that is left over, while `foot` may shrink, which lets a tall draft
 * card give way when the keyboard leaves little room.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { gap: spacing.xs, paddingBottom: spacing.xs },
  bar: { gap: spacing.sm, paddingTop: spacing.sm },
  title: { ...typography.title3, flex: 1, textAlign: 'center' },
  from: { ...typography.footnote, color: colors.secondaryLabel },
  failure: { paddingTop: spacing.sm, paddingHorizontal: spacing.md },
  empty: { flex: 1, justifyContent: 'center' },
  lines: { flex: 1 },
  content: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
  questionRow: { justifyContent: 'flex-end', paddingVertical: spacing.xs },
  question: {
    maxWidth: '82%',
    paddingHorizontal: 14,
    paddingVertical: spacing.xs,
    borderRadius: 18,
    borderWidth: 1,
    ...tinted(colors.systemGreen),
  },
  questionText: typography.callout,
  foot: { flexShrink: 1, gap: spacing.xs, paddingHorizontal: spacing.md, paddingTop: spacing.xs },
});
