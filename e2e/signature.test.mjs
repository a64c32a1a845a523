/*
 * Draws, saves and removes a signature on the settings screens, as an employee would. Strokes go
 * in as mouse moves on the pad, and what came of them is read from the bodies of the logged PUT
 * requests. The requests are not cleared in between, so the count at the end covers the whole
 * test, refused and failed saves included.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, requests, SARA } from './app.mjs';

/** Draws with the finger down from the first of the places on, measured from the pad's corner. */
async function draw(page, ...places) {
  const pad = page.getByRole('img', { name: 'Sign inside the box below' });
  const { x, y } = await pad.boundingBox();
  await page.mouse.move(x + places[0][0], y + places[0][1]);
  await page.mouse.down();
  // With a single place the slice is empty: the finger goes down and up without a move.
  for (const [right, down] of places.slice(1)) await page.mouse.move(x + right, y + down);
  await page.mouse.up();
}

/** Brightness of a picture at some places: 0 is ink, 255 paper. */
const brightness = (page, address, ...places) =>
  page.evaluate(
    async ([src, points]) => {
      const picture = Object.assign(document.createElement('img'), { src });
      await picture.decode();
      // The picture is drawn unscaled from the corner. A place outside it would stay transparent
      // and read as 0, just like ink.
      const canvas = Object.assign(document.createElement('canvas'), { width: 400, height: 300 });
      const context = canvas.getContext('2d');
      context.drawImage(picture, 0, 0);
      return points.map(([x, y]) => context.getImageData(x, y, 1, 1).data[0]);
    },
    [address, places],
  );

test('an employee draws a signature, sees it in the settings and removes it', async () => {
  const page = await openSignedIn(SARA, {
    prepare: () => control('PUT', 'state/correspondence/signatures', {}),
    language: 'en',
    viewport: { width: 360, height: 640 },
  });
  await button(page, 'Settings').click();
  await button(page, 'Draw signature').click();

  const save = button(page, 'Save signature');
  // A mere touch leaves no line, so this save has to be refused.
  await draw(page, [20, 20]);
  await save.click();
  await page.getByText('Please draw your signature first').waitFor();
  await draw(page, [40, 60], [120, 60], [200, 60]);
  await button(page, 'Clear').click();
  await save.click();
  // Neither the touch nor the cleared line may have reached the gateway.
  assert.deepEqual(await requests('/settings/signature$').then(puts), []);

  await draw(page, [40, 100], [120, 100], [200, 100]);
  // Only the first save fails. The second press has to send the same drawing again without a new
  // stroke.
  await control('POST', 'answers', { method: 'PUT', path: '/signature$', times: 1, status: 500 });
  await save.click();
  await page.getByText('Error').waitFor();
  await save.click();
  await page.getByText('Signature saved').waitFor();

  await page.getByRole('img', { name: 'Letter signature' }).waitFor();
  await button(page, 'Remove signature').click();
  await button(page.getByRole('alertdialog'), 'Delete').click();
  await button(page, 'Draw signature').waitFor();
  const sent = await requests('/settings/signature$').then(puts);
  assert.equal(sent.length, 3);
  assert.equal(sent[0], sent[1], 'the drawing outlasts a failed save');
  // The place at 120, 100 is on the last line, the one at 120, 60 on the line that was cleared
  // before.
  assert.deepEqual(await brightness(page, sent[1], [120, 100], [120, 60]), [0, 255]);
  assert.equal(sent[2], '');
  assert.deepEqual(page.faults, []);
});

const puts = (log) =>
  log.filter(({ method }) => method === 'PUT').map(({ body }) => body.letterSignatureDataUrl);
