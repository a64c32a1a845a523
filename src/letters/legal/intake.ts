import type { ContractType } from '../../gateway/endpoints/legal';

export const LEGAL_CONTRACT_TYPES: readonly ContractType[] = [
  'purchase',
  'sale',
  'production',
  'processing',
  'contracting',
  'partnership',
  'investment',
  'agency',
  'other',
];

/** What the legal team has to know; each group is a step of the form. */
export const LEGAL_INTAKE_GROUPS = [
  {
    id: 'core',
    titleKey: 'legal.create.groupCore',
    questions: [question('subjectGoal', true), question('partiesCapacity', true)],
  },
  {
    id: 'money',
    titleKey: 'legal.create.groupMoney',
    questions: [question('financialTerms', true), question('paymentSettlement', false)],
  },
  {
    id: 'delivery',
    titleKey: 'legal.create.groupDelivery',
    questions: [question('executionDelivery', true), question('technicalStandards', false)],
  },
  {
    id: 'risks',
    titleKey: 'legal.create.groupRisks',
    questions: [question('specialCommitments', false), question('guaranteesRisks', false)],
  },
] as const;

function question<Key extends string>(key: Key, required: boolean) {
  return {
    key,
    titleKey: `legal.intake.${key}.title`,
    hintKey: `legal.intake.${key}.hint`,
    required,
  } as const;
}

export type IntakeGroup = (typeof LEGAL_INTAKE_GROUPS)[number];
export type IntakeQuestion = IntakeGroup['questions'][number];
export type IntakeKey = IntakeQuestion['key'];
/** Holds the questions that were answered or touched. */
export type IntakeAnswers = Partial<Record<IntakeKey, string>>;

export const LEGAL_INTAKE_FIELDS: readonly IntakeQuestion[] = LEGAL_INTAKE_GROUPS.flatMap(
  ({ questions }) => [...questions],
);

export const REQUIRED_INTAKE_KEYS: readonly IntakeKey[] = LEGAL_INTAKE_FIELDS.filter(
  ({ required }) => required,
).map(({ key }) => key);

const SHORTEST_ANSWER = 3;

export const intakeAnswerFilled = (answer: string | undefined): boolean =>
  String(answer ?? '').trim().length >= SHORTEST_ANSWER;

export const missingRequiredIntakeKeys = (answers: IntakeAnswers = {}): IntakeKey[] =>
  REQUIRED_INTAKE_KEYS.filter((key) => !intakeAnswerFilled(answers[key]));

export const groupHasMissingRequired = (
  { questions }: { questions: readonly IntakeQuestion[] },
  answers: IntakeAnswers = {},
): boolean => questions.some(({ key, required }) => required && !intakeAnswerFilled(answers[key]));
