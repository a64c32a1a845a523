/*
 * Shows one folder of the laboratory's files, or the results of a search, and starts what can be
 * done with them. The place hook holds the folder, its listing and the search; the changes hook
 * gets that place and a way to mark a row, and runs its work through send, whose busy state covers
 * the screen. Taps on files go to the preview hook, taps on folders back to the place. The sheets
 * and windows at the end are each driven by a piece of state that is cleared to close them.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ActionRow } from '../../../core/ActionRow';
import { F_ACCENT, FCard, FEmpty } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { NotLoaded, NotRefreshed, pullToRefresh } from '../../../core/LoadedPart';
import { RowCard } from '../../../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing } from '../../../core/theme';
import { saveToDownloads } from '../../../platform/downloads';
import { deleteFile } from '../../../platform/files';
import { openFile } from '../../../platform/linking';
import { ChoosingFiles } from './ChoosingFiles';
import { guessMime, parentOf, type LabFile } from './labFile';
import { LabFileRow } from './LabFileRow';
import { LabSearch } from './LabSearch';
import { NameModal } from './NameModal';
import { OptionSheet, type Option } from './OptionSheet';
import { fetchCopy, type LabFilePreview } from './preview';
import { PreviewModal } from './PreviewModal';
import { ScrollCrumbs } from './ScrollCrumbs';
import { useLabChanges } from './useLabChanges';
import { useLabFolder } from './useLabFolder';
import { useLabPreview } from './useLabPreview';
import { Waiting } from './Waiting';

/**
 * How long a row stays marked: four and a half seconds.
 */
const HIGHLIGHT_MS = 4500;

/**
 * Needs a preview whose filePath is set. A download passes the copy it has just fetched, and the
 * preview window keeps its buttons inactive until there is a path. Without a known type, the type
 * is guessed from the name.
 */
const saveCopy = ({ name, filePath, mime }: LabFilePreview) =>
  saveToDownloads({
    uri: filePath!,
    name: name || 'file',
    folder: 'VelmLab',
    type: mime || guessMime(name),
  });

/** The laboratory's shared folders and files. */
export function FisheriesLabFilesScreen() {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const place = useLabFolder();
  // While found is set, search results stand in place of the folder's listing, though the folder
  // itself is still remembered.
  const { folder, listing, found } = place;
  const { highlighted, setHighlighted } = useHighlight();
  // The changes get the setter, so that a row can be marked by its path once the work behind it is
  // done.
  const changes = useLabChanges(place, setHighlighted);
  const { busy, send } = changes;
  // What is left in shown is the preview's loading flag and its open and close functions.
  const { preview, ...shown } = useLabPreview();
  const [adding, setAdding] = useState(false);
  // The entry whose actions are on the screen; undefined keeps that sheet closed.
  const [actionsOf, setActionsOf] = useState<LabFile>();
  const [choosing, setChoosing] = useState(false);

  // The root is the empty path. That is why the row leading up is hidden when folder is '', and
  // why the add sheet then shows this name; 'a/b' is shown there as 'a / b'.
  const root = { name: t('fisheries.labFiles.root'), path: '' };
  // Undefined means that nothing has been loaded, which is shown differently from an empty list.
  const items = found?.items ?? listing.data?.items;
  const saved = { done: t('fisheries.labFiles.downloaded') };

  const openEntry = (file: LabFile) => {
    // Anything but a folder goes to the preview, and the place stays as it is.
    if (file.type !== 'folder') return void shown.open(file);
    // A mark left from the former folder is dropped before the next one opens.
    setHighlighted('');
    void place.open(file.path);
  };
  const download = (file: LabFile) =>
    send(async () => {
      // The copy is fetched inside send, so fetching, saving and tidying up count as one piece of
      // work.
      const copy = await fetchCopy(file);
      try {
        await saveCopy(copy);
      } finally {
        // The fetched copy is needed just for saving, so it is deleted whether or not that worked.
        // Otherwise each failed download would leave a file behind.
        await deleteFile(copy.filePath);
      }
    }, saved);

  const waysToAdd: Option[] = [
    {
      icon: 'folder-open-outline',
      color: F_ACCENT,
      title: t('fisheries.labFiles.newFolder'),
      hint: t('fisheries.labFiles.newFolderHint'),
      run: changes.askNewFolder,
    },
    {
      icon: 'images-outline',
      color: colors.systemBlue,
      title: t('fisheries.labFiles.uploadMedia'),
      hint: t('fisheries.labFiles.uploadMediaHint'),
      run: () => void changes.uploadMedia(),
    },
    {
      icon: 'document-attach-outline',
      color: colors.systemIndigo,
      title: t('fisheries.labFiles.uploadFile'),
      hint: t('fisheries.labFiles.uploadFileHint'),
      // Opens the choosing window; the upload itself starts from its onChosen below.
      run: () => setChoosing(true),
    },
  ];
  // A file gets five entries: preview and download, then rename, move and copy. A folder gets the
  // last three, as it can be neither previewed nor saved as one file here.
  const actions = (file: LabFile): Option[] => [
    ...(file.type === 'file'
      ? ([
          {
            icon: 'eye-outline',
            color: colors.systemBlue,
            title: t('fisheries.labFiles.preview'),
            run: () => openEntry(file),
          },
          {
            icon: 'download-outline',
            color: colors.systemIndigo,
            title: t('fisheries.labFiles.download'),
            run: () => void download(file),
          },
        ] as const)
      : []),
    {
      icon: 'create-outline',
      color: F_ACCENT,
      title: t('fisheries.labFiles.rename'),
      run: () => changes.askRename(file),
    },
    {
      icon: 'move-outline',
      color: colors.systemOrange,
      title: t('fisheries.labFiles.move'),
      run: () => changes.askTransfer('move', file),
    },
    {
      icon: 'copy-outline',
      color: colors.systemTeal,
      title: t('fisheries.labFiles.copy'),
      run: () => changes.askTransfer('copy', file),
    },
  ];

  // Below the search one of four things is shown, tried in this order: the spinner, the notice
  // that nothing could be loaded, the empty card, or the rows. The empty card offers to add
  // something in a folder, but not among search results. Rows show their path during a search, and
  // aren't marked while busy, when the cover lies over them.
  return (
    <View style={styles.screen}>
      <ScreenScrollLayout
        lead={{
          title: t('fisheries.labFiles.title'),
          subtitle: t('fisheries.labFiles.subtitle'),
          icon: 'flask-outline',
          accent: F_ACCENT,
          actionIcon: 'add',
          // Ignored while work is running, so the add sheet can't open over the cover.
          onActionPress: () => !busy && setAdding(true),
        }}
        refreshControl={pullToRefresh(listing, F_ACCENT)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[contentPadding, styles.content]}
      >
        <ScrollCrumbs
          crumbs={[root, ...(listing.data?.breadcrumbs ?? [])]}
          onPressPath={(path) => void place.open(path)}
        />
        <LabSearch
          query={place.query}
          onChange={place.setQuery}
          onSearch={() => void send(place.search)}
          onLeave={found && place.leaveSearch}
          busy={busy}
        />
        {folder && !found ? (
          <RowCard>
            <ActionRow
              icon="arrow-up-outline"
              color={F_ACCENT}
              title={t('fisheries.labFiles.up')}
              onPress={() => void place.open(parentOf(folder))}
            />
          </RowCard>
        ) : null}
        {found || place.loading ? null : (
          <NotRefreshed loaded={listing} failed={t('fisheries.loadError')} />
        )}
        {place.loading ? (
          <ActivityIndicator
            size="large"
            color={F_ACCENT}
            accessibilityLabel={t('common.loading')}
          />
        ) : items === undefined ? (
          <NotLoaded loaded={listing} accent={F_ACCENT} failed={t('fisheries.loadError')} />
        ) : items.length === 0 ? (
          <FCard>
            {found ? (
              <FEmpty icon="search" label={t('fisheries.labFiles.noneFound')} />
            ) : (
              <FEmpty
                icon="flask-outline"
                label={t('fisheries.labFiles.empty')}
                actionLabel={t('fisheries.labFiles.add')}
                onAction={() => setAdding(true)}
              />
            )}
          </FCard>
        ) : (
          items.map((file) => (
            <LabFileRow
              key={file.path}
              file={file}
              showPath={found !== undefined}
              highlighted={!busy && file.path === highlighted}
              onPress={() => openEntry(file)}
              onMore={() => setActionsOf(file)}
            />
          ))
        )}
      </ScreenScrollLayout>
      {busy ? (
        <View style={styles.cover}>
          <Waiting text={t('common.loading')} />
        </View>
      ) : null}

      <OptionSheet
        visible={adding}
        onClose={() => setAdding(false)}
        title={t('fisheries.labFiles.add')}
        hint={t('fisheries.labFiles.uploadHere', {
          path: folder.split('/').join(' / ') || root.name,
        })}
        options={waysToAdd}
      />
      <OptionSheet
        visible={actionsOf !== undefined}
        onClose={() => setActionsOf(undefined)}
        title={actionsOf?.name ?? ''}
        options={actionsOf ? actions(actionsOf) : []}
      />
      <NameModal question={changes.question} busy={busy} onClose={changes.leaveQuestion} />
      {choosing ? (
        <ChoosingFiles
          onCancel={() => setChoosing(false)}
          onChosen={(files) => {
            // The choosing window goes first, so that it doesn't hide the cover or any message
            // during the upload.
            setChoosing(false);
            void changes.uploadChosen(files);
          }}
        />
      ) : null}
      <PreviewModal
        preview={preview}
        loading={shown.loading}
        busy={busy}
        onClose={shown.close}
        onDownload={() => void send(() => saveCopy(preview!), saved)}
        onOpenExternal={() =>
          void send(() => openFile(preview!.filePath!, preview!.mime || guessMime('')))
        }
      />
    </View>
  );
}

/** Marks a new row for long enough to find it. */
function useHighlight() {
  // The path of the marked row; the empty string marks none.
  const [highlighted, setHighlighted] = useState('');
  useEffect(() => {
    if (!highlighted) return;
    // Marking another path clears this timer through the cleanup and starts a new one, so the
    // later row gets its full time. Setting the same path again changes nothing and doesn't
    // prolong the mark.
    const timer = setTimeout(() => setHighlighted(''), HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [highlighted]);
  return { highlighted, setHighlighted };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: spacing.sm },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(7, 17, 24, 0.7)',
  },
});
