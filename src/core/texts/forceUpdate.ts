/**
 * Texts for telling the user that a newer version is required. None takes a value, so a version
 * number has to be shown beside its label.
 */
export const forceUpdateTexts = {
  'forceUpdate.badge': ['badge', 'badge'],
  'forceUpdate.title': ['title', 'title'],
  'forceUpdate.message': ['message', 'message'],
  'forceUpdate.currentVersion': ['current version', 'current version'],
  'forceUpdate.minimumVersion': ['minimum version', 'minimum version'],
  'forceUpdate.latestVersion': ['latest version', 'latest version'],
  'forceUpdate.updateNow': ['update now', 'update now'],
  'forceUpdate.retry': ['retry', 'retry'],
} as const;
