import { useState } from 'react';
import { delivery } from '../../../core/delivery';
import { failureText } from '../../../core/failureText';
import { useTranslation } from '../../../core/i18n';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import { currentSession } from '../../../gateway/currentSession';
import { answered } from '../../../gateway/failures';
import type { LabFileUpload } from '../../../gateway/endpoints/fisheryRecords';
import { pickImages } from '../../../platform/photoLibrary';
import type { PickedItem } from '../../../platform/photoTypes';
import { joinLabPath, listedIn, parentOf, type LabFile } from './labFile';
import type { NameQuestion } from './NameModal';
import { chosenUpload, mediaUpload, sizeOf } from './uploads';
import type { useLabFolder } from './useLabFolder';

const MEDIA = { media: 'mixed', limit: 10, quality: 0.8 } as const;

/** The entry at this place, for work whose answer was lost. */
async function findEntry(path: string): Promise<LabFile | undefined> {
  const folder = parentOf(path);
  const { data } = await answered(api.listFisheriesLabFiles(folder));
  return listedIn(folder, data?.items).find((entry) => entry.path === path);
}

const hasMoved = async (from: string, to: string) =>
  Boolean(await findEntry(joinLabPath(to))) && !(await findEntry(from));

/** What the user can change in the laboratory's folders; `onMade` hears of a new one. */
export function useLabChanges(
  { folder, listing, found, leaveSearch }: ReturnType<typeof useLabFolder>,
  onMade: (path: string) => void,
) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const [question, setQuestion] = useState<NameQuestion>();

  const change = (
    work: () => Promise<unknown>,
    failed: string | ((failure: unknown) => string) = t('common.error'),
  ) =>
    send(
      async () => {
        const session = currentSession();
        try {
          await work();
        } catch (failure) {
          // Some of several files may have arrived, or all that was asked without an answer.
          if (!found && session.stillMine()) void listing.reload();
          throw failure;
        }
        leaveSearch();
        await listing.reload();
      },
      { done: t('fisheries.labFiles.done'), failed },
    );

  const upload = (files: readonly (() => Promise<Omit<LabFileUpload, 'path'>>)[]) => {
    let sent = 0;
    return change(
      async () => {
        const session = currentSession();
        for (const read of files) {
          const file = await read();
          session.assertMine();
          await delivery()(
            () => answered(api.uploadFisheriesLabFile({ path: folder, ...file })),
            async () => (await findEntry(joinLabPath(folder, file.name)))?.size === sizeOf(file),
          );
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

  const askNewFolder = () => {
    const deliver = delivery();
    setQuestion({
      title: t('fisheries.labFiles.newFolder'),
      initialValue: '',
      onConfirm: async (name) => {
        const path = joinLabPath(folder, name);
        const done = await change(() =>
          deliver(
            () => answered(api.mkdirFisheriesLabFolder({ path: folder, name })),
            async () => (await findEntry(path))?.type === 'folder',
          ),
        );
        if (done) onMade(path);
        return done;
      },
    });
  };
  const askRename = ({ name, path, type }: LabFile) => {
    const deliver = delivery();
    const isFolder = type === 'folder';
    setQuestion({
      title: t('fisheries.labFiles.rename'),
      initialValue: name,
      onConfirm: (newName) =>
        change(() =>
          deliver(
            () => answered(api.renameFisheriesLabPath({ path, newName, isFolder })),
            () => hasMoved(path, joinLabPath(parentOf(path), newName)),
          ),
        ),
    });
  };
  const askMove = ({ path, type }: LabFile) => {
    const deliver = delivery();
    const isFolder = type === 'folder';
    setQuestion({
      title: t('fisheries.labFiles.move'),
      hint: t('fisheries.labFiles.moveHint'),
      initialValue: path,
      onConfirm: (to) =>
        change(() =>
          deliver(
            () => answered(api.moveFisheriesLabPath({ from: path, to, isFolder })),
            () => hasMoved(path, to),
          ),
        ),
    });
  };
  const askCopy = ({ path, type }: LabFile) => {
    const deliver = delivery();
    /** What stood at a place before says nothing of the copy. */
    const wasTaken = new Map<string, boolean>();
    const isFolder = type === 'folder';
    setQuestion({
      title: t('fisheries.labFiles.copy'),
      hint: t('fisheries.labFiles.copyHint'),
      initialValue: `${path}-copy`,
      onConfirm: (to) =>
        change(async () => {
          const target = joinLabPath(to);
          if (!wasTaken.has(target)) wasTaken.set(target, Boolean(await findEntry(target)));
          await deliver(
            () => answered(api.copyFisheriesLabPath({ from: path, to, isFolder })),
            async () => !wasTaken.get(target) && Boolean(await findEntry(target)),
          );
        }),
    });
  };

  return {
    busy,
    send,
    uploadMedia,
    uploadChosen,
    question,
    leaveQuestion: () => setQuestion(undefined),
    askNewFolder,
    askRename,
    askMove,
    askCopy,
  };
}
