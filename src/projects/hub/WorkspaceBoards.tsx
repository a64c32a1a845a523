/*
 * Shows the boards of one workspace as cards. A workspace that brings its own list has it drawn at
 * once; for one that doesn't, the gateway is asked, and asked again after each pull of the screen.
 * Both ways end in the same cards, which hand the pressed board to `onOpen`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FEmpty, FPill } from '../../core/cards';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import { ownWords } from '../../core/ownWords';
import { PressCard } from '../../core/PressCard';
import { Row } from '../../core/Row';
import { colors, spacing, tint, typography } from '../../core/theme';
import { useFormer } from '../../core/useFormer';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { PmBoardSummary, PmWorkspace } from '../../gateway/endpoints/projectManagement';
import type { Id } from '../../gateway/url';
import { Icon } from '../../platform/Icon';
import { accentOf, PM_ACCENT } from '../look';

interface BoardsProps {
  onOpen: (board: PmBoardSummary) => void;
}

interface WorkspaceBoardsProps extends BoardsProps {
  workspace?: PmWorkspace;
  /** How often the user has pulled the screen to refresh it. */
  pulls: number;
}

/** The boards as the workspace lists them, or as the gateway tells them of this one. */
export function WorkspaceBoards({ workspace, pulls, onOpen }: WorkspaceBoardsProps) {
  // An empty array is an answer too and shows the card for no boards; only a workspace without an
  // array is asked about. With no workspace there is no id to ask with, so that case ends in the
  // empty card as well.
  return !workspace || Array.isArray(workspace.boards) ? (
    <BoardCards boards={listOf(workspace?.boards)} onOpen={onOpen} />
  ) : (
    <AskedBoards workspaceId={workspace._id} pulls={pulls} onOpen={onOpen} />
  );
}

interface AskedBoardsProps extends BoardsProps {
  workspaceId: Id;
  pulls: number;
}

function AskedBoards({ workspaceId, pulls, onOpen }: AskedBoardsProps) {
  const { t } = useTranslation();
  // The load is keyed by `pulls` and not by `workspaceId`, so whoever renders this must build it
  // anew for another workspace, as the hub does with its `key`. Otherwise the boards of the former
  // one could stay.
  const boards = useFormer(
    useLoad(async () => listOf((await api.getPmWorkspace(workspaceId)).data?.boards), {
      key: pulls,
      once: true,
    }),
  );
  return (
    <LoadedPart loaded={boards} accent={PM_ACCENT} failed={t('projects.loadError')}>
      {(list) => <BoardCards boards={list} onOpen={onOpen} />}
    </LoadedPart>
  );
}

function BoardCards({ boards, onOpen }: BoardsProps & { boards: readonly PmBoardSummary[] }) {
  const { t } = useTranslation();
  if (boards.length === 0) {
    return (
      <FCard>
        <FEmpty icon="albums-outline" accent={PM_ACCENT} label={t('projects.noBoards')} />
      </FCard>
    );
  }
  // The cards come without a wrapper of their own, so the space between them is left to whatever
  // holds them.
  return boards.map((board) => (
    <BoardCard key={board._id} board={board} onPress={() => onOpen(board)} />
  ));
}

function BoardCard({ board, onPress }: { board: PmBoardSummary; onPress: () => void }) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const isExport = board.boardType === 'export';
  const color = accentOf(board);
  // With `||` an empty description gives way to the hint just as a missing one does. A board of
  // another type than 'export', or of none, gets the kanban hint.
  const about =
    board.description || t(isExport ? 'projects.exportBoardHint' : 'projects.kanbanBoardHint');
  // The label carries the whole of `about`, while the card itself cuts it after two lines.
  return (
    <PressCard label={`${board.name ?? ''}. ${about}`} onPress={onPress} style={styles.card}>
      <Row style={styles.row}>
        <View style={[styles.mark, { backgroundColor: tint(color) }]}>
          <Icon name="git-branch-outline" size={20} color={color} />
        </View>
        <View style={styles.texts}>
          <AppText style={styles.name}>{ownWords(board.name)}</AppText>
          <AppText numberOfLines={2} style={styles.about}>
            {ownWords(about)}
          </AppText>
        </View>
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </Row>
      {isExport ? <FPill label={t('projects.exportBoard')} color={color} /> : null}
    </PressCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  row: { gap: spacing.sm },
  mark: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  texts: { flex: 1 },
  name: { ...typography.headline, fontWeight: '700' },
  about: { ...typography.footnote, color: colors.secondaryLabel },
});
