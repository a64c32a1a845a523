// What the journeys of missions share.
import { button, pressNews, requests, until } from './app.mjs';

/** Waits until so many phones hear of what happens from now on. */
export async function listening(page, phones) {
  await until(async () => {
    const asked = await requests('/notifications/api/v1/me$');
    return new Set(asked.map(({ bearer }) => bearer)).size >= phones;
  }, 'the phone to listen');
  return page;
}

/** Opens a mission on the phone of a listening employee, at one of its tabs. */
export async function openMission(page, userId, missionId, tabName) {
  await pressNews(page, userId, 'MissionDetail', { missionId });
  await tab(page, tabName).click();
}

export const tab = (page, name) => page.getByRole('tab', { name, exact: true });

/** Picks one of a field's choices in its sheet. */
export async function choose(page, field, choice) {
  await button(page, new RegExp(`^${field}: `)).click();
  await button(page.getByRole('dialog'), choice).click();
}

/** Picks a day of the next Persian month, which a request may always begin in. */
export async function chooseDay(page, field, day) {
  await button(page, new RegExp(`^${field}: `)).click();
  await button(page, 'ماه بعد').click();
  await button(page, new RegExp(`^${day} `)).click();
}

export const PHOTO = {
  name: 'receipt.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
    'base64',
  ),
};
