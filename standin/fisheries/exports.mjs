/*
 * Builds one example shipment for each row of WAY. A row holds a title, a status and a function;
 * exampleExports fills in a common record and spreads the function's result over it last, so a row
 * can replace the empty approvals and vetLicense. The dates are worked out inside these functions,
 * at each call. WAY stands below its user, so exampleExports can run only once the module has
 * loaded.
 */
import { instant } from './plans.mjs';

/** @typedef {Stored<'listFisheriesExports'>} Shipment */

const approved = (byName) => ({ status: /** @type {const} */ ('approved'), byName });
/**
 * Shipments share this object, as they do ISSUED and TRUCK, so a change made in place to one
 * shipment's approvals would show in the others.
 */
const ALL_APPROVED = {
  fisheries: approved('نیما صالحی'),
  commercial: approved('کاوه نوری'),
  logistics: approved('علی قاسمی'),
  russianCompany: approved('ایوان پتروف'),
};
const ISSUED = { status: /** @type {const} */ ('issued'), number: 'IVO-44120' };
const TRUCK = { driverName: 'بهروز قنبری', driverPhone: '09120000801', carNo: '44 ع 518 21' };

/** A shipment at each point of its way to Russia. @returns {Shipment[]} */
export const exampleExports = () =>
  WAY.map(([title, status, more], index) => {
    // The totals below repeat the row figures and have to change with them: the first shipment has
    // 900 + 80 = 980 boxes and 9000 + 640.5 = 9640.5 kg.
    const boxes = 900 + index * 60;
    return {
      _id: `export-${index + 1}`,
      title,
      factory: index % 2 ? 'پلمار' : 'وارنو',
      status,
      truckCount: 1 + (index % 3),
      packingRows: [
        {
          sort: 'A',
          cut: 'شکم‌خالی',
          weightBand: '0.9–1.4',
          boxesCount: boxes,
          netWeightKg: boxes * 10,
        },
        {
          sort: 'B',
          cut: 'فیله',
          weightBand: '1.4–1.8',
          grade: 'B',
          boxesCount: 80,
          netWeightKg: 640.5,
        },
      ],
      trucks: status === 'draft' ? [] : [TRUCK],
      totalBoxes: boxes + 80,
      totalNetKg: boxes * 10 + 640.5,
      approvals: {},
      vetLicense: {},
      ...more(),
    };
  });

/**
 * What a shipment has from its sealing on. Later stages spread this first and add their own
 * instants, which have to follow -6 in order: the last one uses -5, -3 and -1.
 */
const sealed = () => ({
  approvals: ALL_APPROVED,
  vetLicense: ISSUED,
  sealedAt: instant(-6),
  sealNumber: 'RU-70031',
  qcByName: 'سارا محمدی',
});

/** @type {[string, Shipment['status'], () => Partial<Shipment>][]} */
const WAY = [
  ['قزل‌آلای منجمد، آستراخان', 'draft', () => ({})],
  ['فیلهٔ سالمون، مسکو', 'packing', () => ({ approvals: { fisheries: approved('نیما صالحی') } })],
  [
    'قزل‌آلای شکم‌خالی، سن‌پترزبورگ',
    'approvals',
    () => ({ approvals: ALL_APPROVED, vetLicense: { status: 'requested' } }),
  ],
  ['سالمون کامل، کازان', 'loading', () => ({ approvals: ALL_APPROVED, vetLicense: ISSUED })],
  ['قزل‌آلای منجمد، ولگوگراد', 'sealed', sealed],
  ['فیلهٔ قزل‌آلا، مسکو', 'customs_arrived', () => ({ ...sealed(), customsArrivedAt: instant(-4) })],
  [
    'سالمون شکم‌خالی، ساراتوف',
    'russia_arrived',
    () => ({
      ...sealed(),
      customsArrivedAt: instant(-5),
      customsExitedAt: instant(-3),
      russiaArrivedAt: instant(-1),
    }),
  ],
  ['ماهی خاویاری، آستراخان', 'cancelled', () => ({ vetLicense: { status: 'rejected' } })],
];
