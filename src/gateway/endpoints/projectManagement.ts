import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const projects = service('project-management');

export const projectManagementEndpoints = {
  getPmWorkspaces: <T>() => projects.get<T>(path`/workspaces`),
  getPmWorkspace: <T>(id: Id) => projects.get<T>(path`/workspaces/${id}`),
  getPmBoard: <T>(id: Id) => projects.get<T>(path`/boards/${id}`),
  getPmBoardStats: <T>(id: Id) => projects.get<T>(path`/boards/${id}/stats`),
  getPmInventory: <T>(boardId: Id) => projects.get<T>(path`/boards/${boardId}/inventory`),
  createPmLicenseEntry: <T>(boardId: Id, entry: object) =>
    projects.post<T>(path`/boards/${boardId}/license-entries`, entry),
  createPmCard: <T>(listId: Id, card: object) =>
    projects.post<T>(path`/lists/${listId}/cards`, card),
  getPmCard: <T>(id: Id) => projects.get<T>(path`/cards/${id}`),
  updatePmCard: <T>(id: Id, card: object) => projects.put<T>(path`/cards/${id}`, card),
  movePmCard: <T>(id: Id, move: object) => projects.patch<T>(path`/cards/${id}/move`, move),
  createPmComment: <T>(cardId: Id, comment: object) =>
    projects.post<T>(path`/cards/${cardId}/comments`, comment),
  getPmWorkspaceMembers: <T>(id: Id) => projects.get<T>(path`/workspaces/${id}/members`),
  getPmNotifications: <T>(filter?: Filter) =>
    projects.get<T>(path`/notifications/me`, formQuery(filter)),
  markPmNotificationsRead: <T>(marks: { ids?: readonly Id[] } = {}) =>
    projects.post<T>(path`/notifications/read`, marks),
};
