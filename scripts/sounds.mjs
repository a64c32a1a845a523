// Makes the app's sound clips anew: `node scripts/sounds.mjs`.
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from './setup.mjs';

const FOLDER = path.join(ROOT, 'assets/sounds/tableSoccer');
const RATE = 22_050;

/** Each clip: its length in seconds, and its loudness from -1 to 1 at a moment. */
const CLIPS = {
  // A referee's whistle: two close tones, and the ball inside that makes them tremble.
  whistle: [
    0.9,
    (second) => {
      const tremble = Math.sin(2 * Math.PI * 34 * second);
      const tone = (pitch) => Math.sin(2 * Math.PI * pitch * second + 1.4 * tremble);
      const swell = Math.min(1, second / 0.03, (0.9 - second) / 0.12);
      return swell * (0.72 + 0.28 * tremble) * (0.5 * tone(2350) + 0.35 * tone(2790));
    },
  ],
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, [seconds, loudness]] of Object.entries(CLIPS)) {
  const samples = Int16Array.from({ length: seconds * RATE }, (_, index) =>
    Math.round(loudness(index / RATE) * 32_767),
  );
  writeFileSync(path.join(FOLDER, `${name}.wav`), wav(samples));
}

function wav(samples) {
  const header = Buffer.alloc(44);
  header.write('RIFF', 0);
  header.writeUInt32LE(36 + samples.byteLength, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(samples.byteLength, 40);
  return Buffer.concat([header, Buffer.from(samples.buffer)]);
}
