import assert from 'node:assert/strict';
import { test } from 'node:test';
import axe from 'axe-core';
import { button, device, openApp } from './app.mjs';

const RULES = {
  // The colours are given.
  'color-contrast': { enabled: false },
  // Labels join the texts of a row by full stops, for the pauses between them.
  'label-content-name-mismatch': { enabled: false },
};

/** What axe-core finds wrong with what the phone shows. */
async function faultsOf(page, state) {
  const { violations } = await page.evaluate(
    (rules) => window.axe.run('#phone-screen', { rules, resultTypes: ['violations'] }),
    RULES,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html }) => `${state}: ${id}: ${html.slice(0, 200)}`),
  );
}

test('the kit for screens can be heard, its form with errors too', async () => {
  const page = await openApp();
  await page.goto(new URL('/gallery.html?en', page.url()).href);
  await button(page, /^List/).waitFor();
  await page.evaluate(axe.source);
  const faults = await faultsOf(page, 'contents');

  const look = async (name, opens = []) => {
    await button(page, new RegExp(`^${name}\\b`)).click();
    await button(page, 'Back').first().waitFor();
    if (name === 'Form') await button(page, 'Send').click();
    faults.push(...(await faultsOf(page, name)));
    for (const opener of opens) {
      await button(page, opener).click();
      await page.getByRole('dialog').waitFor();
      faults.push(...(await faultsOf(page, `${name}, ${opener}`)));
      await device(page, 'back');
    }
  };
  await look('Pieces');
  await device(page, 'back');
  await look('Sheets', ['BottomSheet', 'ChoiceSheet', 'RejectReasonModal']);
  await device(page, 'back');
  await look('Form', [/DateField/]);
  assert.deepEqual(faults, []);

  // A field keeps its name once something is typed.
  await page.getByRole('textbox', { name: 'FormField', exact: true }).fill('A title');
  await page.getByRole('textbox', { name: 'FormField', exact: true }).waitFor();
  assert.deepEqual(page.faults, []);
});
