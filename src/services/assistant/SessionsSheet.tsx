/*
 * Lists the saved conversations in a sheet, with a search field and a button for a new chat. The
 * list, its failure and what is under way come from the `ChatState` passed in; only the search
 * text and the last pressed id are kept here. Pressing a row calls `onOpen`, and the sheet closes
 * if that resolves to true. Otherwise it stays open, with room for the reason above the list.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { SheetFrame } from '../../core/BottomSheet';
import { Button } from '../../core/Button';
import { FEmpty } from '../../core/cards';
import { failureText } from '../../core/failureText';
import { IconRow } from '../../core/IconRow';
import { useTranslation, type Translate } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { NotLoaded } from '../../core/LoadedPart';
import { ownText } from '../../core/ownText';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { matchesSearch } from '../../core/search';
import { SearchField } from '../../core/SearchField';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing, typography } from '../../core/theme';
import { isSameId } from '../../core/idOf';
import type { DataAssistantChatSession } from '../../gateway/endpoints/dataAssistant';
import type { ChatState } from './assistantChat';

interface SessionsProps {
  chat: ChatState;
  /** True once the conversation is on the screen. */
  onOpen: (id: string) => Promise<boolean>;
  onNewChat: () => void;
  onReload: () => Promise<void>;
  onClose: () => void;
}

/** The conversations so far, to go on with one or to begin another. */
export function SessionsSheet({ visible, ...sessions }: SessionsProps & { visible: boolean }) {
  // `onClose` goes to the frame and, with the other props, to `Sessions`, so dismissing the sheet
  // and opening a conversation end in the same call.
  return (
    <SheetFrame visible={visible} onClose={sessions.onClose}>
      <Sessions {...sessions} />
    </SheetFrame>
  );
}

/** Built anew with each opening: the next search starts empty. */
function Sessions({ chat, onOpen, onNewChat, onReload, onClose }: SessionsProps) {
  const { t } = useTranslation();
  const [query, setQuery] = useState('');
  // `busy` says that something is being opened but not which row, so the pressed id is kept to
  // place the spinner. It also keeps a failure from the chat out of the sheet until a row has been
  // pressed.
  const [openedId, setOpenedId] = useState<string>();
  const { sessions, sessionsFailure, busy, conversationId, failure } = chat;
  // Stays undefined until the sessions are loaded, which the list treats as empty. The empty part
  // then looks at `sessions` itself: undefined shows the loading state or its failure, `[]` says
  // there are no conversations, and three sessions without a match say that nothing was found.
  const found = sessions?.filter(({ _id, title, chatMode }) =>
    matchesSearch(query, title, chatMode, _id),
  );
  // The id is set before the wait, so the pressed row can show its spinner during it. Rows call
  // this with `void`, so nobody would handle a rejection: `onOpen` has to report failure by
  // resolving to false.
  const open = async (id: string) => {
    setOpenedId(id);
    if (await onOpen(id)) onClose();
  };
  // While anything is under way, all rows and the new chat button are locked, but only the pressed
  // row spins, and only for `opening`.
  return (
    <>
      <Row style={styles.head}>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('dataAssistant.sessionsTitle')}
        </AppText>
        <Button
          kind="plain"
          icon="add"
          label={t('dataAssistant.newChat')}
          disabled={busy !== undefined}
          onPress={onNewChat}
        />
      </Row>
      <SearchField
        value={query}
        onChange={setQuery}
        placeholder={t('dataAssistant.searchSessions')}
      />
      {openedId && failure !== undefined ? (
        <SoftBanner
          urgent
          icon="alert-circle-outline"
          color={colors.systemRed}
          text={failureText(failure, t('common.error'))}
        />
      ) : null}
      <FlatList
        data={found}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <IconRow
            icon="chatbubble-ellipses-outline"
            color={colors.systemIndigo}
            label={joinFacts(item.title, detailOf(item, t))}
            selected={isSameId(item._id, conversationId)}
            disabled={busy !== undefined}
            busy={busy === 'opening' && isSameId(item._id, openedId)}
            onPress={() => void open(item._id)}
            style={[styles.row, isSameId(item._id, conversationId) && styles.current]}
          >
            <View style={styles.texts}>
              <AppText numberOfLines={2} style={styles.name}>
                {ownWords(item.title || item._id)}
              </AppText>
              <AppText style={styles.detail}>{detailOf(item, t)}</AppText>
            </View>
          </IconRow>
        )}
        ListEmptyComponent={
          sessions ? (
            <FEmpty
              icon="chatbubbles-outline"
              accent={colors.systemIndigo}
              label={
                sessions.length
                  ? ownText(['چیزی پیدا نشد', 'Nothing found'])
                  : t('dataAssistant.noSessions')
              }
            />
          ) : (
            <NotLoaded loaded={{ error: sessionsFailure, refresh: onReload }} />
          )
        }
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
      />
    </>
  );
}

/**
 * Used for a row's label and for its visible second line, so the two agree. Without a pending
 * draft the second argument is a falsy value and not a text.
 */
const detailOf = (session: DataAssistantChatSession, t: Translate) =>
  joinFacts(modeText(session, t), session.hasPendingDraft && t('dataAssistant.draftPending'));

/**
 * The default value covers only a missing mode. A null or an unknown one falls through to the
 * `default` branch and reads as a query too.
 */
function modeText({ chatMode = 'query' }: DataAssistantChatSession, t: Translate): string {
  switch (chatMode) {
    // Named one by one so that an unexpected mode never becomes part of a text key, which would
    // have no translation.
    case 'create':
    case 'analysis':
      return t(`dataAssistant.mode.${chatMode}`);
    default:
      return t('dataAssistant.mode.query');
  }
}

/**
 * `row` has a transparent border so that `current` changes only its colour; a border on the
 * current row alone would shift its contents.
 */
const styles = StyleSheet.create({
  head: { justifyContent: 'space-between', gap: spacing.sm },
  title: { ...typography.headline, flexShrink: 1, fontWeight: '700' },
  // The same height whatever is found, or the field would move while one types.
  list: { flexGrow: 0, flexShrink: 1, flexBasis: 420 },
  row: { minHeight: 60, borderRadius: 14, borderWidth: 1, borderColor: 'transparent' },
  current: { borderColor: colors.systemIndigo },
  texts: { flex: 1 },
  name: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
