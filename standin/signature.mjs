import { png } from './picture.mjs';

const WIDTH = 240;
const HEIGHT = 96;

/** An invented signature as the app stores one: a PNG, whose stroke differs for each name. */
export function signatureOf(name) {
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)) % 9973, 7);
  // Each row of the picture starts with a byte that names its filter.
  const pixels = Buffer.alloc(HEIGHT * (WIDTH + 1), 255);
  for (let row = 0; row < HEIGHT; row += 1) pixels[row * (WIDTH + 1)] = 0;

  const loops = 3 + (seed % 3);
  for (let step = 0; step <= 4000; step += 1) {
    const part = step / 4000;
    const turn = part * loops * 2 * Math.PI;
    const x = 30 + part * 160 + Math.sin(turn + seed) * 18;
    const y = 48 + Math.cos(turn * 1.3) * (26 - part * 16) + Math.sin(part * 5 + seed) * 8;
    for (const [dx, dy] of [
      [0, 0],
      [1, 0],
      [0, 1],
      [1, 1],
    ]) {
      pixels[(Math.round(y) + dy) * (WIDTH + 1) + 1 + Math.round(x) + dx] = 40;
    }
  }

  return `data:image/png;base64,${png(WIDTH, HEIGHT, pixels).toString('base64')}`;
}
