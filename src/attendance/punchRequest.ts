import { todayGregorianTehran } from '../core/dates';
import { joinFacts } from '../core/joinFacts';
import { api } from '../gateway/api';
import { knowsGatewayTime, settledTime } from '../gateway/gatewayClock';
import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import { keyValueStore } from '../platform/keyValueStore';
import type { PunchType } from './nativeLocation';
import { isAutomatic } from './presence';
import { isLikelyNetworkError } from './punchFailure';
import type { OfflinePunch, PunchBody } from './punchQueue';
import { parseTodayChecksPayload } from './todayChecks';

export type PunchGateway = Pick<
  typeof api,
  'recordNfcLocationCheck' | 'recordQrLocationCheck' | 'getMyCheckHistory'
>;

export interface RecordedPunch {
  kind: 'recorded';
  type: PunchType;
  /** Names the tag or code and its workplace, as far as they are known. */
  where: string;
}

const NO_ANSWER = 'The answer is not of the form of the gateway';

/** The longest that a request takes, and as much for two clocks that differ. */
const UNDER_WAY_MS = 60_000;

/** Sends one punch; only an answer of the gateway's form says that it is recorded. */
export async function requestPunch(
  gateway: PunchGateway,
  { channel, body }: Pick<OfflinePunch, 'channel' | 'body'>,
  confirmation?: PunchBody,
): Promise<RecordedPunch> {
  const request = { ...body, ...confirmation };
  const { meta, data } = await (channel === 'qr'
    ? gateway.recordQrLocationCheck(request)
    : gateway.recordNfcLocationCheck(request));
  if (!isRecord(meta) && !isRecord(data)) throw new Error(NO_ANSWER);
  await noteAsKnown([data?._id, data?.timestamp, body.occurredAt]);
  const label = meta?.nfcLabel ?? meta?.qrLabel ?? data?.nfcLabel ?? data?.qrLabel;
  return {
    kind: 'recorded',
    type: (meta?.type ?? data?.type) === 'exit' ? 'exit' : 'enter',
    where: joinFacts(label, meta?.workPlaceName ?? placeNameOf(data)),
  };
}

/**
 * The record of a punch that was sent without an answer, if it has arrived. Fails while the gateway
 * can't say.
 */
export async function findRecorded(
  gateway: PunchGateway,
  punch: OfflinePunch,
): Promise<RecordedPunch | null> {
  // Any answer tells how wrong the phone's clock is.
  if (!knowsGatewayTime()) await readChecks(gateway, [Date.now()]);
  if (!punch.sentAt) return null;
  const madeAt = Date.parse(settledTime({ at: punch.occurredAt, clock: punch.clock }));
  const known = await readKnown();
  const instants = [madeAt - UNDER_WAY_MS, madeAt + 2 * UNDER_WAY_MS];
  const found = (await readChecks(gateway, instants)).find((check) => {
    // Kept to the second, perhaps.
    if (Math.abs(Date.parse(check.timestamp ?? '') - madeAt) < 1000) return true;
    // Sent in its own moment, it got the time at which it came.
    const after = Date.parse(check.timestamp ?? '') - madeAt;
    const cameThen = after > -UNDER_WAY_MS && after < 2 * UNDER_WAY_MS;
    const isAnother = known.includes(check._id) || known.includes(check.timestamp);
    return cameThen && !isAnother && !isAutomatic(check);
  });
  if (!found) return null;
  await noteAsKnown([found._id, found.timestamp]);
  return {
    kind: 'recorded',
    type: found.type === 'exit' ? 'exit' : 'enter',
    where: placeNameOf(found) ?? '',
  };
}

async function readChecks(gateway: PunchGateway, instants: number[]): Promise<AttendanceCheck[]> {
  const days = instants
    .filter(Number.isFinite)
    .map((at) => todayGregorianTehran(new Date(at)))
    .sort();
  try {
    const { data } = await gateway.getMyCheckHistory({ from: days[0], to: days.at(-1) });
    return parseTodayChecksPayload(data).checks;
  } catch (error) {
    // A gateway that refuses to say must not keep the queue from moving.
    if (isLikelyNetworkError(error)) throw error;
    return [];
  }
}

/** Records that belong to other punches of this phone, by id or time. */
const KNOWN_KEY = 'velm_recorded_punches';
const MOST_KNOWN = 120;

async function readKnown(): Promise<unknown[]> {
  try {
    const known: unknown = JSON.parse((await keyValueStore.getItem(KNOWN_KEY)) ?? '[]');
    return Array.isArray(known) ? known : [];
  } catch {
    return [];
  }
}

async function noteAsKnown(marks: unknown[]): Promise<void> {
  const known = [...(await readKnown()), ...marks.filter(Boolean)].slice(-MOST_KNOWN);
  await keyValueStore.setItem(KNOWN_KEY, JSON.stringify(known)).catch(() => {});
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

const placeNameOf = (check?: AttendanceCheck): string | undefined =>
  typeof check?.workPlaceId === 'object' ? check.workPlaceId?.name : undefined;
