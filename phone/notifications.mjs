// The notification shade, and the foreground service that one notification may keep.

const NOTIFY = 'android.permission.POST_NOTIFICATIONS';
const SERVICE_TASK = 'app.notifee.foreground-service-headless-task';
const MICROPHONE_TYPE = 128;
const ANDROID_8 = 26;

/** @param {import('./phone.mjs').PhoneState} phone */
export function notificationModules(phone) {
  const { shade, report } = phone;
  const channels = new Map();
  const scheduled = new Map();

  function check({ id, android }) {
    // Channels exist from API level 26 on, so older phones skip the check. A missing one is
    // reported and nothing more: the caller goes on.
    if (phone.apiLevel >= ANDROID_8 && !channels.has(android.channelId)) {
      report(`The notification ${id} names no channel that exists: ${android.channelId}`);
    }
  }

  function startService(notification) {
    const types = notification.android.foregroundServiceTypes ?? [];
    const hears = types.includes(MICROPHONE_TYPE);
    // Both refusals throw before `phone.service` is set, so a refused start leaves the former
    // service as it was.
    if (hears && !phone.permissions.has('android.permission.RECORD_AUDIO')) {
      throw new Error('SecurityException: a service with the microphone needs its permission');
    }
    if (phone.appState !== 'active') {
      throw new Error('ForegroundServiceStartNotAllowedException: the app is in the background');
    }
    // Entered before the task starts, so that the task finds its service running.
    phone.service = { id: notification.id, hears };
    phone.startTask(SERVICE_TASK, { notification });
  }

  // Takes the table first and the ids later. Ids the table doesn't hold are passed over.
  const forget = (table) => (ids) => ids.forEach((id) => table.delete(id));
  const forgetShown = forget(shade);
  const forgetScheduled = forget(scheduled);

  return {
    NotifeeApiModule: {
      constants: { ANDROID_API_LEVEL: phone.apiLevel },
      createChannel: (channel) => void channels.set(channel.id, channel),
      displayNotification(notification) {
        check(notification);
        // The service goes first: if it is refused, the throw keeps the notification off the
        // shade. Without the permission on API level 33 or higher the service still runs, but its
        // notification isn't shown.
        if (notification.android.asForegroundService) startService(notification);
        if (phone.apiLevel < 33 || phone.permissions.has(NOTIFY)) {
          shade.set(notification.id, notification);
        }
      },
      createTriggerNotification(notification, trigger) {
        check(notification);
        scheduled.set(notification.id, { notification, trigger });
      },
      cancelAllNotificationsWithIds(ids, kind) {
        // 0 is all, 1 what is shown, 2 what is scheduled.
        if (kind !== 2) forgetShown(ids);
        if (kind !== 1) forgetScheduled(ids);
      },
      cancelDisplayedNotifications: () => shade.clear(),
      cancelAllNotifications() {
        shade.clear();
        scheduled.clear();
      },
      getInitialNotification: () => null,
      stopForegroundService() {
        // The id is needed here, so the shade is cleared of it before the service is forgotten.
        if (phone.service) shade.delete(phone.service.id);
        phone.service = undefined;
      },
    },
  };
}
