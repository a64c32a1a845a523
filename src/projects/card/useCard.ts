/*
 * Loads a card with its board and comments, and saves what is typed into its form and its export
 * block. Readings and saves of the card go through one queue, so neither overtakes the other. Both
 * end by refilling the form and the block, with what they held when asked at hand, so that later
 * typing can stay. The `tried` ref links a failed save to the next one, until a reading or a
 * successful save clears it.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { Choice } from '../../core/ChoiceSheet';
import { isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useTranslation } from '../../core/i18n';
import type { MainRoutes } from '../../core/navigation/MainRoutes';
import { changed } from '../../core/proofs';
import { refreshWith } from '../../core/refreshWith';
import { useDraft } from '../../core/useDraft';
import { useLoad } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import type { Source } from '../../core/writeOnce';
import { api } from '../../gateway/api';
import type {
  PmBoard,
  PmCard,
  PmCardExport,
  PmComment,
  PmWorkspaceMember,
} from '../../gateway/endpoints/projectManagement';
import { recordOf } from '../../gateway/failures';
import type { Id } from '../../gateway/url';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { turnsOf } from '../turns';
import { changesOf, formOf, problemsOf, refilled, type CardForm } from './cardForm';
import { hasEdits } from './exportStages';
import { readCard, type StoredCard } from './storedCard';
import { useExportBlock } from './useExportBlock';

/** A card with its comments, and what its users change on it. */
export function useCard({ cardId, boardType, listStageKey }: MainRoutes['ProjectCard']) {
  const { t } = useTranslation();
  const [inTurn] = useState(() => turnsOf(cardId));
  const form = useDraft(formOf(), problemsOf);
  const exported = useExportBlock(cardId, inTurn.write);
  // Brought up to date after each render, so that a reading started later takes the form as it
  // stands then and not as it was when its function was made.
  const draft = useRef(form.draft);
  useEffect(() => {
    draft.current = form.draft;
  });

  /** As it could last be read: the card opens without it too. */
  const board = useRef<PmBoard>(undefined);
  /** What a save that failed may have changed all the same. */
  const tried = useRef<Partial<PmCard>>({});

  const read = async (asked: { form: CardForm; block: PmCardExport }) => {
    const { card, comments } = await readCard(cardId);
    if (!card) throw new WordlessFailure();
    if (card.boardId) {
      const reading = recordOf(api.getPmBoard(card.boardId));
      board.current = await reading.catch(() => board.current);
    }

    // Cleared only when the card has been read: the form is now compared with what the gateway
    // really holds, and doubts about an earlier save are settled.
    tried.current = {};
    form.change((now) => refilled(now, asked.form, formOf(card)));
    exported.refill(asked.block, card.export);
    const lists = listOf(board.current?.lists);
    // Gives the stage only if the route names none; when no list holds this card either, the stage
    // is an empty text.
    const own = lists.find(({ cards }) => listOf(cards).some(({ _id }) => isSameId(_id, cardId)));
    return {
      card,
      comments: listOf(comments),
      lists,
      isExport: (boardType || board.current?.board?.boardType) === 'export',
      stageKey: listStageKey || own?.stageKey || '',
    };
  };
  const loaded = useLoad(
    () => {
      // As it stands now: what is typed while the reading waits for its turn must stay.
      const asked = { form: draft.current, block: exported.newest() };
      return inTurn.read(() => read(asked));
    },
    { once: true },
  );

  // Known only once the card is read; until then the members are an empty list and the gateway
  // isn't asked.
  const workspaceId = loaded.data?.card.workspaceId;
  const members = useLoad(async () => (workspaceId ? readMembers(workspaceId) : []), {
    key: workspaceId,
    once: true,
  });

  // Apart from `loaded`, which would fill the forms anew.
  const stored: Source<StoredCard> = {
    data: loaded.data,
    // Asks the gateway only while no card is loaded, unlike `read`, which goes there each time.
    newest: async () => loaded.data ?? readCard(cardId),
    read: () => readCard(cardId),
  };
  const { busy, write } = useWrite(`card ${cardId}`, stored);

  const save = async () => {
    if (!form.check()) return;
    const sent = form.draft;
    const changes = changesOf(formOf(loaded.data?.card), sent, tried.current);
    // Off an export board both stay undefined: the request then carries no `export`, and
    // `hasEdits` passes on an empty object.
    const { asked, edits } = loaded.data?.isExport ? exported.toSend() : {};
    let block: PmCardExport | undefined;
    // The proof looks only at what was sent: a colleague's change to another field doesn't spoil
    // it, but a sent field that would still count as changed does.
    const saved = await write({
      request: () =>
        inTurn.write(async () => {
          // Reads the block again within the turn and lays the edits over it, since it is written
          // whole. `tried` is set only after that, so a failure here leaves it as it was.
          block = edits && (await exported.withEdits(edits));
          tried.current = changes;
          return api.updatePmCard(cardId, { ...changes, ...(block && { export: block }) });
        }),
      proof: changed(
        (now) => now.card,
        (card) =>
          Object.keys(changesOf(formOf(card), sent)).every((name) => !(name in changes)) &&
          hasEdits(card.export, edits ?? {}),
      ),
      done: t('common.saved'),
    });
    // After a failure `tried` keeps these changes, and the next save hands them to `changesOf`.
    if (!saved) return;
    tried.current = {};
    // What the answer leaves out is as it was sent.
    const data = saved.answer?.data;
    // Later spreads win: the answer goes over what was sent, and that over the loaded card.
    const card = { ...loaded.data?.card, ...changes, ...data, _id: cardId };
    form.change((now) => refilled(now, sent, formOf(card)));
    if (asked) exported.refill(asked, { ...asked, ...block, ...data?.export });
    loaded.setData((now) => ({ ...now, card: { ...now.card, ...card } }));
  };

  return {
    loaded: {
      ...loaded,
      refresh: () => {
        // A field in use would go on showing what it held.
        Keyboard.dismiss();
        return refreshWith(loaded, members).refresh();
      },
    },
    /** The people of the workspace. */
    members,
    stored,
    form,
    exported,
    // What is read meanwhile replaces what would be sent.
    saving: busy || loaded.refreshing,
    save,
    inTurn: inTurn.write,
    addComment: (comment: PmComment) =>
      loaded.setData((now) => ({ ...now, comments: [...now.comments, comment] })),
  };
}

async function readMembers(workspaceId: Id): Promise<Choice[]> {
  // The owner goes first, so if the members name the same person again, the entry with the owner's
  // role is kept. Entries without a `user` are skipped.
  const { owner, members } = await recordOf(api.getPmWorkspaceMembers(workspaceId));
  const people = new Map<string, Choice>();
  for (const { userId, user, role } of [...(owner ? [owner] : []), ...listOf(members)]) {
    const id = String(userId);
    if (user && !people.has(id)) people.set(id, choiceOf(id, user, role));
  }
  return [...people.values()];
}

const choiceOf = (
  id: string,
  { name, email }: NonNullable<PmWorkspaceMember['user']>,
  role?: string,
): Choice => ({ id, label: name || email || id, detail: role });
