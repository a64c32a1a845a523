// What the journeys of missions share.
import { control, device, requests, until } from './app.mjs';

/** Waits until so many phones hear of what happens from now on. */
export async function listening(page, phones) {
  await until(async () => {
    const asked = await requests('/notifications/api/v1/me$');
    return new Set(asked.map(({ bearer }) => bearer)).size >= phones;
  }, 'the phone to listen');
  return page;
}

export async function openNotification(page, title) {
  const find = async () =>
    (await device(page, 'notifications')).find((shown) => shown.title === title);
  await device(page, 'pressNotification', (await until(find, `"${title}"`)).id);
}

/** Opens a mission on the phone of a listening employee, at one of its tabs. */
export async function openMission(page, userId, missionId, tabName) {
  const item = { title: missionId, data: { route: 'MissionDetail', missionId } };
  await control('POST', 'notify', { userId, item });
  await openNotification(page, missionId);
  await tab(page, tabName).click();
}

export const tab = (page, name) => page.getByRole('tab', { name, exact: true });
