/*
 * Shows the chosen workspace with its boards, the way to the export licences, and a bell with the
 * number of unread notifications. The unread count and the workspaces are loaded apart, so one can
 * fail without the other. The choice is made from the loaded list and decides which boards appear
 * below. Pulling the screen asks for both again and then has the boards follow, while reading the
 * notifications sets the bell back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionRow } from '../../core/ActionRow';
import { ChoiceSheet } from '../../core/ChoiceSheet';
import { FSection } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { LoadedScreen } from '../../core/LoadedScreen';
import { SHOW_PROJECTS_IN_APP } from '../../core/moduleChannels';
import { HiddenModule } from '../../core/navigation/HiddenModule';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { RowCard } from '../../core/RowCard';
import { colors, spacing } from '../../core/theme';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { Icon } from '../../platform/Icon';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { PM_ACCENT } from '../look';
import { fetchPmUnreadCount } from '../notifications';
import { useChosen } from '../useChosen';
import { ProjectNotifications } from './ProjectNotifications';
import { WorkspaceBoards } from './WorkspaceBoards';

/**
 * `Hub` is a component of its own so that its hooks, and the requests they start, don't run at all
 * while the module is hidden.
 */
export const ProjectsScreen = (props: ScreenProps<'Projects'>) =>
  SHOW_PROJECTS_IN_APP ? <Hub {...props} /> : <HiddenModule />;

const readWorkspaces = async () => listOf((await api.getPmWorkspaces()).data);

/** The workspaces with their boards, and what is new on them. */
function Hub({ navigation }: ScreenProps<'Projects'>) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const unread = useLoad(fetchPmUnreadCount, { forgetOnFailure: true });
  const workspaces = useLoad(readWorkspaces, { once: true });
  const { data: list } = workspaces;
  const { chosen, choose } = useChosen(list);
  // Export licences are in reach although the workspaces can't be read.
  const loaded = useAllLoaded([workspaces], []);
  // A counter and not a flag: it is the key of the boards' own load, so each pull has to give a
  // value that wasn't there before.
  const [pulls, setPulls] = useState(0);
  // One state for both sheets, so that they can't be open at the same time; undefined means that
  // neither is.
  const [sheet, setSheet] = useState<'workspaces' | 'notifications'>();
  const closeSheet = () => setSheet(undefined);

  const refresh = async () => {
    // Not awaited: a slow count must not hold up the pull, which lasts as long as the workspaces
    // take.
    void unread.refresh();
    await workspaces.refresh();
    // Only after the workspaces are back, so that boards asked for separately are loaded for the
    // list that is then in hand. The updater form counts right even if two pulls overlap.
    setPulls((before) => before + 1);
  };

  return (
    <>
      <LoadedScreen
        lead={{
          title: t('projects.title'),
          subtitle: t('projects.hubSubtitle'),
          icon: 'grid-outline',
          accent: PM_ACCENT,
          actionIcon: 'notifications-outline',
          actionVariant: 'outline',
          actionBadge: unread.data,
          actionAccessibilityLabel: t('projects.notifications'),
          onActionPress: () => setSheet('notifications'),
        }}
        loaded={{ ...loaded, refresh }}
        failed={t('projects.loadError')}
      >
        {() => {
          // A chosen workspace without a name shows an empty title; the text for no workspaces is
          // kept for when none is chosen. With a single workspace the row can't be pressed and has
          // no chevron, as there is nothing to choose.
          const name = chosen ? (chosen.name ?? '') : t('projects.noWorkspaces');
          // While there is no list, the workspace row and the boards are left out and the licence
          // row stands alone. The boards carry the workspace's id as their `key`, so choosing
          // another one builds them anew and no board of the former workspace remains.
          return (
            <View style={styles.content}>
              {list ? (
                <>
                  <RowCard>
                    <ActionRow
                      icon="business-outline"
                      color={PM_ACCENT}
                      title={ownWords(name)}
                      detail={t('projects.workspaces')}
                      label={`${t('projects.workspaces')}: ${ownWords(name)}`}
                      onPress={list.length > 1 ? () => setSheet('workspaces') : undefined}
                    >
                      {list.length > 1 ? (
                        <Icon name="chevron-down" size={18} color={colors.tertiaryLabel} />
                      ) : null}
                    </ActionRow>
                  </RowCard>
                  <FSection
                    compact
                    title={t('projects.boardsInWorkspace')}
                    style={styles.section}
                  />
                  <WorkspaceBoards
                    key={chosen?._id}
                    workspace={chosen}
                    pulls={pulls}
                    onOpen={({ _id, name: boardName, boardType }) =>
                      navigation.navigate('ProjectBoard', {
                        boardId: String(_id),
                        boardName,
                        boardType,
                      })
                    }
                  />
                </>
              ) : null}
              <RowCard>
                <ActionRow
                  icon="medkit-outline"
                  color={PM_ACCENT}
                  title={t('projects.vetLicense')}
                  onPress={() => navigation.navigate('ExportLicense')}
                >
                  <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
                </ActionRow>
              </RowCard>
              <ChoiceSheet
                visible={sheet === 'workspaces'}
                onClose={closeSheet}
                title={t('projects.selectWorkspace')}
                choices={(list ?? []).map((one) => ({
                  id: String(one._id),
                  label: one.name ?? '',
                }))}
                chosen={String(chosen?._id)}
                onChoose={choose}
              />
            </View>
          );
        }}
      </LoadedScreen>
      <ProjectNotifications
        visible={sheet === 'notifications'}
        onClose={closeSheet}
        onRead={() => {
          // The badge empties at once, without waiting for the gateway. The reload after it puts
          // the count right if more has come in meanwhile or some are still unread there.
          unread.setData(() => 0);
          void unread.reload();
        }}
        onOpenCard={(card) => navigation.navigate('ProjectCard', card)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  section: { marginBottom: 0 },
});
