/*
 * Shows items of the server as notifications on four channels. The item's type picks the way:
 * pages, food, projects, and the general inbox for the rest. These ways end in `show`, which
 * creates a channel before its first use and then posts, except that a page goes to the native
 * notifier first and reaches `show` only if that can't be called. Display errors reach the caller,
 * but those of a page are only logged.
 */
import { unawaited } from '../core/unawaited';
import { i18n, type TextKey, type Translate } from '../core/i18n';
import { fieldOf, PRESS_FIELDS } from '../core/notificationItem';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';
import { nativeModule } from '../platform/nativeModules';
import { createNotificationChannel, showNotification } from '../platform/notifications';
import { requestNotificationPermission } from '../session/permissions';
import { isFoodItem, isProjectItem, unifiedInboxText } from './notificationTexts';

/**
 * `satisfies` checks that each value is an existing text key, while `as const` keeps the literals.
 * The channel ids in `Channel` are taken from the keys here.
 */
const CHANNEL_NAMES = {
  velm_inbox: 'inbox.channelName',
  velm_food: 'inbox.channelFood',
  velm_projects: 'inbox.channelProjects',
  velm_page: 'page.notificationTitle',
} as const satisfies Record<string, TextKey>;
type Channel = keyof typeof CHANNEL_NAMES;

const PAGE_LOG_TAG = '[pageNotification]';

/**
 * Kept in memory, so every run of the app creates its channels anew on first use. The translated
 * name is fixed at that moment: a change of language reaches it in a later run.
 */
const created = new Set<Channel>();

async function show(
  channel: Channel,
  t: Translate,
  notification: { id: string; title: string; body: string; data?: Record<string, string> },
): Promise<void> {
  if (!created.has(channel)) {
    await createNotificationChannel({
      id: channel,
      name: t(CHANNEL_NAMES[channel]),
      importance: 'high',
    });
    // Noted only after the creation succeeded. If it fails, the channel stays unmarked and the
    // next notification tries again.
    created.add(channel);
  }
  await showNotification({ ...notification, channelId: channel });
}

/** The same item replaces its notification; an item without an id always adds one. */
const idFor = (prefix: string, id: string) => `${prefix}-${id || Date.now()}`;

/** Shows one item of the server on the channel of its kind. */
export async function showUnifiedInboxNotification(
  t: Translate,
  item: UnifiedInboxItem,
): Promise<void> {
  const { title, body } = unifiedInboxText(t, item);
  const id = item._id ? String(item._id) : '';
  const type = item.type ?? '';
  // The id is dropped here, as a page is shown by its words alone and gets an id from the clock.
  if (type === 'page') return showPageNotification(title, body);
  if (isFoodItem(item)) return showFoodNotification({ id, title, body, type, t });
  if (isProjectItem(item)) {
    const cardId = fieldOf(item, 'cardId');
    const boardId = fieldOf(item, 'boardId');
    return showPmNotification({ id, title, body, cardId, boardId, type, t });
  }
  // Every press field is present in the data, empty when the item lacks it. An item with the route
  // 'MissionDetail' and missionId 7 gives screen 'MissionDetail', missionId '7' and letterId ''.
  // Without a route the screen is 'Home'.
  await show('velm_inbox', t, {
    id: idFor('inbox', id),
    title: title || t('inbox.genericTitle'),
    body,
    data: {
      screen: fieldOf(item, 'route') || 'Home',
      ...Object.fromEntries(PRESS_FIELDS.map((name) => [name, fieldOf(item, name)])),
    },
  });
}

/**
 * An empty id is allowed and makes the notification a new one each time; an empty title is
 * replaced by the name of the feature.
 */
interface TypedNotification {
  id: string;
  title: string;
  body: string;
  type: string;
  t?: Translate;
}

/**
 * The 'food' prefix keeps the id apart from an inbox or project notification whose item has the
 * same id.
 */
export async function showFoodNotification({
  id,
  title,
  body,
  type,
  t = i18n.t,
}: TypedNotification): Promise<void> {
  await show('velm_food', t, {
    id: idFor('food', id),
    title: title || t('nav.food'),
    body,
    data: { screen: 'Food', foodType: type },
  });
}

export async function showPmNotification({
  id,
  title,
  body,
  cardId,
  boardId,
  type,
  t = i18n.t,
}: TypedNotification & { cardId: string; boardId: string }): Promise<void> {
  await show('velm_projects', t, {
    id: idFor('pm', id),
    title: title || t('nav.projects'),
    body,
    data: { screen: 'Projects', cardId, boardId, pmType: type },
  });
}

/** Pages ring through the app's own notifier, which also works while the app is closed. */
export async function showPageNotification(title: string, body: string): Promise<void> {
  const notifier = nativeModule('PageNotificationModule');
  // The log is a help for support, never a reason to lose a page.
  const log = (line: string) => unawaited(() => notifier?.log?.(`${PAGE_LOG_TAG} ${line}`));
  // Worked out before the two ways part, so the native notifier and the fallback show the same
  // title.
  const shownTitle = title || i18n.t('page.notificationTitle');
  log(`asked for: ${title} | ${body}`);
  log(`native notifier: ${notifier ? 'present' : 'missing'}`);
  // Covers both a missing module and one without this method; either way the page goes on to the
  // channel below.
  if (notifier?.showPageNotification) {
    try {
      // The module may answer with a promise or with nothing; either way the page is on its way.
      Promise.resolve(notifier.showPageNotification(shownTitle, body)).catch((error: unknown) =>
        log(`failed later: ${messageOf(error)}`),
      );
      log('native notifier called');
      // Returns without waiting for the promise. A later rejection is only logged, because falling
      // back at that point could ring the same page twice.
      return;
    } catch (error) {
      // Only a call that throws at once gets here, and it goes on to the app's own channel.
      log(`native notifier failed: ${messageOf(error)}`);
    }
  }
  try {
    // The empty id makes `idFor` use the current time, so a later page doesn't replace an earlier
    // one.
    await show('velm_page', i18n.t, { id: idFor('page', ''), title: shownTitle, body });
  } catch (error) {
    console.warn(PAGE_LOG_TAG, messageOf(error));
  }
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/**
 * A request that fails counts as a refusal, so callers get false instead of a rejection.
 */
const askForNotifications = () => requestNotificationPermission().catch(() => false);

/**
 * All four names are the same function: the permission isn't asked per channel.
 */
export const requestUnifiedInboxPermission = askForNotifications;
export const requestFoodNotificationPermission = askForNotifications;
export const requestPmNotificationPermission = askForNotifications;
export const requestPageNotificationPermission = askForNotifications;
