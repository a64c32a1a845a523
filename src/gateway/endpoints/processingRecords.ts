import type { InboundTruckReceipt } from './fisheryRecords';

/** What happens to the fish after the harvest: factories, cartons and shipments abroad. */

export type ProductType = 'white' | 'colored';
export type ProcessKind = 'gutted' | 'ungutted';

export interface FactorySettings {
  unloadMinutesPerTruck: number | null;
  glazePercent: number;
  bodyLossPercent: number | null;
}

export interface FactoryName {
  name: string;
  /** Two letters, with which the printed numbers of its cartons begin. */
  code: string;
}

export interface ProcessingFactory extends Partial<FactoryName>, Partial<FactorySettings> {
  _id: string;
}

export interface ProcessingSessionBody {
  farmContractNo: string;
  processingContractNo: string;
  contractName: string;
  productType: ProductType;
  kind: ProcessKind;
  /** Of the empty box. */
  boxWeightKg: number;
}

/** A truck of a harvest plan, as the factory that it was sent to sees it. */
export interface InboundTruck extends Partial<InboundTruckReceipt> {
  harvestPlanId: string;
  truckIndex: number;
  farmName?: string;
  contractCode?: string;
  driverName?: string;
  carNo?: string;
}

export type InboundTruckKey = Pick<InboundTruck, 'harvestPlanId' | 'truckIndex'>;

/** Weighed and labelled by the desktop client. */
export interface Carton {
  _id: string;
  seq?: number;
  jetPrintNo?: string;
  productType?: ProductType;
  kind?: ProcessKind;
  weightBand?: string;
  scaleWeightKg?: number;
  weightWithoutBoxKg?: number;
  weightWithoutGlazeKg?: number;
}

/** One run of a factory under one contract, as lists show it. */
export interface ProcessingSession extends Partial<ProcessingSessionBody> {
  _id: string;
  rowNo?: number;
  occurredAt?: string;
  cartonCount?: number;
  totalWithoutBoxKg?: number | null;
  totalWithoutGlazeKg?: number | null;
  inboundTrucks?: InboundTruck[];
}

export interface ProcessingSessionDetail extends ProcessingSession {
  /** Sent to this factory and in no session yet. */
  waitingTrucks?: InboundTruck[];
  cartons?: Carton[];
}

/** In the order in which a shipment passes them, but for the last. */
export type ExportStatus =
  | 'draft'
  | 'packing'
  | 'approvals'
  | 'loading'
  | 'sealed'
  | 'customs_arrived'
  | 'customs_exited'
  | 'russia_arrived'
  | 'done'
  | 'cancelled';

export type ExportParty = 'fisheries' | 'commercial' | 'logistics' | 'russianCompany';

export interface PackingRow {
  sort?: string;
  cut?: string;
  weightBand?: string;
  grade?: string;
  boxesCount?: number | null;
  netWeightKg?: number | null;
}

export interface ExportTruck {
  driverName?: string;
  driverPhone?: string;
  carNo?: string;
}

export interface VetLicense {
  status?: 'pending' | 'requested' | 'issued' | 'rejected';
  number?: string;
  issuedAt?: string;
}

export interface ExportBody {
  title: string;
  truckCount: number;
  factory: string;
  packingRows: PackingRow[];
  trucks: ExportTruck[];
}

export interface ExportChanges {
  commercialCardNumber?: string;
  customsAppointmentAt?: string;
  factoryManagerNote?: string;
  vetLicense?: VetLicense;
  markLoaded?: true;
  markSealed?: true;
  sealNumber?: string;
  customsArrivedAt?: string;
  customsExitedAt?: string;
  russiaArrivedAt?: string;
}

export interface ExportShipment
  extends Partial<ExportBody>, Omit<ExportChanges, 'markLoaded' | 'markSealed'> {
  _id: string;
  status?: ExportStatus;
  totalBoxes?: number;
  totalNetKg?: number;
  approvals?: Partial<Record<ExportParty, { status?: 'pending' | 'approved'; byName?: string }>>;
  sealedAt?: string;
  qcByName?: string;
}
