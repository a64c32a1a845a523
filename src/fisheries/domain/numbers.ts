import { toLatinDigits } from '../../core/digits';

/** A number as a form or a record holds it. */
export type NumberInput = string | number | null | undefined;

/** Reads what people type: any digits, commas between thousands. No comma is a decimal point. */
export function parseLooseNumber(value: NumberInput): number | undefined {
  const text = toLatinDigits(value).trim().replace(/[,،]/g, '');
  const number = text === '' ? NaN : Number(text);
  return Number.isFinite(number) ? number : undefined;
}

/** Something was typed that is no number: sending it as nothing would lose it. */
export const invalidNumericInput = (value: NumberInput): boolean =>
  String(value ?? '').trim() !== '' && parseLooseNumber(value) === undefined;

const GROUPED = /^[-+]?[1-9]\d{0,2}([,،]\d{3})+(\.\d*)?$/;

/** For forms: "1,5" was meant as a fraction, and would be read as 15. */
export const isMistypedNumber = (value: NumberInput): boolean =>
  invalidNumericInput(value) ||
  (/[,،]/.test(String(value ?? '')) && !GROUPED.test(toLatinDigits(value).trim()));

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

/** What is wrong with each field of a form; nothing for a sound one. */
export type FieldErrors = Readonly<Record<string, string>>;

/** The messages for those of the form's fields that hold something other than a number. */
export function numericErrors(
  form: Readonly<Partial<Record<NumericField, NumberInput>>>,
  fields: readonly NumericField[],
): FieldErrors {
  return Object.fromEntries(
    fields
      .filter((field) => isMistypedNumber(form[field]))
      .map((field) => [field, `${NUMERIC_FIELD_LABELS[field]} باید عدد معتبر باشد`]),
  );
}
