import type { Id } from '../url';

/**
 * The records of the fisheries service. Instants and days are ISO texts, prices toman. The service
 * holds what older versions and the desktop client wrote, so most fields may be missing.
 */

export interface GeoPoint {
  lat: number;
  lng: number;
}

type Measured = number | null;

export type WeightClass = 'under_900' | '900_1400' | '1400_1800' | 'over_1800';

/** Fish of one size class, in a pond or newly stocked. */
export interface StockingLot {
  band: WeightClass;
  estimatedKg?: number;
  estimatedCount?: number;
  avgWeightGrams?: number;
}

export interface PondRecord {
  _id?: string;
  /** Its number on the farm, from 1. */
  name?: string;
  kind?: string;
  shape?: string;
  species?: string;
  volumeM3?: number;
  lengthM?: number;
  widthM?: number;
  depthM?: number;
  fishCount?: number;
  minWeightGrams?: number;
  maxWeightGrams?: number;
  avgWeightGrams?: number;
  colorScale?: number;
  notes?: string;
  biomassKg?: number;
  stage?: string;
  lots?: StockingLot[];
}

/** One species of an estimate. */
export interface TonnageLine {
  species?: string;
  estimatedTons?: Measured;
  pricePerKg?: Measured;
  minWeightGrams?: Measured;
  maxWeightGrams?: Measured;
}

export interface TonnageEstimateBody {
  source: 'phone';
  lines: TonnageLine[];
  notes: string;
}

export interface TonnageEstimate {
  _id?: string;
  /** In place of `_id` on older ones. */
  id?: string;
  source?: string;
  lines?: TonnageLine[];
  notes?: string;
  reportedAt?: string;
  createdAt?: string;
  createdBy?: Id;
}

export type InspectionKind = 'purchase' | 'statistical' | 'pre_catch' | 'catch';
export type ReviewStatus = 'pending' | 'approved' | 'rejected';

/** One dissected fish. */
export interface PurchaseSample {
  totalWeightGrams?: Measured;
  headWeightGrams?: Measured;
  visceraWeightGrams?: Measured;
  caviarWeightGrams?: Measured;
  filletWeightGrams?: Measured;
  /** The fillet weight under its older name. */
  guttedWeightGrams?: Measured;
  meatColor?: string;
  /** The older name of `meatColor`. */
  steakColor?: string;
}

export interface InspectionBody {
  inspectionKind?: InspectionKind;
  inspectedAt?: string;
  /** "09:30", Tehran time. */
  inspectionHour?: string;
  inspectorId?: Id;
  inspectorName?: string;
  address?: string;
  location?: GeoPoint | null;
  species?: string;
  /** The species under its older name. */
  fishType?: string;
  waterTempC?: Measured;
  estimatedTons?: Measured;
  smell?: string;
  roadAccess?: string;
  /** The road access under its older name. */
  roadType?: string;
  diseaseStatus?: string;
  labSent?: string;
  inspectorOpinion?: string;
  dissections?: PurchaseSample[];
  notes?: string;
}

export interface InspectionRecord extends InspectionBody {
  _id?: string;
  reviewStatus?: ReviewStatus;
  createdByName?: string;
  filledByName?: string;
  minWeightGrams?: Measured;
  maxWeightGrams?: Measured;
  farmerName?: string;
  farmerContact?: string;
  provinceCity?: string;
  ponds?: unknown[];
}

export type LabResult = 'pass' | 'watch' | 'fail' | 'pending';

export interface LabChanges {
  result: LabResult;
  notes: string;
  /** Photos travel as data addresses. */
  resultPhoto: string;
  sampleCode: string;
  farmVetPhone: string;
  boxCodePhoto: string;
}

/** What one laboratory was sent; those of one `roundId` went out together. */
export interface LabRecord extends Partial<LabChanges> {
  _id?: string;
  /** The laboratory, where `labName` is missing. */
  id?: string;
  labName?: string;
  roundId?: string;
  inspectionId?: Id;
  sentAt?: string;
  testedAt?: string;
  createdAt?: string;
}

export type ContractKind = 'price_sort_fix' | 'draft_sign';
export type FisheriesContractStatus = 'draft' | 'pending_sign' | 'signed' | 'cancelled';
/** Where the fish are sorted. */
export type ContractSort = 'factory' | 'farm';
export type ContractFishType = 'white' | 'gutted' | 'ungutted';

export interface ContractWeightBand {
  /** The app writes these four as digits without separators. */
  minWeightGrams?: string | Measured;
  maxWeightGrams?: string | Measured;
  pricePerKg?: string | Measured;
  tons?: string | Measured;
  lineTotal?: Measured;
}

export interface ContractBody {
  /** Without it the contract stands alone. */
  inspectionId?: Id;
  contractCode: string;
  ownerNationalId: string;
  startedAt: string;
  expiresAt: string;
  sort: ContractSort;
  fishType: ContractFishType;
  agreedTons: Measured;
  totalPrice: Measured;
  weightBands: ContractWeightBand[];
  /** `totalPrice` as text. */
  price: string;
  content: string;
  notes: string;
}

export interface NewContractBody extends ContractBody {
  roundId: string;
  kind: ContractKind;
}

export interface ContractRecord extends Partial<Omit<NewContractBody, 'sort' | 'fishType'>> {
  _id?: string;
  sort?: ContractSort | '';
  fishType?: ContractFishType | '';
  status?: FisheriesContractStatus;
  createdAt?: string;
  signedAt?: string;
  createdByName?: string;
}

export type PermitStatus = 'not_done' | 'in_progress' | 'done';
export type PlanStatus =
  | 'planned'
  | 'teams_confirmed'
  | 'caught'
  | 'processing'
  | 'stored'
  | 'cancelled'
  | 'done'
  | 'completed'
  | 'in_progress';

export interface PlanTruckLoad {
  basketCount?: number;
  fishCount?: number;
  /** Kilograms. */
  weight?: number;
}

/** What the factory writes down when a truck arrives. */
export interface InboundTruckReceipt {
  sealNo: string;
  fullBasketCount: Measured;
  emptyBasketCount: Measured;
  unloadedAt: string | null;
  dirtyHallEnteredAt: string | null;
  cleanHallEnteredAt: string | null;
}

export interface PlanTruckBody {
  driverName?: string;
  carNo?: string;
  iceBlockCount?: number;
  icePowderCount?: number;
  /** Kilograms, whatever its name says. */
  capacityTons?: number;
  trackingCode?: string;
  sealNo?: string;
  boxCount?: number;
  tubCount?: number;
  /** The name of the processing factory. */
  destination?: string;
  processingFactoryId?: string;
  processingSessionId?: string;
  /** As `destination`. */
  factory?: string;
  fullBasketCount?: Measured;
  emptyBasketCount?: Measured;
  permitStatus?: PermitStatus;
  loads?: PlanTruckLoad[];
}

/** A truck has no id: its place in the plan's list, from 0, names it. */
export interface PlanTruck extends PlanTruckBody {
  sentToFactoryAt?: string;
  unloadedAt?: string | null;
  dirtyHallEnteredAt?: string | null;
  cleanHallEnteredAt?: string | null;
  /** How older trucks say their ice. */
  iceType?: 'block' | 'powder';
  iceKg?: number;
}

/** Holds only what its sender may fill in. */
export interface HarvestPlanBody {
  plannedAt?: string;
  factory?: string;
  veinTeam?: string;
  inspectorId?: Id;
  inspectorName?: string;
  contractCode?: string;
  notes?: string;
  trucks?: PlanTruckBody[];
}

export interface HarvestPlanChanges extends HarvestPlanBody {
  notifyFeedCutoff?: true;
  confirmTeams?: true;
}

export interface HarvestPlan extends Omit<HarvestPlanBody, 'trucks'> {
  _id: string;
  status?: PlanStatus;
  feedCutoffAt?: string;
  feedCutoffNotifiedAt?: string;
  /** Of trucks without one of their own. */
  permitStatus?: PermitStatus;
  createdByName?: string;
  trucks?: PlanTruck[];
}

/** Gutted fish have heads, caviar and liver to weigh. Null stands for a text that isn't a number. */
export interface PlanProcessingBody {
  kind: 'gutted' | 'ungutted';
  inputKg?: Measured;
  grossWeightKg?: Measured;
  boxWeightKg?: Measured;
  glazeWeightKg?: Measured;
  netWeightKg?: Measured;
  headKg?: Measured;
  caviarKg?: Measured;
  liverKg?: Measured;
  gradeBKg?: Measured;
}

export interface PlanProcessingRecord extends Partial<PlanProcessingBody> {
  _id?: string;
  planId?: Id;
}

export interface HarvestBox {
  boxNo?: number;
  netWeightKg?: number;
}

export interface HarvestTruck {
  truckNumber?: number;
  driverName?: string;
  carNo?: string;
  boxes?: HarvestBox[];
}

export interface CatchSample {
  fishWeightGrams?: number;
  visceraWeightGrams?: number;
  guttedWeightGrams?: number;
  guttedWithoutHeadGrams?: number;
  meatColor?: string;
  caviarWeightGrams?: number;
}

export interface HarvestBody {
  harvestedAt?: string;
  pondId?: string;
  dayIndex?: number;
  inspectorName?: string;
  veinCuttingTeam?: string;
  trucks?: HarvestTruck[];
  gradeBKg?: number;
  dissections?: CatchSample[];
  sampleAveragesGrams?: number[];
  tons?: number;
  destination?: string;
  notes?: string;
}

export interface HarvestRecord extends HarvestBody {
  _id?: string;
}

export interface StockingRecord {
  stockedAt?: string;
  pondId?: string;
  targetWeightGrams?: number;
  supplier?: string;
  notes?: string;
  lots?: StockingLot[];
}

export type InventoryFishType = 'gutted' | 'ungutted' | 'white' | 'triploid';

/** One kind of fish on hand. The list is written whole: a line left out is removed. */
export interface InventoryLine {
  /** The service gives it to new lines. */
  _id?: string;
  fishWeightGrams?: Measured;
  amountTons?: Measured;
  fishType?: InventoryFishType | '';
  sentToShop?: boolean;
}

export interface FarmInventory {
  lines?: InventoryLine[];
  totalTons?: number;
}

export type ShopDecision = 'approved' | 'hold' | 'rejected';

export interface ShopSendBody {
  price: number;
  colorScale: number;
}

/** An asset line that went to the shop. */
export interface ShopShipment extends Partial<ShopSendBody> {
  /** In the farm's own list. */
  _id?: string;
  fishWeightGrams?: Measured;
  amountTons?: Measured;
  fishType?: InventoryFishType | '';
  sentAt?: string;
  sentByName?: string;
  decision?: ShopDecision | '';
}

/** In the shop's list of all farms. */
export interface ShopHubShipment extends Omit<ShopShipment, '_id'> {
  id: string;
  farmId: string;
  farmName?: string;
  city?: string;
  province?: string;
  ownerName?: string;
}

/** In the order in which a farm passes them. */
export type FarmWorkflowStage =
  | 'registered'
  | 'verification'
  | 'initial_inspection'
  | 'report_review'
  | 'lab'
  | 'contract'
  | 'approved';

export type VerificationStatus = 'pending' | 'verified' | 'rejected' | 'approved';

export interface FarmBody {
  name: string;
  ownershipType?: 'owned' | 'rented';
  ownerName?: string;
  ownerPhone?: string;
  tenantName?: string;
  tenantPhone?: string;
  province?: string;
  city?: string;
  address?: string;
  notes?: string;
  waterSource?: string;
  harvestType?: string;
  status?: string;
  maxCapacityTons?: number;
  yearsHarvesting?: number;
  avgWaterTempC?: number;
  /** Half of it may be known. */
  location?: Partial<GeoPoint>;
  ponds?: PondRecord[];
}

/** Only the fields to change; `ponds` and `inventory` replace the whole list. */
export interface FarmChanges extends Partial<FarmBody> {
  inventory?: { lines: InventoryLine[] };
}

type FlowFlag = 'tonnage' | 'ponds' | 'inspections' | 'labs' | 'contracts';

/** What lists show of a farm: counts in place of its records. */
export interface FarmSummary extends Partial<FarmBody> {
  _id: string;
  createdBy?: Id;
  createdByName?: string;
  verificationStatus?: VerificationStatus;
  workflowStage?: FarmWorkflowStage;
  flowProgress?: Partial<Record<FlowFlag, boolean | null>>;
  pondCount?: number;
  tonnageCount?: number;
  inspectionCount?: number;
  labCount?: number;
  contractCount?: number;
}

/** A farm with all that was ever written about it. */
export interface FarmRecord extends FarmSummary {
  verificationByName?: string;
  verificationAt?: string;
  approvedAt?: string;
  /** Computed by the service from what the ponds hold. */
  pondTonnage?: { totalTons?: number; bySpecies?: Record<string, number> };
  inventory?: FarmInventory;
  tonnageEstimates?: TonnageEstimate[];
  inspections?: InspectionRecord[];
  labs?: LabRecord[];
  contracts?: ContractRecord[];
  harvestPlans?: HarvestPlan[];
  processing?: PlanProcessingRecord[];
  harvests?: HarvestRecord[];
  stockings?: StockingRecord[];
  shopShipments?: ShopShipment[];
}

export interface FarmPages {
  total?: number;
  pages?: number;
}

export interface FarmFacet {
  province: string;
  count: number;
  cities?: { city: string; count: number }[];
}

/** What buyers negotiate with. */
export interface FarmNegotiation {
  risk?: 'reliable' | 'normal' | 'risky' | 'unknown';
  quality?: {
    inspectionsCount?: number;
    rejectedReports?: number;
    lastInspection?: { inspectedAt?: string; healthGrade?: string; inspectorOpinion?: string };
  };
  lab?: {
    /** Percent. */
    passRate?: Measured;
    last?: { testedAt?: string; result?: LabResult; labName?: string };
  };
  trade?: {
    promisedTons?: number;
    actualTons?: number;
    /** Percent. */
    fulfillRatio?: Measured;
    harvestsCount?: number;
    /** The one who asks may not see prices. */
    priceHidden?: boolean;
    priceHistory?: {
      _id?: string;
      createdAt?: string;
      price?: string;
      sort?: ContractSort | '';
      status?: FisheriesContractStatus;
    }[];
  };
}

export type FisheriesCapability =
  | 'farm_verify'
  | 'inspection_create'
  | 'harvest_plan_create'
  | 'contract_write'
  | 'lab_review'
  | 'truck_write'
  | 'shop_hub'
  | 'inventory_shop_send';

export interface FisheriesInspector {
  userId: Id;
  name?: string;
}

/** Who the caller is to the fisheries. */
export interface FisheriesProfile {
  id?: Id;
  isOffice?: boolean;
  myCapabilities?: Partial<Record<FisheriesCapability, boolean>>;
  /** Whom the caller may assign. */
  inspectorPool?: FisheriesInspector[];
}

export interface FisheriesConfig {
  /** The key of the map service; without it the app draws open maps. */
  neshanWebKey?: string;
}

export interface UpcomingPlan {
  _id: string;
  farmId?: string;
  farm?: { name?: string; city?: string; province?: string };
  plannedAt?: string;
  factory?: string;
  status?: PlanStatus;
  feedCutoffNotifiedAt?: string;
}

export interface FisheriesDashboard {
  farms?: number;
  catchReady?: number;
  qcApproved?: number;
  openPlans?: number;
  cutoffDueNext72h?: number;
  activeExports?: number;
  coldStorageBoxes?: number;
  shopShipments?: number;
  upcomingPlans?: UpcomingPlan[];
}

export interface FactoryDay {
  /** The factory's name, or "unknown". */
  factory: string;
  inputKg?: number;
  netKg?: number;
  plans?: { _id?: string; overdue?: boolean }[];
}

export interface FisheriesFactoryWeek {
  days?: { date: string; factories?: FactoryDay[] }[];
}

export interface FisheriesAddress {
  preciseAddress?: string;
  address?: string;
  formattedAddress?: string;
}

export interface LabFileEntry {
  type: 'folder' | 'file';
  name: string;
  /** From the root, without a slash at its ends. */
  path?: string;
  /** Bytes. */
  size?: number;
}

export interface LabFileListing {
  path?: string;
  breadcrumbs?: { name: string; path: string }[];
  items?: LabFileEntry[];
}

export interface LabFileUpload {
  path: string;
  name: string;
  contentType: string;
  /** A whole data address. */
  contentBase64: string;
}

export interface LabFileTransfer {
  from: string;
  to: string;
  isFolder: boolean;
}
