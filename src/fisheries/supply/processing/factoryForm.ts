import type { Problems } from '../../../core/useDraft';
import type {
  FactoryName,
  FactorySettings,
  ProcessingFactory,
} from '../../../gateway/endpoints/processingRecords';
import { numberText } from '../../domain/numbers';
import { factoryCodeFromName } from '../../domain/processing';

export interface FactoryDraft {
  name: string;
  /** Only the code is made of it. */
  englishName: string;
}

const hasLetter = (text: string) => /[A-Za-z]/.test(text);

/** An existing factory keeps its code while no English name is given. */
export const codeOf = ({ englishName }: FactoryDraft, storedCode = ''): string =>
  hasLetter(englishName) ? factoryCodeFromName(englishName) : storedCode;

export const factoryProblems =
  (isNew: boolean) =>
  ({ name, englishName }: FactoryDraft): Problems<FactoryDraft> => ({
    name: !name.trim() && 'processing.factoryNameRequired',
    englishName:
      !hasLetter(englishName) &&
      (isNew || englishName.trim() !== '') &&
      'processing.factoryNameEnRequired',
  });

export const factoryBody = (draft: FactoryDraft, storedCode?: string): FactoryName => ({
  name: draft.name.trim(),
  code: codeOf(draft, storedCode),
});

export const nameOf = ({ name = '', code = '' }: ProcessingFactory): FactoryName => ({
  name,
  code,
});

const DEFAULT_GLAZE_PERCENT = 3;

/** As typed. */
export type SettingsDraft = Record<keyof FactorySettings, string>;

export const settingsDraft = (factory: ProcessingFactory): SettingsDraft => ({
  unloadMinutesPerTruck: numberText(factory.unloadMinutesPerTruck),
  glazePercent: numberText(factory.glazePercent ?? DEFAULT_GLAZE_PERCENT),
  bodyLossPercent: numberText(factory.bodyLossPercent),
});

export const settingsOf = (factory: ProcessingFactory): FactorySettings => ({
  unloadMinutesPerTruck: factory.unloadMinutesPerTruck ?? null,
  glazePercent: factory.glazePercent ?? DEFAULT_GLAZE_PERCENT,
  bodyLossPercent: factory.bodyLossPercent ?? null,
});

/** Nothing where one of them is no number. */
export function settingsBody(draft: SettingsDraft): FactorySettings | undefined {
  const read = (text: string) => (text.trim() ? Number(text) : null);
  const settings = {
    unloadMinutesPerTruck: read(draft.unloadMinutesPerTruck),
    glazePercent: read(draft.glazePercent) ?? DEFAULT_GLAZE_PERCENT,
    bodyLossPercent: read(draft.bodyLossPercent),
  };
  return Object.values(settings).some(Number.isNaN) ? undefined : settings;
}
