import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { checkBoxA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { failureText } from '../../core/failureText';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { SearchField } from '../../core/SearchField';
import { ProblemText } from '../../core/readOut';
import { colors, spacing, typography } from '../../core/theme';
import { useWrite } from '../../core/useWrite';
import { readAtPress } from '../../core/writeOnce';
import { Icon } from '../../platform/Icon';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { ColleagueRow } from './ColleagueRow';
import { createGroup, isBegun, NobodyHasKey, readGroups, type NewGroup } from './createGroup';
import { colleagueLabel, useCompanyColleagues } from './useCompanyColleagues';

export function CreateGroupScreen() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { query, setQuery, found } = useCompanyColleagues();
  const [name, setName] = useState('');
  /** In the order of their choice; they stay while a search leaves them out. */
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const ownId = sessionUserId(useAuth().user);
  const title = name.trim();
  const { create, creating, error } = useCreateGroup({ title, memberIds: chosen }, ownId);

  const toggle = (userId: string) =>
    setChosen((ids) =>
      ids.includes(userId) ? ids.filter((id) => id !== userId) : [...ids, userId],
    );

  return (
    <View style={styles.screen}>
      <ListScreen
        lead={{
          title: t('chat.newGroup'),
          subtitle: t('chat.newGroupSubtitle'),
          icon: 'people-outline',
        }}
        fixed={
          <>
            <FormField
              hideLabel
              label={t('chat.groupNamePlaceholder')}
              placeholder={t('chat.groupNamePlaceholder')}
              value={name}
              onChange={setName}
              disabled={creating}
            />
            <SearchField
              value={query}
              onChange={setQuery}
              placeholder={t('chat.searchColleagues')}
            />
            <AppText style={styles.count}>
              {t('chat.selectedMembers', { count: chosen.length })}
            </AppText>
          </>
        }
        list={found}
        keyOf={({ userId }) => userId}
        row={(colleague) => {
          const isChosen = chosen.includes(colleague.userId);
          return (
            <ColleagueRow
              name={colleagueLabel(colleague)}
              detail={colleague.workPlaceName}
              press={{
                ...checkBoxA11y(colleagueLabel(colleague), isChosen),
                disabled: creating,
                onPress: () => toggle(colleague.userId),
              }}
              end={
                <Icon
                  name={isChosen ? 'checkbox' : 'square-outline'}
                  size={22}
                  color={isChosen ? colors.systemGreen : colors.tertiaryLabel}
                />
              }
            />
          );
        }}
        empty={{ label: t('chat.noColleaguesTitle'), hint: t('chat.noColleagues') }}
      />
      <View style={[styles.footer, { paddingBottom: bottom + spacing.sm }]}>
        <ProblemText style={styles.error}>{error}</ProblemText>
        <Button
          label={t('chat.createGroup')}
          busy={creating}
          disabled={!title || !chosen.length || !ownId}
          onPress={() => void create()}
        />
      </View>
    </View>
  );
}

function useCreateGroup(group: NewGroup, ownId: string) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const { replaceWith } = useLeaveScreen();
  const [error, setError] = useState('');
  const groups = readAtPress(() => readGroups(group, ownId));
  const { busy: creating, write } = useWrite('chat groups', groups);

  const tellFailure = (failure: unknown) => {
    const text =
      failure instanceof NobodyHasKey
        ? t('chat.membersNeedCryptoSetup')
        : failureText(failure, t('chat.createGroupError'));
    // Who has gone elsewhere meanwhile reads it there.
    if (!navigation.isFocused()) return text;
    setError(text);
    return '';
  };
  const create = async () => {
    setError('');
    const begun = await write({
      onNewest: true,
      request: (known) => createGroup(group, ownId, known),
      proof: isBegun(group),
      failed: tellFailure,
    });
    if (begun) replaceWith('ChatRoom', { conversationId: begun.id, title: group.title });
  };
  return { create, creating, error };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  count: { ...typography.footnote, color: colors.secondaryLabel },
  footer: {
    gap: spacing.xs,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.screenPadding,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.separator,
  },
  error: { ...typography.footnote, color: colors.systemRed },
});
