import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const projects = service('project-management');

/** A board as its workspace lists it. */
export interface PmBoardSummary {
  _id: Id;
  name?: string;
  description?: string;
  /** "export" for a board whose lists are the stages of a fish export. */
  boardType?: string;
  /** Its colour: six hex digits after a number sign. */
  background?: string;
}

export interface PmWorkspace {
  _id: Id;
  name?: string;
  boards?: PmBoardSummary[];
}

/** The kilograms of an export board, by how far they have come. */
export interface PmInventory {
  totalLicensedKg?: number;
  availableKg?: number;
  inProgressKg?: number;
  logisticsKg?: number;
  customsKg?: number;
  exportedKg?: number;
}

/** Weights are sent as they were typed, and answered as numbers. */
export interface PmCardExport {
  requestedKg?: number;
  licenseQuotaKg?: number | string;
  sampleCount?: number | string;
  sampleWeightKg?: number | string;
  /** "accepted", "rejected", "recheck" or empty. */
  labResult?: string;
  labNotes?: string;
  approvedWeightKg?: number | string;
  factoryExitAt?: string;
  truckLoadingAt?: string;
  customsArrivalAt?: string;
  customsExitAt?: string;
  nextAssigneeId?: Id | null;
}

export interface PmCard {
  _id: Id;
  title?: string;
  description?: string;
  startDate?: string | null;
  dueDate?: string | null;
  /** "low", "medium", "high" or empty. */
  priority?: string;
  assigneeIds?: Id[];
  assignees?: { _id: Id; name?: string }[];
  workspaceId?: Id;
  boardId?: Id;
  /** Of the cards of export boards. */
  export?: PmCardExport;
}

export interface PmList {
  _id: Id;
  title?: string;
  /** The stage of an export that the list stands for, such as "license_quota". */
  stageKey?: string;
  cards?: PmCard[];
}

export interface PmBoard {
  board?: Partial<PmBoardSummary>;
  lists?: PmList[];
  inventory?: PmInventory | null;
}

export interface PmBoardStats {
  totalCards?: number;
  highPriorityCards?: number;
}

export interface PmNewCard {
  title: string;
  /** For export boards. */
  requestedKg?: number;
}

export interface PmLicenseEntry {
  licenseNumber: string;
  /** As it was typed. */
  licensedAt: string;
  quantityKg: number;
  note: string;
}

interface PmPerson {
  name?: string;
  email?: string;
}

export interface PmComment {
  _id: Id;
  body?: string;
  user?: PmPerson;
}

export interface PmWorkspaceMember {
  userId: Id;
  role?: string;
  user?: PmPerson;
}

export interface PmNotification {
  _id: Id;
  /** "due_reminder", "watch", "assigned", "mention" or "automation". */
  type?: string;
  title?: string;
  body?: string;
  readAt?: string | null;
  data?: {
    cardId?: Id;
    boardId?: Id;
    actorName?: string;
    cardTitle?: string;
    message?: string;
    commentSnippet?: string;
  };
}

export const projectManagementEndpoints = {
  getPmWorkspaces: () => projects.get<PmWorkspace[]>(path`/workspaces`),
  getPmWorkspace: (id: Id) => projects.get<PmWorkspace>(path`/workspaces/${id}`),
  getPmBoard: (id: Id) => projects.get<PmBoard>(path`/boards/${id}`),
  getPmBoardStats: (id: Id) => projects.get<PmBoardStats>(path`/boards/${id}/stats`),
  getPmInventory: (boardId: Id) => projects.get(path`/boards/${boardId}/inventory`),
  createPmLicenseEntry: (boardId: Id, entry: PmLicenseEntry) =>
    projects.post(path`/boards/${boardId}/license-entries`, entry),
  createPmCard: (listId: Id, card: PmNewCard) =>
    projects.post<PmCard>(path`/lists/${listId}/cards`, card),
  getPmCard: (id: Id) =>
    projects.get<{ card?: PmCard; comments?: PmComment[] }>(path`/cards/${id}`),
  updatePmCard: (id: Id, card: Partial<PmCard>) => projects.put<PmCard>(path`/cards/${id}`, card),
  movePmCard: (id: Id, move: { listId: Id }) => projects.patch(path`/cards/${id}/move`, move),
  createPmComment: (cardId: Id, comment: { body: string }) =>
    projects.post<PmComment>(path`/cards/${cardId}/comments`, comment),
  getPmWorkspaceMembers: (id: Id) =>
    projects.get<{ owner?: PmWorkspaceMember; members?: PmWorkspaceMember[] }>(
      path`/workspaces/${id}/members`,
    ),
  getPmNotifications: (filter?: Filter) =>
    projects.get<PmNotification[], { unreadCount?: number }>(
      path`/notifications/me`,
      formQuery(filter),
    ),
  markPmNotificationsRead: (marks: { ids?: readonly Id[] } = {}) =>
    projects.post(path`/notifications/read`, marks),
};
