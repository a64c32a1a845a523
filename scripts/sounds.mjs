// Makes the app's sound clips anew: `node scripts/sounds.mjs`.
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT } from './setup.mjs';

const FOLDER = path.join(ROOT, 'assets/sounds/tableSoccer');
const RATE = 22_050;

/** Each clip: its length in seconds, and its loudness from -1 to 1 at a moment. */
const CLIPS = {
  // A fingertip on a disc.
  tap: [0.05, (second) => 0.5 * fade(second, 90) * wave(1250, second)],
  // A disc flicked over wood: a low knock, and the click of the nail.
  kick: [
    0.16,
    (second) =>
      0.7 * fade(second, 32) * wave(150 - 260 * second, second) +
      0.3 * fade(second, 220) * wave(2100, second),
  ],
  // Two notes up, then their chord.
  goal1: [0.3, (second) => 0.45 * fade(second, 9) * chord([523, 659], second)],
  goal2: [0.7, (second) => 0.5 * fade(second, 5) * chord([659, 784, 1047], second)],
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

function wave(pitch, second) {
  return Math.sin(2 * Math.PI * pitch * second);
}

/** Starts at once, without a crack, and dies away. */
function fade(second, speed) {
  return Math.min(1, second / 0.002) * Math.exp(-speed * second);
}

function chord(pitches, second) {
  return pitches.reduce((sum, pitch) => sum + wave(pitch, second), 0) / pitches.length;
}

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
