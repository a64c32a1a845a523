/*
 * Turns a factory's record into form text and back, and tells what is wrong with the text. One
 * half deals with the name and the code made from the English name, the other with three numeric
 * settings. `nameOf` and `settingsOf` give the stored values in the same shape as the bodies made
 * from typed text, so both can be compared field by field.
 */
import { i18n } from '../../../core/i18n';
import type { Problems } from '../../../core/useDraft';
import type {
  FactoryName,
  FactorySettings,
  ProcessingFactory,
} from '../../../gateway/endpoints/processingRecords';
import { numberText, parseLooseNumber } from '../../domain/numbers';
import { factoryCodeFromName } from '../../domain/processing';
import { numberProblem } from '../../kit/numberProblem';

export interface FactoryDraft {
  name: string;
  /** Only the code is made of it. */
  englishName: string;
}

/**
 * Latin letters only: "123" or a name in Persian script counts as no English name.
 */
const hasLetter = (text: string) => /[A-Za-z]/.test(text);

/** An existing factory keeps its code while no English name is given. */
export const codeOf = ({ englishName }: FactoryDraft, storedCode = ''): string =>
  hasLetter(englishName) ? factoryCodeFromName(englishName) : storedCode;

/**
 * A new factory must have an English name. An existing one may leave it blank, but "123" is
 * refused there too, since no code could be made of it.
 */
export const factoryProblems =
  (isNew: boolean) =>
  ({ name, englishName }: FactoryDraft): Problems<FactoryDraft> => ({
    name: !name.trim() && 'processing.factoryNameRequired',
    englishName:
      !hasLetter(englishName) &&
      (isNew || englishName.trim() !== '') &&
      'processing.factoryNameEnRequired',
  });

/**
 * With neither a Latin letter nor a stored code the code comes out empty; `factoryProblems(true)`
 * rules that out beforehand.
 */
export const factoryBody = (draft: FactoryDraft, storedCode?: string): FactoryName => ({
  name: draft.name.trim(),
  code: codeOf(draft, storedCode),
});

export const nameOf = ({ name = '', code = '' }: ProcessingFactory): FactoryName => ({
  name,
  code,
});

/**
 * Shared by the draft, the stored settings and the body. With different defaults, a factory
 * without a glaze would look edited before anyone typed.
 */
const DEFAULT_GLAZE_PERCENT = 3;

/** As typed. */
export type SettingsDraft = Record<keyof FactorySettings, string>;

export const settingsDraft = (factory: ProcessingFactory): SettingsDraft => ({
  unloadMinutesPerTruck: numberText(factory.unloadMinutesPerTruck),
  glazePercent: numberText(factory.glazePercent ?? DEFAULT_GLAZE_PERCENT),
  bodyLossPercent: numberText(factory.bodyLossPercent),
});

/**
 * Only a missing glaze gets the default: a stored 0 stays 0, where `||` would make it 3.
 */
export const settingsOf = (factory: ProcessingFactory): FactorySettings => ({
  unloadMinutesPerTruck: factory.unloadMinutesPerTruck ?? null,
  glazePercent: factory.glazePercent ?? DEFAULT_GLAZE_PERCENT,
  bodyLossPercent: factory.bodyLossPercent ?? null,
});

/** In the order of the form. */
export const SETTINGS = ['unloadMinutesPerTruck', 'glazePercent', 'bodyLossPercent'] as const;

export const settingsProblems = (draft: SettingsDraft): Problems<SettingsDraft> =>
  Object.fromEntries(
    SETTINGS.map((name) => [name, numberProblem(draft[name], i18n.t(`processing.${name}`))]),
  );

export const settingsBody = (draft: SettingsDraft): FactorySettings => ({
  unloadMinutesPerTruck: parseLooseNumber(draft.unloadMinutesPerTruck) ?? null,
  glazePercent: parseLooseNumber(draft.glazePercent) ?? DEFAULT_GLAZE_PERCENT,
  bodyLossPercent: parseLooseNumber(draft.bodyLossPercent) ?? null,
});
