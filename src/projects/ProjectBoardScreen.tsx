/*
 * Puts a project board together from its parts and decides which of them is in view. `useBoard`
 * holds the loaded data, the drafts and the requests; this component holds only the view, the
 * month and the open sheet. Cards come out of the columns or the calendar and lead either to their
 * own screen or to the sheet for moving them. A move goes back through `useBoard`, and the sheet
 * closes once it has succeeded.
 */
import { useCallback, useMemo, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../core/BottomSheet';
import { FEmpty } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { NotLoaded, NotRefreshed, pullToRefresh } from '../core/LoadedPart';
import type { ScreenProps } from '../core/navigation/MainRoutes';
import { useContentPadding } from '../core/ScreenScrollLayout';
import { SidewaysScroll } from '../core/SidewaysScroll';
import { colors, spacing } from '../core/theme';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { BoardMenu, type BoardView } from './BoardMenu';
import { BoardToolbar } from './BoardToolbar';
import { ExportInventoryPanel } from './ExportInventoryPanel';
import { KanbanListColumn } from './KanbanListColumn';
import { accentOf, PM_ACCENT } from './look';
import { MoveSheet } from './MoveSheet';
import { ProjectBoardCalendar } from './ProjectBoardCalendar';
import { useBoard } from './useBoard';
import { useLicenseForm } from './useLicenseForm';

/**
 * One state for three sheets, so at most one is open. `open` is apart from the rest so that
 * closing a sheet does not take away what it shows.
 */
interface Sheet {
  open: boolean;
  shows?: 'menu' | 'inventory' | 'move';
  /** The card to move, and the list that it was picked from. */
  picked?: { card: PmCard; listId: Id };
}

/** Another board starts from nothing. */
export function ProjectBoardScreen(props: ScreenProps<'ProjectBoard'>) {
  // A new key makes React mount the board afresh, which drops the view, the month and the open
  // sheet along with the state of the hooks.
  return <Board key={props.route.params.boardId} {...props} />;
}

function Board({ navigation, route }: ScreenProps<'ProjectBoard'>) {
  const { boardId, boardName } = route.params;
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const board = useBoard(boardId);
  const license = useLicenseForm(boardId);
  const { loaded, isExport } = board;
  const failed = t('projects.loadError');
  const [view, setView] = useState<BoardView>('kanban');
  const [month, setMonth] = useState(() => new Date());
  const [sheet, setSheet] = useState<Sheet>({ open: false });

  // Nothing is loaded at first, and the empty object lets each of these be undefined until then.
  const { inventory, stats, board: about } = loaded.data ?? {};
  const boardType = about?.boardType;
  const shownLists = loaded.data?.lists;
  // Keeps the same array as long as the loaded lists are the same. `cards` hangs on it, and the
  // calendar's grid in turn on `cards`, so opening a sheet does not work them out again.
  const lists = useMemo(() => listOf(shownLists), [shownLists]);
  const cards = useMemo(() => lists.flatMap((list) => listOf(list.cards)), [lists]);

  // Kept stable for the memoised cards in the columns. A list without a stage passes an empty
  // string. The calendar does not use this function, because it knows a card's id but not its
  // list.
  const openCard = useCallback(
    (card: PmCard, { stageKey: listStageKey = '' }: PmList) =>
      navigation.navigate('ProjectCard', {
        cardId: String(card._id),
        boardId,
        boardType,
        listStageKey,
      }),
    [navigation, boardId, boardType],
  );
  // Notes the list at the moment of the press. Nothing from the render is used but the state
  // setter, which React keeps the same, so there are no dependencies.
  const pickCard = useCallback(
    (card: PmCard, { _id: listId }: PmList) =>
      setSheet({ open: true, shows: 'move', picked: { card, listId } }),
    [],
  );
  const closeSheet = () => setSheet((now) => ({ ...now, open: false }));
  const isOpen = (name: Sheet['shows']) => sheet.open && sheet.shows === name;

  const move = async ({ card, listId: from }: NonNullable<Sheet['picked']>, to: Id) => {
    // The same list needs no request and just closes the sheet. When the move did not succeed, the
    // function ends here and the sheet stays open for another try.
    if (from !== to && !(await board.moveCard(card, to))) return;
    // The user may have picked another one meanwhile.
    setSheet((now) => (now === sheet ? { ...now, open: false } : now));
  };

  // The order of the cases matters. Missing data comes first, as the others need it; the calendar
  // comes before the check for lists, so it can be shown even for a board without any. The move
  // sheet is mounted from the first pick on and stays so after closing. The inventory comes with
  // the board, which is why an update there loads the whole board again.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <BoardToolbar
        board={about}
        name={boardName}
        stats={stats}
        inventory={inventory}
        onMenu={() => setSheet({ open: true, shows: 'menu' })}
        onInventory={() => setSheet({ open: true, shows: 'inventory' })}
      />
      <View style={styles.failure}>
        <NotRefreshed loaded={loaded} failed={failed} />
      </View>
      {loaded.data === undefined ? (
        <NotLoaded loaded={loaded} accent={PM_ACCENT} failed={failed} />
      ) : view === 'calendar' ? (
        <ScrollView contentContainerStyle={[styles.calendar, contentPadding]}>
          <ProjectBoardCalendar
            cards={cards}
            month={month}
            onMonth={setMonth}
            onOpenCard={(cardId) =>
              navigation.navigate('ProjectCard', { cardId: String(cardId), boardId })
            }
          />
        </ScrollView>
      ) : lists.length === 0 ? (
        <ScrollView refreshControl={pullToRefresh(loaded, PM_ACCENT)}>
          <FEmpty icon="albums-outline" accent={PM_ACCENT} label={t('projects.emptyList')} />
        </ScrollView>
      ) : (
        <SidewaysScroll
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.columns, contentPadding]}
        >
          {lists.map((list) => (
            <KanbanListColumn
              key={list._id}
              list={list}
              accent={accentOf(about)}
              isExport={isExport}
              draft={board.draftOf(list)}
              onDraft={(draft) => board.changeDraft(list, draft)}
              onAdd={() => void board.addCard(list)}
              onOpen={openCard}
              onMove={pickCard}
              // The toolkit's control pulls upright lists only, not the row of columns.
              refreshControl={pullToRefresh(loaded, PM_ACCENT)}
            />
          ))}
        </SidewaysScroll>
      )}
      <BoardMenu
        visible={isOpen('menu')}
        view={view}
        onView={setView}
        onLicense={isExport ? () => navigation.navigate('ExportLicense') : undefined}
        onClose={closeSheet}
      />
      <BottomSheet
        visible={isOpen('inventory')}
        onClose={closeSheet}
        withClose
        title={t('export.totalLicensed')}
      >
        <ExportInventoryPanel
          inventory={inventory}
          license={license}
          onUpdated={() => void loaded.reload()}
        />
      </BottomSheet>
      {sheet.picked ? (
        <MoveSheet
          visible={isOpen('move')}
          {...sheet.picked}
          lists={lists}
          busy={board.moving}
          onMove={(listId) => void move(sheet.picked!, listId)}
          onClose={closeSheet}
        />
      ) : null}
    </KeyboardAvoidingView>
  );
}

/**
 * The row of columns grows to the height of the screen, which gives the card list inside each
 * column a height to scroll in.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  failure: { paddingHorizontal: spacing.screenPadding },
  calendar: { gap: spacing.sm, paddingTop: spacing.sm },
  columns: { flexGrow: 1, gap: spacing.md, paddingTop: spacing.md },
});
