import { useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { idOf, isSameId } from '../../core/idOf';
import { spacing } from '../../core/theme';
import type { ChatMessage, ConversationRecord } from '../../gateway/endpoints/messaging';
import type { ConversationKeys } from '../encryption/envelope';
import { MessageRow } from './MessageRow';

interface MessageListProps {
  /** Oldest first. */
  messages: readonly ChatMessage[];
  messageKeys: ConversationKeys;
  ownId: string;
  /** The names of a group's members by their ids; absent where two write. */
  names?: ReadonlyMap<string, string>;
}

export function MessageList({ messages, messageKeys, ownId, names }: MessageListProps) {
  const list = useRef<FlatList<ChatMessage>>(null);
  // Drawn from its end: that is what people came for, however long it is.
  const newestFirst = useMemo(() => [...messages].reverse(), [messages]);
  const newestId = newestFirst[0]?.id;
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: true }), [newestId]);
  return (
    <FlatList
      ref={list}
      inverted
      data={newestFirst}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => {
        const isOwn = isSameId(item.senderId, ownId);
        return (
          <MessageRow
            message={item}
            messageKeys={messageKeys}
            isOwn={isOwn}
            sender={names && !isOwn ? item.senderName || names.get(idOf(item.senderId)) : undefined}
          />
        );
      }}
      initialNumToRender={15}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

/** The name, or the id of a member without one. */
export function memberNames({ members, memberSummaries }: ConversationRecord) {
  const people = members ?? memberSummaries ?? [];
  return new Map(people.map(({ userId, name }) => [String(userId), name || String(userId)]));
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
});
