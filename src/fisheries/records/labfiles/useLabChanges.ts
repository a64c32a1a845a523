import { useState } from 'react';
import { failureText } from '../../../core/failureText';
import { useTranslation } from '../../../core/i18n';
import { added } from '../../../core/proofs';
import { useSend } from '../../../core/useSend';
import { readAtPress, writeOnce } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { ifThere } from '../../../gateway/failures';
import type { LabFileListing, LabFileUpload } from '../../../gateway/endpoints/fisheryRecords';
import { pickImages } from '../../../platform/photoLibrary';
import type { PickedItem } from '../../../platform/photoTypes';
import { joinLabPath, listedIn, parentOf, type LabFile } from './labFile';
import type { NameQuestion } from './NameModal';
import { chosenUpload, mediaUpload, sizeOf } from './uploads';
import type { useLabFolder } from './useLabFolder';

const MEDIA = { media: 'mixed', limit: 10, quality: 0.8 } as const;

interface Change {
  request: () => Promise<object>;
  /** Where an entry stands once it is done. */
  path: string;
  /** Bytes, of a file that is sent. */
  size?: number;
}

/** The screen may show another folder, or what a search has found: the entry's own one tells. */
function make(what: string, { request, path, size }: Change) {
  const folder = parentOf(path);
  const read = async () => {
    const { data }: { data?: LabFileListing } = await ifThere(api.listFisheriesLabFiles(folder));
    return listedIn(folder, data?.items);
  };
  const isIt = (entry: LabFile) =>
    entry.path === path && (size === undefined || entry.size === size);
  return writeOnce(`lab files ${what}`, readAtPress(read), {
    request,
    proof: added((entries) => entries, { path, size }, isIt),
  });
}

/** What the user can change in the laboratory's folders; `onMade` hears of a new one. */
export function useLabChanges(
  { folder, listing, leaveSearch }: ReturnType<typeof useLabFolder>,
  onMade: (path: string) => void,
) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const [question, setQuestion] = useState<NameQuestion>();

  const change = async (
    work: () => Promise<unknown>,
    failed: string | ((failure: unknown) => string) = t('common.error'),
  ) => {
    const session = currentSession();
    const isDone = await send(work, { done: t('fisheries.labFiles.done'), failed });
    if (isDone) leaveSearch();
    // Some of several files may have arrived, or all that was asked without an answer.
    if (session.stillMine()) void listing.reload();
    return isDone;
  };

  const upload = (files: readonly (() => Promise<Omit<LabFileUpload, 'path'>>)[]) => {
    let sent = 0;
    return change(
      async () => {
        const session = currentSession();
        for (const read of files) {
          const file = await read();
          session.assertMine();
          await make('upload', {
            request: () => api.uploadFisheriesLabFile({ path: folder, ...file }),
            path: joinLabPath(folder, file.name),
            size: sizeOf(file),
          });
          sent += 1;
        }
      },
      (failure) => {
        const reason = failureText(failure, t('common.error'));
        if (!sent) return reason;
        return `${reason}\n${t('fisheries.labFiles.sentPartly', { sent, count: files.length })}`;
      },
    );
  };
  const uploadMedia = async () => {
    let media: PickedItem[] = [];
    await send(async () => {
      media = await pickImages(MEDIA);
    });
    if (media.length) await upload(media.map((item) => () => mediaUpload(item)));
  };
  const uploadChosen = async (files: readonly PickedItem[]) => {
    if (files.length) await upload(files.map((file) => () => chosenUpload(file)));
  };

  const askNewFolder = () =>
    setQuestion({
      title: t('fisheries.labFiles.newFolder'),
      initialValue: '',
      onConfirm: async (name) => {
        const path = joinLabPath(folder, name);
        const request = () => api.mkdirFisheriesLabFolder({ path: folder, name });
        const isMade = await change(() => make('new folder', { request, path }));
        if (isMade) onMade(path);
        return isMade;
      },
    });
  const askRename = ({ name, path, type }: LabFile) =>
    setQuestion({
      title: t('fisheries.labFiles.rename'),
      initialValue: name,
      onConfirm: (newName) => {
        const rename = { path, newName, isFolder: type === 'folder' };
        const request = () => api.renameFisheriesLabPath(rename);
        const to = joinLabPath(parentOf(path), newName);
        return change(() => make(`rename ${path}`, { request, path: to }));
      },
    });
  const askTransfer = (how: 'move' | 'copy', { path: from, type }: LabFile) =>
    setQuestion({
      title: t(`fisheries.labFiles.${how}`),
      hint: t(`fisheries.labFiles.${how}Hint`),
      initialValue: how === 'copy' ? `${from}-copy` : from,
      onConfirm: (to) => {
        const transfer = { from, to, isFolder: type === 'folder' };
        const request = () =>
          how === 'copy' ? api.copyFisheriesLabPath(transfer) : api.moveFisheriesLabPath(transfer);
        return change(() => make(`${how} ${from}`, { request, path: joinLabPath(to) }));
      },
    });

  return {
    busy,
    send,
    uploadMedia,
    uploadChosen,
    question,
    leaveQuestion: () => setQuestion(undefined),
    askNewFolder,
    askRename,
    askTransfer,
  };
}
