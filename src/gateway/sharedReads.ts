import { currentSession, type Session } from './currentSession';
import { createTaskQueue } from './taskQueue';
import type { RawAnswer } from './transport';

interface Read {
  answer: Promise<RawAnswer>;
  begunAt: number;
  session: Session;
}

/** What a slow request brings may be out of date for somebody who asks only now. */
const LONGEST_LEAD_MS = 1000;

/**
 * A phone opens five connections to the gateway at most, and the long poll holds one. However slow
 * the reads are, a face check or a punch has to find another one free.
 */
const inTurn = createTaskQueue(3);

const running = new Map<string, Read>();

/** Screens and services often ask the same at the same moment; they share one request. */
export function shareRead(url: string, send: () => Promise<RawAnswer>): Promise<RawAnswer> {
  const other = running.get(url);
  if (other?.session.stillMine() && Date.now() - other.begunAt < LONGEST_LEAD_MS) {
    return other.answer;
  }
  const read = { answer: inTurn(send), begunAt: Date.now(), session: currentSession() };
  running.set(url, read);
  const release = () => {
    if (running.get(url) === read) running.delete(url);
  };
  read.answer.then(release, release);
  return read.answer;
}

/** Sends a change. Whoever reads after it has to see it, also through another service. */
export async function write(send: () => Promise<RawAnswer>): Promise<RawAnswer> {
  running.clear();
  try {
    return await send();
  } finally {
    running.clear();
  }
}
