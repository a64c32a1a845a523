import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { navigateAppScreen } from '../../core/navigation/navigateAppScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { Row } from '../../core/Row';
import { spacing } from '../../core/theme';
import { unawaited } from '../../core/unawaited';
import { ensureChatIdentity } from '../encryption/identity';
import { ConversationRow } from './ConversationRow';
import { useChatPreviews } from './previewCache';
import { previewOf } from './previews';
import { useConversationList } from './useConversationList';

export function ChatsListScreen({ navigation }: ScreenProps<'Chats'>) {
  const { t } = useTranslation();
  const conversations = useConversationList();
  const previews = useChatPreviews();
  // Colleagues can't write to somebody whose key they don't have.
  useEffect(() => unawaited(ensureChatIdentity), []);
  return (
    <ListScreen
      lead={{
        title: t('chat.title'),
        subtitle: t('chat.headerSubtitle'),
        icon: 'chatbubbles-outline',
      }}
      list={conversations}
      keyOf={({ id }) => id}
      row={(conversation) => (
        <ConversationRow conversation={conversation} preview={previewOf(conversation, previews)} />
      )}
      empty={{ label: t('chat.emptyTitle'), hint: t('chat.emptySubtitle') }}
      top={
        <>
          <Row style={styles.toolbar}>
            <View style={styles.tool}>
              <Button
                kind="tinted"
                icon="create-outline"
                label={t('chat.newChat')}
                onPress={() => navigateAppScreen(navigation, 'NewChat')}
              />
            </View>
            <View style={styles.tool}>
              <Button
                kind="tinted"
                icon="people-outline"
                label={t('chat.newGroup')}
                onPress={() => navigateAppScreen(navigation, 'CreateGroup')}
              />
            </View>
          </Row>
          <Button
            kind="tinted"
            icon="call-outline"
            label={t('call.title')}
            onPress={() => navigateAppScreen(navigation, 'Call')}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  toolbar: { gap: spacing.sm },
  tool: { flex: 1 },
});
