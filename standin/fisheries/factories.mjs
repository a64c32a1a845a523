/*
 * Supplies example factories, their processing sessions and the cartons weighed in one session.
 * The records are joined by id: a session names its factory, and every carton names session-1, so
 * the other sessions have none. Each function builds new objects when called, with session times
 * worked out at that moment.
 */
import { instant } from './plans.mjs';

/** @returns {Stored<'listProcessingFactories'>[]} */
export const exampleFactories = () => [
  {
    _id: 'factory-1',
    name: 'وارنو',
    code: 'VA',
    unloadMinutesPerTruck: 45,
    glazePercent: 3,
    bodyLossPercent: 12.5,
  },
  { _id: 'factory-2', name: 'پلمار', code: 'PE', unloadMinutesPerTruck: 60, glazePercent: 4 },
  { _id: 'factory-3', name: 'کارخانهٔ نمونهٔ انزلی', code: 'AN' },
];

/**
 * Cartons and trucks are counted when somebody reads them.
 *
 * @returns {(Stored<'listProcessingSessions'> & { factoryId: string })[]}
 */
export const exampleSessions = () => [
  {
    _id: 'session-1',
    factoryId: 'factory-1',
    rowNo: 1,
    occurredAt: instant(-1),
    contractName: 'خرید قزل‌آلای مزرعهٔ چشمه‌سار',
    farmContractNo: '405-10350',
    processingContractNo: 'V-118',
    productType: 'colored',
    kind: 'gutted',
    boxWeightKg: 1,
  },
  {
    _id: 'session-2',
    factoryId: 'factory-1',
    rowNo: 2,
    occurredAt: instant(0, -3),
    contractName: 'خرید سالمون تالش',
    farmContractNo: '',
    processingContractNo: 'V-119',
    productType: 'white',
    kind: 'ungutted',
    boxWeightKg: 1.2,
  },
  {
    _id: 'session-3',
    factoryId: 'factory-2',
    rowNo: 1,
    occurredAt: instant(-12),
    contractName: 'صید پاییزهٔ مزرعه‌های شمال',
    farmContractNo: '',
    processingContractNo: 'P-77',
    productType: 'white',
    kind: 'gutted',
    boxWeightKg: 1,
  },
];

/**
 * Dealt out in turn by index, so cartons 1 and 7 share a band. Of the 31 cartons the first band
 * gets six and the others five each.
 */
const BANDS = ['0_9_1_4', '1_4_1_8', 'under_0_9', '1_8_2_7', 'grade_b', ''];

/**
 * Weighed by the desktop client: enough for three pages.
 *
 * @returns {(NonNullable<Stored<'getProcessingSession'>['cartons']>[number] & { sessionId: string })[]}
 */
export const exampleCartons = () =>
  Array.from({ length: 31 }, (_, index) => {
    // Spreads the weights between 10.4 and 12.4 kg without chance, so every call gives the same
    // ones. For index 1, 13 / 8 = 1.625 makes 12.025; less the 1 kg box of session-1 that is
    // 11.025, and less the 3 percent glaze of factory-1 it is 10.694 after rounding. A change to
    // either of those records has to be repeated here.
    const scale = 10.4 + ((index * 13) % 17) / 8;
    const round = (weight) => Math.round(weight * 1000) / 1000;
    return {
      _id: `carton-${index + 1}`,
      sessionId: 'session-1',
      seq: index + 1,
      jetPrintNo: `VA-${String(412 + index).padStart(9, '0')}`,
      productType: 'colored',
      kind: 'gutted',
      weightBand: BANDS[index % BANDS.length],
      scaleWeightKg: scale,
      weightWithoutBoxKg: round(scale - 1),
      weightWithoutGlazeKg: round((scale - 1) * 0.97),
    };
  });
