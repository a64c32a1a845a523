import { i18n } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import type { Problems } from '../../../core/useDraft';
import type { useWrite } from '../../../core/useWrite';
import type {
  ExportBody,
  ExportChanges,
  ExportShipment,
  PackingRow,
} from '../../../gateway/endpoints/processingRecords';
import { readInstant } from '../../domain/days';
import { parseLooseNumber, parseWholeNumber } from '../../domain/numbers';
import { newRowKey } from '../../domain/rowKeys';
import { numberProblem } from '../../kit/numberProblem';
import { unreadNumber, type RowNumber } from '../../kit/rowProblem';

/** The screen's one way to write: nothing else goes out meanwhile. */
export type Writing = ReturnType<typeof useWrite<readonly ExportShipment[]>>;

/** In the order in which a shipment passes them. Texts: `fisheries.export.status`. */
const STATUSES = [
  'draft',
  'packing',
  'approvals',
  'loading',
  'sealed',
  'customs_arrived',
  'customs_exited',
  'russia_arrived',
  'done',
] as const;

/** Texts: `fisheries.export.party`. */
export const EXPORT_PARTIES = ['fisheries', 'commercial', 'logistics', 'russianCompany'] as const;

/** In percent; 0 for a cancelled shipment. */
export function progressOf({ status }: Pick<ExportShipment, 'status'>): number {
  const place = STATUSES.findIndex((one) => one === status);
  return Math.round((Math.max(0, place) / (STATUSES.length - 1)) * 100);
}

export type ShipmentFilter = 'all' | 'active' | 'done';

/** What has reached Russia has arrived, but is under way until it is done with. */
export function isListed({ status }: Pick<ExportShipment, 'status'>, filter: ShipmentFilter) {
  if (filter === 'active') return status !== 'done' && status !== 'cancelled';
  return filter === 'all' || status === 'done' || status === 'russia_arrived';
}

/** All values as typed. */
export interface PackingForm {
  key: string;
  sort: string;
  cut: string;
  weightBand: string;
  boxesCount: string;
  netWeightKg: string;
}

export interface ShipmentForm {
  title: string;
  truckCount: string;
  factory: string;
  packingRows: readonly PackingForm[];
  driverName: string;
  driverPhone: string;
  carNo: string;
  commercialCardNumber: string;
  customsAppointment: string;
  factoryManagerNote: string;
}

export const emptyPackingRow = (): PackingForm => ({
  key: newRowKey(),
  sort: '',
  cut: '',
  weightBand: '',
  boxesCount: '',
  netWeightKg: '',
});

export const emptyShipment = (): ShipmentForm => ({
  title: '',
  truckCount: '1',
  factory: '',
  packingRows: [emptyPackingRow()],
  driverName: '',
  driverPhone: '',
  carNo: '',
  commercialCardNumber: '',
  customsAppointment: '',
  factoryManagerNote: '',
});

export const PACKING_NUMBERS = [
  { name: 'boxesCount', label: 'fisheries.export.boxesCount', whole: true },
  { name: 'netWeightKg', label: 'fisheries.plan.netKg' },
] as const satisfies readonly RowNumber<keyof PackingForm>[];

/** What would be lost on the way, since it reads as no number or no date. */
export const shipmentProblems = (form: ShipmentForm): Problems<ShipmentForm> => ({
  truckCount: numberProblem(form.truckCount, i18n.t('fisheries.export.truckCount'), {
    whole: true,
  }),
  packingRows: unreadNumber(form.packingRows, PACKING_NUMBERS)?.text,
  customsAppointment:
    form.customsAppointment.trim() !== '' &&
    !readInstant(form.customsAppointment) &&
    ((t) => t('fisheries.notADate', { field: t('fisheries.export.customsAppointment') })),
});

const packingRow = ({
  sort,
  cut,
  weightBand,
  boxesCount,
  netWeightKg,
}: PackingForm): PackingRow => ({
  sort,
  cut,
  weightBand,
  boxesCount: parseWholeNumber(boxesCount),
  netWeightKg: parseLooseNumber(netWeightKg),
});

export function exportBody(form: ShipmentForm): ExportBody {
  const { title, factory, packingRows, driverName, driverPhone, carNo } = form;
  return {
    title,
    truckCount: parseWholeNumber(form.truckCount) || 1,
    factory,
    packingRows: packingRows.filter(({ sort, netWeightKg }) => sort || netWeightKg).map(packingRow),
    trucks: driverName || carNo ? [{ driverName, driverPhone, carNo }] : [],
  };
}

/** Nothing when none of it was filled in. */
export function commercialData(form: ShipmentForm): ExportChanges | undefined {
  const { commercialCardNumber, customsAppointment, factoryManagerNote } = form;
  if (!commercialCardNumber && !customsAppointment.trim() && !factoryManagerNote) return undefined;
  return {
    commercialCardNumber,
    customsAppointmentAt: readInstant(customsAppointment),
    factoryManagerNote,
  };
}

export const byId =
  (id: string) =>
  ({ _id }: ExportShipment): boolean =>
    isSameId(_id, id);
