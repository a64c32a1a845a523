import { DOWNLOAD_SITE, GATEWAY_BASE } from '../gateway/config';
import { authorization, handleErr } from '../gateway/transport';
import { httpRequest } from '../platform/http';
import { toNumber, type DownloadChannel } from './appInfo';
import { ATTENDANCE_BASE } from './releaseAddresses';

/** What a server publishes about a release, as it sends it. */
type Manifest = Record<string, unknown>;

/** One published bundle in the server's list of changes; any field may be missing. */
export interface OtaChangelogEntry {
  jsVersion?: unknown;
  builtAt?: unknown;
  releaseNotesFa?: unknown;
  releaseNotesEn?: unknown;
}

class ReleaseCheckError extends Error {
  override readonly name = 'ReleaseCheckError';

  constructor(
    message: string,
    readonly httpStatus?: number,
    readonly serverMessage?: string,
  ) {
    super(message);
  }
}

/** The server was reached, though it told of no release. */
export const isServerAnswer = (failure: unknown): boolean => failure instanceof ReleaseCheckError;

const JSON_ONLY = { Accept: 'application/json' };

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function parseRecord(text: string): Manifest {
  const body: unknown = JSON.parse(text.trim() || '{}');
  return isRecord(body) ? body : {};
}

function serverMessage(text: string): string {
  try {
    const { error, message } = parseRecord(text);
    return String(error || message || '');
  } catch {
    return '';
  }
}

/** The manifest from the first address that has a usable one; fails as the last address did. */
async function readManifest(
  check: 'ota_check' | 'update_check',
  paths: string[],
  query: string,
  isUsable: (manifest: Manifest) => boolean,
): Promise<Manifest> {
  let failure: unknown = new ReleaseCheckError(`${check}_failed`);
  for (const path of paths) {
    try {
      const { ok, status, text } = await httpRequest(`${ATTENDANCE_BASE}${path}?${query}`, {
        headers: { ...JSON_ONLY, ...authorization() },
      });
      if (!ok) {
        throw new ReleaseCheckError(`${check}_http_${status}`, status, serverMessage(text));
      }
      const body = parseRecord(text);
      const manifest = isRecord(body.data) ? body.data : body;
      if (isUsable(manifest)) return manifest;
      throw new ReleaseCheckError(`${check}_invalid_payload`);
    } catch (error) {
      failure = error;
    }
  }
  throw failure;
}

export function readOtaManifest(): Promise<Manifest> {
  return readManifest(
    'ota_check',
    ['/public/app-ota', '/system-settings/public/app-ota'],
    `t=${Date.now()}`,
    ({ jsVersion }) => toNumber(jsVersion) !== 0,
  );
}

export function readApkManifest(channel: DownloadChannel): Promise<Manifest> {
  return readManifest(
    'update_check',
    ['/public/app-release', '/system-settings/public/app-release', '/system-settings/app-release'],
    `channel=${channel}&t=${Date.now()}`,
    ({ versionCode, versionName }) => Boolean(versionCode || versionName),
  );
}

export const textLines = (value: unknown): string[] =>
  Array.isArray(value) ? value.map(String) : [];

function changelogOf(manifest: Manifest): OtaChangelogEntry[] {
  const { changelog, jsVersion, builtAt, releaseNotesFa, releaseNotesEn } = manifest;
  if (Array.isArray(changelog) && changelog.length > 0) return changelog.filter(isRecord);
  if (toNumber(jsVersion) === 0) return [];
  return [
    {
      jsVersion: toNumber(jsVersion),
      builtAt: builtAt ?? null,
      releaseNotesFa: textLines(releaseNotesFa),
      releaseNotesEn: textLines(releaseNotesEn),
    },
  ];
}

async function readPublishedChangelog(origin: string): Promise<OtaChangelogEntry[]> {
  const address = `${origin}/downloads/android/ota/ota.json?t=${Date.now()}`;
  const { ok, text } = await httpRequest(address, { headers: JSON_ONLY });
  return ok ? changelogOf(parseRecord(text)) : [];
}

/** What the published bundles changed; fails when none tells and one of the servers was out of reach. */
export async function fetchOtaChangelog(): Promise<OtaChangelogEntry[]> {
  const sources = [
    async () => changelogOf(await readOtaManifest()),
    () => readPublishedChangelog(DOWNLOAD_SITE),
    () => readPublishedChangelog(new URL(GATEWAY_BASE).origin),
  ];
  let failure: unknown;
  for (const readEntries of sources) {
    try {
      const entries = await readEntries();
      if (entries.length > 0) return entries;
    } catch (error) {
      // The next source may still answer.
      if (!isServerAnswer(error)) failure = error;
    }
  }
  return failure === undefined ? [] : handleErr(failure);
}
