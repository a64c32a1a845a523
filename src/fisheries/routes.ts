/*
 * Joins the route rows of the fisheries area into one list and declares which parameters its
 * screens take. The declaration merges into the RouteParameters of the core navigation module,
 * which is how ScreenProps can type route.params by the name of a screen. A new screen needs its
 * parameters declared here and a row in one of the lists joined at the end.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import type { ShopHubShipment } from '../gateway/endpoints/fisheryRecords';
import { farmPagesRoutes } from './farms/farm/routes';
import { farmRoutes } from './farms/routes';
import { labFileRoutes } from './records/labfiles/routes';
import { recordRoutes } from './records/routes';
import { exportRoutes } from './supply/exports/routes';
import { planRoutes } from './supply/plans/routes';
import { processingRoutes } from './supply/processing/routes';
import { supplyRoutes } from './supply/routes';

export type FarmSection =
  | 'workflow'
  | 'identity'
  | 'status'
  | 'card'
  | 'plans'
  | 'inspections'
  | 'ponds'
  | 'inventory'
  | 'shop'
  | 'harvests'
  | 'tonnage'
  | 'labs'
  | 'contracts';

/**
 * This extends the interface at compile time and adds nothing at run time. The path has to lead to
 * the module that declares RouteParameters, so it must follow when that module moves.
 */
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    /**
     * undefined marks a screen that takes no parameters.
     */
    Fisheries: undefined;
    FisheriesFarms: undefined;
    FisheriesFarmNew: undefined;
    FisheriesReports: undefined;
    FisheriesExports: undefined;
    FisheriesFarm: { farmId: string };
    FisheriesFarmSection: { farmId: string; section?: FarmSection };
    FisheriesTonnageForm: { farmId: string; estimateId?: string };
    FisheriesPondForm: { farmId: string; pondIndex?: number | string };
    FisheriesInventoryForm: { farmId: string };
    FisheriesShopSend: {
      farmId: string;
      lineId: string;
      /**
       * Null is allowed as well as absence, so the empty number of an inventory line can be passed
       * on as it is.
       */
      fishWeightGrams?: number | null;
      amountTons?: number | null;
      fishType?: string;
    };
    FisheriesShops: undefined;
    FisheriesShopDetail: { farmId: string; shipmentId: string; item: ShopHubShipment };
    FisheriesInspectionForm: { farmId: string; inspectionId?: string };
    FisheriesLabForm: { farmId: string; labId?: string };
    FisheriesLabRoundDetail: { farmId: string; roundId: string };
    FisheriesContractForm: {
      farmId: string;
      contractId?: string;
      copyFromId?: string;
      linkInspectionId?: string;
    };
    FisheriesPlanForm: { farmId: string; planId?: string };
    FisheriesPlanDetail: { farmId: string; planId: string };
    ProcessingHub: undefined;
    /**
     * The union with undefined lets this screen open with no parameters at all, besides an object
     * without factoryId.
     */
    ProcessingFactoryForm: { factoryId?: string } | undefined;
    ProcessingFactory: { factoryId: string; name?: string };
    ProcessingSessionForm: { factoryId: string; sessionId?: string };
    ProcessingSession: { factoryId: string; sessionId: string };
    FisheriesRecordDetail: {
      farmId: string;
      /**
       * The types don't tie kind to the optional fields below, so check that recordId, lineIndex
       * or pondIndex is there before using it.
       */
      kind: 'inspection' | 'contract' | 'tonnage' | 'pond';
      recordId?: string;
      /** Of a tonnage estimate, which of its species. */
      lineIndex?: number;
      pondIndex?: number | string;
    };
    FisheriesPlanTruckDetail: { farmId: string; planId: string; truckIndex?: number };
    FisheriesLabFiles: undefined;
  }
}

/**
 * One flat list, in the order in which the lists are spread.
 */
export const fisheriesRoutes: readonly RouteRow[] = [
  ...farmRoutes,
  ...farmPagesRoutes,
  ...recordRoutes,
  ...labFileRoutes,
  ...supplyRoutes,
  ...exportRoutes,
  ...planRoutes,
  ...processingRoutes,
];
