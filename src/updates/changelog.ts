import { compareVersions, toNumber } from './appInfo';
import { textLines, type OtaChangelogEntry } from './releaseManifests';

export type ReleaseNotes = Record<string, { fa: string[]; en: string[] }>;

export interface ChangelogEntry {
  key: string;
  /** Whether a quick update or an app version brought the changes. */
  kind: 'ota' | 'apk';
  version: string;
  items: string[];
}

/** Quick updates first, then the app's versions, the newest of each on top. */
export function buildChangelog(
  published: OtaChangelogEntry[],
  releaseNotes: ReleaseNotes,
  language: string,
): ChangelogEntry[] {
  const isPersian = language.startsWith('fa');
  const pick = (fa: string[], en: string[]) => {
    const [preferred, other] = isPersian ? [fa, en] : [en, fa];
    return preferred.length > 0 ? preferred : other;
  };
  const quickUpdates = published
    .map(({ jsVersion, releaseNotesFa, releaseNotesEn }) => ({
      number: toNumber(jsVersion),
      items: pick(textLines(releaseNotesFa), textLines(releaseNotesEn)).filter(Boolean),
    }))
    .filter(({ number }) => number > 0)
    .sort((a, b) => b.number - a.number)
    .map(({ number, items }) => entry('ota', String(number), items));
  const appVersions = Object.entries(releaseNotes)
    .sort(([a], [b]) => compareVersions(b, a))
    .map(([version, { fa, en }]) => entry('apk', version, pick(fa, en)));
  return [...quickUpdates, ...appVersions].filter(({ items }) => items.length > 0);
}

const entry = (kind: ChangelogEntry['kind'], version: string, items: string[]) => ({
  key: `${kind}-${version}`,
  kind,
  version,
  items,
});
