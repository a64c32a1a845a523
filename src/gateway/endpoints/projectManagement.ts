import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const projects = service('project-management');

export const projectManagementEndpoints = {
  getPmWorkspaces: () => projects.get<{ boards?: unknown[] }[]>(path`/workspaces`),
  getPmWorkspace: (id: Id) => projects.get(path`/workspaces/${id}`),
  getPmBoard: (id: Id) => projects.get(path`/boards/${id}`),
  getPmBoardStats: (id: Id) => projects.get(path`/boards/${id}/stats`),
  getPmInventory: (boardId: Id) => projects.get(path`/boards/${boardId}/inventory`),
  createPmLicenseEntry: (boardId: Id, entry: object) =>
    projects.post(path`/boards/${boardId}/license-entries`, entry),
  createPmCard: (listId: Id, card: object) => projects.post(path`/lists/${listId}/cards`, card),
  getPmCard: (id: Id) => projects.get(path`/cards/${id}`),
  updatePmCard: (id: Id, card: object) => projects.put(path`/cards/${id}`, card),
  movePmCard: (id: Id, move: object) => projects.patch(path`/cards/${id}/move`, move),
  createPmComment: (cardId: Id, comment: object) =>
    projects.post(path`/cards/${cardId}/comments`, comment),
  getPmWorkspaceMembers: (id: Id) => projects.get(path`/workspaces/${id}/members`),
  getPmNotifications: (filter?: Filter) =>
    projects.get<unknown[], { unreadCount?: number }>(path`/notifications/me`, formQuery(filter)),
  markPmNotificationsRead: (marks: { ids?: readonly Id[] } = {}) =>
    projects.post(path`/notifications/read`, marks),
};
