import { readNumber } from '../../core/numberInput';

/** A number as a form or a record holds it. */
export type NumberInput = string | number | null | undefined;

/** Counts and prices have no fraction: "120.000" is a hundred and twenty thousand. */
export interface NumberRule {
  whole?: boolean;
  /** What the field says of the stored number, which may have one all the same. */
  stored?: string;
}

/** What a form says of the numbers that are stored, by field. */
export type StoredTexts = Readonly<Record<string, string>>;

export type TypedNumbers<Name extends string> = Readonly<Partial<Record<Name, NumberInput>>> & {
  readonly stored?: StoredTexts;
};

/** As `readNumber` reads it; nothing for none and for what could mean another number. */
export function parseLooseNumber(
  value: NumberInput,
  { whole = false, stored }: NumberRule = {},
): number | undefined {
  const number =
    typeof value === 'number' ? value : readNumber(value, { whole: whole && value !== stored });
  return Number.isFinite(number) ? number : undefined;
}

export const parseWholeNumber = (value: NumberInput): number | undefined =>
  parseLooseNumber(value, { whole: true });

export const wholeNumberIn = <Name extends string>(
  numbers: TypedNumbers<Name>,
  name: Name,
): number | undefined =>
  parseLooseNumber(numbers[name], { whole: true, stored: numbers.stored?.[name] });

/** Something was typed that is no number: sending it as nothing would lose it. */
export const invalidNumericInput = (value: NumberInput, rule?: NumberRule): boolean =>
  String(value ?? '').trim() !== '' && parseLooseNumber(value, rule) === undefined;

/** What records hold, of which null counts as 0; 0 also for what is no number. */
export function countedNumber(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

/** "1,234,567.891"; what isn't a plain number comes back as it was typed. */
export function formatGroupedNumber(value: NumberInput): string {
  const text = String(value ?? '');
  const [, sign, whole = '', fraction = ''] =
    /^(-?)(\d*)(\.\d*)?$/.exec(parseGroupedNumber(text).trim()) ?? [];
  if (sign === undefined) return text;
  return sign + whole.replace(/\B(?=(\d{3})+$)/g, ',') + fraction;
}

export const parseGroupedNumber = (value: NumberInput): string =>
  String(value ?? '').replace(/,/g, '');

/** Halves go up, also below 0. */
export function rounded(value: number, decimals = 0): number {
  const scale = 10 ** decimals;
  return Math.round(value * scale) / scale;
}

/** A sum without the noise of binary fractions: 0.1 + 0.2 is 0.3 on a screen. */
export const withoutNoise = (sum: number): number => Number(sum.toPrecision(12));

/** A stored number as the text of a form; empty for none. */
export const numberText = (value: NumberInput): string => String(value ?? '');

/** These messages are Persian in either language. */
export const NUMERIC_FIELD_LABELS = {
  maxCapacityTons: 'ظرفیت',
  yearsHarvesting: 'سال برداشت',
  avgWaterTempC: 'میانگین دمای آب',
  lat: 'عرض جغرافیایی',
  lng: 'طول جغرافیایی',
  lengthM: 'طول',
  widthM: 'عرض',
  depthM: 'عمق',
  volumeM3: 'حجم',
  fishCount: 'تعداد ماهی',
  avgWeightGrams: 'وزن متوسط',
  minWeightGrams: 'حداقل وزن',
  maxWeightGrams: 'حداکثر وزن',
  estimatedKg: 'وزن',
  estimatedCount: 'تعداد',
  targetWeightGrams: 'وزن هدف',
  tons: 'تناژ',
} as const;
export type NumericField = keyof typeof NUMERIC_FIELD_LABELS;
const WHOLE_FIELDS: ReadonlySet<NumericField> = new Set(['fishCount', 'estimatedCount']);

/** What is wrong with each field of a form; nothing for a sound one. */
export type FieldErrors = Readonly<Record<string, string>>;

/** The messages for those of the form's fields that hold something other than a number. */
export function numericErrors(
  form: TypedNumbers<NumericField>,
  fields: readonly NumericField[],
): FieldErrors {
  return Object.fromEntries(
    fields
      .filter((field) =>
        invalidNumericInput(form[field], {
          whole: WHOLE_FIELDS.has(field),
          stored: form.stored?.[field],
        }),
      )
      .map((field) => [field, `${NUMERIC_FIELD_LABELS[field]} باید عدد معتبر باشد`]),
  );
}
