import type { MainRoutes } from '../core/navigation/MainRoutes';

/** The data of a pressed notification; every value is a text, empty when the server gave none. */
export type PressData = Partial<Record<string, string>>;

type Destination = {
  [Name in keyof MainRoutes]: { name: Name; params?: MainRoutes[Name] };
}[keyof MainRoutes];

export function routeOfProjectPress({ cardId, boardId }: PressData): Destination {
  if (!cardId) return { name: 'Projects' };
  return { name: 'ProjectCard', params: { cardId, ...(boardId ? { boardId } : {}) } };
}

export function routeOfPress(data: PressData): Destination {
  const { letterId, folder, missionId, conversationId, pairingId, code, deviceName } = data;
  switch (data.screen || data.route) {
    case 'Food':
      return { name: 'Food' };
    case 'Projects':
      return routeOfProjectPress(data);
    case 'Page':
      return { name: 'Page' };
    case 'LeaveRequests':
      return { name: 'LeaveRequests' };
    case 'DesktopPairing':
      return {
        name: 'DesktopPairing',
        params: {
          ...(pairingId ? { pairingId } : {}),
          ...(code ? { code } : {}),
          ...(deviceName ? { deviceName } : {}),
        },
      };
    case 'CorrespondenceDetail':
      if (letterId) {
        return { name: 'CorrespondenceDetail', params: { letterId, folder: folder || 'inbox' } };
      }
      break;
    case 'MissionDetail':
      if (missionId) return { name: 'MissionDetail', params: { missionId } };
      break;
    case 'ChatRoom':
      if (conversationId) return { name: 'ChatRoom', params: { conversationId } };
      break;
  }
  return { name: 'Home' };
}
