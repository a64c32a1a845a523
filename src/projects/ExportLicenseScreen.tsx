/*
 * Shows the licence figures of one export board at a time. The workspaces are read and reduced to
 * their export boards, one of which is the chosen one; pressing a card in the sideways strip
 * chooses another. The chosen board's id, as a string, goes down to the inventory part, which
 * reads that board's figures and hands them to the panel together with the licence form. After an
 * update the panel asks for the inventory again, while the list of boards is left as it is.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard, FEmpty, FSection } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { NotLoaded } from '../core/LoadedPart';
import { LoadedScreen } from '../core/LoadedScreen';
import { ownWords } from '../core/ownWords';
import { PressCard } from '../core/PressCard';
import { SidewaysScroll } from '../core/SidewaysScroll';
import { colors, spacing, tinted, typography } from '../core/theme';
import { useFormer } from '../core/useFormer';
import { useLoad } from '../core/useLoad';
import { api } from '../gateway/api';
import { collectExportBoards, type ExportBoard } from './exportBoards';
import { ExportInventoryPanel } from './ExportInventoryPanel';
import { readInventory } from './licenses';
import { PM_ACCENT } from './look';
import { turnsOf } from './turns';
import { useChosen } from './useChosen';
import { useLicenseForm } from './useLicenseForm';

const readExportBoards = async () => collectExportBoards((await api.getPmWorkspaces()).data);

export function ExportLicenseScreen() {
  const { t } = useTranslation();
  const boards = useLoad(readExportBoards, { once: true });
  // The cards below are marked by identity, `board === chosen`, so `chosen` has to be the very
  // object from the loaded list and not a copy of it. Choosing goes by the id as a string.
  const { chosen, choose } = useChosen(boards.data);
  return (
    <LoadedScreen
      lead={{
        title: t('export.licenseScreenTitle'),
        subtitle: t('export.licenseScreenSubtitle'),
        icon: 'medkit-outline',
        accent: PM_ACCENT,
      }}
      loaded={boards}
      failed={t('projects.loadError')}
    >
      {(list) => {
        // Without a chosen board there is no id to read an inventory for, so this has to return
        // before `BoardInventory` is reached.
        if (!chosen) {
          return (
            <FCard style={styles.empty}>
              <FEmpty icon="albums-outline" accent={PM_ACCENT} label={t('export.noExportBoards')} />
            </FCard>
          );
        }
        return (
          <View style={styles.content}>
            <FSection compact title={t('export.selectBoard')} />
            <SidewaysScroll style={styles.boards} contentContainerStyle={styles.boardRow}>
              {list.map((board) => (
                <BoardChoice
                  key={board._id}
                  board={board}
                  chosen={board === chosen}
                  onPress={() => choose(String(board._id))}
                />
              ))}
            </SidewaysScroll>
            <BoardInventory boardId={String(chosen._id)} />
          </View>
        );
      }}
    </LoadedScreen>
  );
}

interface BoardChoiceProps {
  board: ExportBoard;
  chosen: boolean;
  onPress: () => void;
}

function BoardChoice({ board, chosen, onPress }: BoardChoiceProps) {
  const { name, workspaceName } = board;
  // The spoken label leaves out whichever name is empty: "Trout" in "Exports" is read as "Trout.
  // Exports", and without a workspace name as just "Trout".
  return (
    <PressCard
      label={[name, workspaceName].filter(Boolean).join('. ')}
      selected={chosen}
      onPress={onPress}
      style={[styles.board, chosen && tinted(PM_ACCENT)]}
    >
      <AppText style={[styles.name, chosen && { color: PM_ACCENT }]}>{ownWords(name)}</AppText>
      {workspaceName ? <AppText style={styles.workspace}>{ownWords(workspaceName)}</AppText> : null}
    </PressCard>
  );
}

/** The figures of the former board stay until those of the new one are there. */
function BoardInventory({ boardId }: { boardId: string }) {
  const { t } = useTranslation();
  const license = useLicenseForm(boardId);
  // The read waits its turn in what `turnsOf` keeps for this board id, and the id is also the
  // load's key, so another board means another read.
  const inventory = useFormer(
    useLoad(() => turnsOf(boardId).read(() => readInventory(boardId)), {
      key: boardId,
      once: true,
      forgetOnFailure: true,
    }),
  );
  // The panel is drawn even while there are no figures, with `undefined` for its inventory; the
  // notice then stands above it and does not replace it.
  return (
    <>
      {inventory.data === undefined ? (
        <NotLoaded loaded={inventory} accent={PM_ACCENT} failed={t('projects.loadError')} />
      ) : null}
      <ExportInventoryPanel
        inventory={inventory.data}
        license={license}
        onUpdated={() => void inventory.reload()}
      />
    </>
  );
}

/**
 * The strip's negative margin and its row's padding are the same size. Cards can so scroll to the
 * screen's edges while the first one still lines up with the content; change one and the other
 * must follow.
 */
const styles = StyleSheet.create({
  empty: { marginTop: spacing.md },
  content: { gap: spacing.sm, paddingTop: spacing.md },
  boards: { flexGrow: 0, marginHorizontal: -spacing.screenPadding },
  boardRow: { flexGrow: 1, gap: spacing.xs, paddingHorizontal: spacing.screenPadding },
  board: { minHeight: spacing.minTouchTarget, padding: 10, borderRadius: 14 },
  name: { ...typography.subhead, fontWeight: '600' },
  workspace: { ...typography.caption1, color: colors.secondaryLabel },
});
