import type { TextKey } from '../core/i18n';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { LetterFolder } from '../gateway/endpoints/correspondence';
import type { IconName } from '../platform/Icon';

interface FolderLook {
  title: TextKey;
  subtitle: TextKey;
  icon: IconName;
  accent: string;
}

const FOLDERS: Record<LetterFolder, FolderLook> = {
  inbox: {
    title: 'correspondence.folder.inbox',
    subtitle: 'correspondence.bucketInboxSubtitle',
    icon: 'mail-unread-outline',
    accent: colors.systemTeal,
  },
  cc: {
    title: 'correspondence.folder.cc',
    subtitle: 'correspondence.bucketCcSubtitle',
    icon: 'copy-outline',
    accent: colors.systemIndigo,
  },
  sent: {
    title: 'correspondence.folder.sent',
    subtitle: 'correspondence.bucketSentSubtitle',
    icon: 'paper-plane-outline',
    accent: colors.systemBlue,
  },
  drafts: {
    title: 'correspondence.folder.drafts',
    subtitle: 'correspondence.bucketDraftsSubtitle',
    icon: 'create-outline',
    accent: colors.systemOrange,
  },
  pending_numbering: {
    title: 'correspondence.pathPendingNumberingTitle',
    subtitle: 'correspondence.pathPendingNumberingHint',
    icon: 'pricetag-outline',
    accent: colors.systemRed,
  },
};

/** A folder that this version doesn't know looks like the inbox. */
export const folderLook = (folder: string): FolderLook =>
  Object.hasOwn(FOLDERS, folder) ? FOLDERS[folder as LetterFolder] : FOLDERS.inbox;

/** A page of one letter tells how many there are. */
export async function fetchFolderTotal(folder: LetterFolder): Promise<number> {
  const { data, pagination } = await api.getCorrespondenceLetters({ folder, pageSize: 1 });
  return pagination?.total ?? data?.length ?? 0;
}

/** How many letters everybody's folders hold. */
export async function fetchFolderTotals(): Promise<Partial<Record<LetterFolder, number>>> {
  const [inbox, cc, sent, drafts] = await Promise.all([
    fetchFolderTotal('inbox'),
    fetchFolderTotal('cc'),
    fetchFolderTotal('sent'),
    fetchFolderTotal('drafts'),
  ]);
  return { inbox, cc, sent, drafts };
}
