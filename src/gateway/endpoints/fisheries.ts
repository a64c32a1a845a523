import { cleanFileName, downloadFile, headerOf } from '../downloads';
import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { filled, path, uriQuery, type Filter, type Id } from '../url';
import type {
  ContractBody,
  ContractRecord,
  FarmBody,
  FarmChanges,
  FarmFacet,
  FarmNegotiation,
  FarmPages,
  FarmRecord,
  FarmSummary,
  FisheriesAddress,
  FisheriesConfig,
  FisheriesDashboard,
  FisheriesFactoryWeek,
  FisheriesProfile,
  HarvestBody,
  HarvestPlan,
  HarvestPlanBody,
  HarvestPlanChanges,
  HarvestRecord,
  InboundTruckReceipt,
  InspectionBody,
  InspectionRecord,
  LabChanges,
  LabFileEntry,
  LabFileListing,
  LabFileTransfer,
  LabFileUpload,
  LabRecord,
  NewContractBody,
  PlanProcessingBody,
  PlanProcessingRecord,
  PlanTruck,
  ShopDecision,
  ShopHubShipment,
  ShopSendBody,
  ShopShipment,
  StockingRecord,
  TonnageEstimate,
  TonnageEstimateBody,
} from './fisheryRecords';
import type {
  ExportBody,
  ExportChanges,
  ExportParty,
  ExportShipment,
  FactoryName,
  FactorySettings,
  InboundTruckKey,
  ProcessingFactory,
  ProcessingSession,
  ProcessingSessionBody,
  ProcessingSessionDetail,
} from './processingRecords';

const fisheries = service('fisheries');

const farms = {
  getFisheriesConfig: () => fisheries.get<FisheriesConfig>(path`/config`),
  getFisheriesMe: () => fisheries.get<FisheriesProfile>(path`/me`),
  getFisheriesDashboard: () => fisheries.get<FisheriesDashboard>(path`/dashboard`),
  getFisheriesQcFarms: () => fisheries.get(path`/qc/approved-farms`),
  getFisheriesFactoryWeek: (start = '') =>
    fisheries.get<FisheriesFactoryWeek>(path`/factory-week`, uriQuery(filled({ start }))),
  fisheriesStats: () => fisheries.get(path`/stats`),
  listFisheriesTeam: () => fisheries.get(path`/team`),
  searchFisheriesTeamCandidates: (q = '') => fisheries.get(path`/team/candidates`, uriQuery({ q })),
  setFisheriesTeamRole: (userId: Id, role: object) => fisheries.put(path`/team/${userId}`, role),
  listFisheriesFarms: (filter: string | Filter = {}) =>
    fisheries.search<FarmSummary[], FarmPages>(
      path`/farms`,
      filled(typeof filter === 'string' ? { q: filter } : filter),
    ),
  getFisheriesFarmFacets: () => fisheries.get<FarmFacet[]>(path`/farms/facets`),
  getFisheriesFarm: (farmId: Id) => fisheries.get<FarmRecord>(path`/farms/${farmId}`),
  createFisheriesFarm: (farm: FarmBody) => fisheries.post<FarmRecord>(path`/farms`, farm),
  updateFisheriesFarm: (farmId: Id, changes: FarmChanges) =>
    fisheries.put<FarmRecord>(path`/farms/${farmId}`, changes),
  deleteFisheriesFarm: (farmId: Id) => fisheries.delete(path`/farms/${farmId}`),
  verifyFisheriesFarm: (farmId: Id, verdict: { status: 'verified' | 'rejected' }) =>
    fisheries.post<FarmRecord>(path`/farms/${farmId}/verify`, verdict),
  parseFisheriesFarmVoice: (voice: object) =>
    fisheries.post(path`/farms/voice-parse`, voice, THINKING_TIMEOUT_MS),
  getFisheriesNegotiation: (farmId: Id) =>
    fisheries.get<FarmNegotiation>(path`/farms/${farmId}/negotiation`),
  reverseFisheriesGeocode: (lat: Id, lng: Id) =>
    fisheries.get<FisheriesAddress>(path`/geo/reverse`, uriQuery({ lat, lng })),
};

const farmRecords = {
  createFisheriesInspection: (farmId: Id, inspection: InspectionBody) =>
    fisheries.post<InspectionRecord>(path`/farms/${farmId}/inspections`, inspection),
  updateFisheriesInspection: (farmId: Id, inspectionId: Id, inspection: InspectionBody) =>
    fisheries.put<InspectionRecord>(path`/farms/${farmId}/inspections/${inspectionId}`, inspection),
  deleteFisheriesInspection: (farmId: Id, inspectionId: Id) =>
    fisheries.delete(path`/farms/${farmId}/inspections/${inspectionId}`),
  reviewFisheriesInspection: (
    farmId: Id,
    inspectionId: Id,
    review: { status: 'approved' | 'rejected' },
  ) =>
    fisheries.post<InspectionRecord>(
      path`/farms/${farmId}/inspections/${inspectionId}/review`,
      review,
    ),
  createFisheriesStocking: (farmId: Id, stocking: StockingRecord) =>
    fisheries.post<StockingRecord>(path`/farms/${farmId}/stockings`, stocking),
  createFisheriesHarvest: (farmId: Id, harvest: HarvestBody) =>
    fisheries.post<HarvestRecord>(path`/farms/${farmId}/harvests`, harvest),
  createFisheriesTonnageEstimate: (farmId: Id, estimate: TonnageEstimateBody) =>
    fisheries.post<TonnageEstimate>(path`/farms/${farmId}/tonnage-estimates`, estimate),
  updateFisheriesTonnageEstimate: (farmId: Id, estimateId: Id, estimate: TonnageEstimateBody) =>
    fisheries.put<TonnageEstimate>(
      path`/farms/${farmId}/tonnage-estimates/${estimateId}`,
      estimate,
    ),
  deleteFisheriesTonnageEstimate: (farmId: Id, estimateId: Id) =>
    fisheries.delete(path`/farms/${farmId}/tonnage-estimates/${estimateId}`),
  createFisheriesContract: (farmId: Id, contract: NewContractBody) =>
    fisheries.post<ContractRecord>(path`/farms/${farmId}/contracts`, contract),
  updateFisheriesContract: (farmId: Id, contractId: Id, contract: ContractBody) =>
    fisheries.put<ContractRecord>(path`/farms/${farmId}/contracts/${contractId}`, contract),
  deleteFisheriesContract: (farmId: Id, contractId: Id) =>
    fisheries.delete(path`/farms/${farmId}/contracts/${contractId}`),
  signFisheriesContract: (farmId: Id, contractId: Id, signature: object = {}) =>
    fisheries.post<ContractRecord>(path`/farms/${farmId}/contracts/${contractId}/sign`, signature),
  createFisheriesLab: (farmId: Id, lab: LabRecord) =>
    fisheries.post<LabRecord>(path`/farms/${farmId}/labs`, lab),
  updateFisheriesLab: (farmId: Id, labId: Id, lab: LabChanges) =>
    fisheries.put<LabRecord>(path`/farms/${farmId}/labs/${labId}`, lab),
};

const labFiles = {
  fisheriesLabFilesMeta: () => fisheries.get(path`/lab-files/meta`),
  listFisheriesLabFiles: (folder = '') =>
    fisheries.get<LabFileListing>(path`/lab-files`, uriQuery({ path: folder })),
  searchFisheriesLabFiles: (q = '', folder = '') =>
    fisheries.search<Pick<LabFileListing, 'items'>>(path`/lab-files/search`, { q, path: folder }),
  fisheriesLabFileInfo: (file = '') =>
    fisheries.get<LabFileEntry>(path`/lab-files/info`, uriQuery({ path: file })),
  mkdirFisheriesLabFolder: (folder: { path: string; name: string }) =>
    fisheries.post(path`/lab-files/mkdir`, folder),
  uploadFisheriesLabFile: (file: LabFileUpload) =>
    fisheries.post(path`/lab-files/upload`, file, LONG_TIMEOUT_MS),
  renameFisheriesLabPath: (rename: { path: string; newName: string; isFolder: boolean }) =>
    fisheries.post(path`/lab-files/rename`, rename),
  moveFisheriesLabPath: (move: LabFileTransfer) => fisheries.post(path`/lab-files/move`, move),
  copyFisheriesLabPath: (copy: LabFileTransfer) => fisheries.post(path`/lab-files/copy`, copy),
  async downloadFisheriesLabFile(
    file = '',
    name = 'file',
  ): Promise<{ path: string; contentType: string }> {
    const download = await downloadFile({
      service: 'fisheries',
      path: path`/lab-files/download`,
      query: uriQuery({ path: file }),
      fileName: `lab-${Date.now()}-${cleanFileName(name || 'file')}`,
      timeoutMs: LONG_TIMEOUT_MS,
    });
    return {
      path: download.uri,
      contentType: headerOf(download, 'content-type') || 'application/octet-stream',
    };
  },
};

/** A plan's truck has no id: its place in the plan's list, from 0, names it. */
const supplyChain = {
  sendFisheriesInventoryToShop: (farmId: Id, lineId: Id, shipment: ShopSendBody) =>
    fisheries.post<ShopShipment>(
      path`/farms/${farmId}/inventory/lines/${lineId}/send-to-shop`,
      shipment,
    ),
  listFisheriesShopShipments: () => fisheries.get<ShopHubShipment[]>(path`/shop-shipments`),
  setFisheriesShopShipmentDecision: (farmId: Id, shipmentId: Id, decision: ShopDecision) =>
    fisheries.post<Partial<ShopHubShipment>>(
      path`/farms/${farmId}/shop-shipments/${shipmentId}/decision`,
      { decision },
    ),
  /** `query` is ready-made, with its "?". */
  listFisheriesPlans: (query = '') => fisheries.get<HarvestPlan[]>(path`/harvest-plans`, query),
  createFisheriesPlan: (farmId: Id, plan: HarvestPlanBody) =>
    fisheries.post<HarvestPlan>(path`/farms/${farmId}/harvest-plans`, plan),
  updateFisheriesPlan: (farmId: Id, planId: Id, plan: HarvestPlanChanges) =>
    fisheries.put<HarvestPlan>(path`/farms/${farmId}/harvest-plans/${planId}`, plan),
  createFisheriesProcessing: (planId: Id, processing: PlanProcessingBody) =>
    fisheries.post<PlanProcessingRecord>(path`/harvest-plans/${planId}/processing`, processing),
  sendFisheriesTruckToProcessing: (
    planId: Id,
    truckIndex: number,
    send: { processingFactoryId: string },
  ) =>
    fisheries.post<PlanTruck>(
      path`/harvest-plans/${planId}/trucks/${truckIndex}/send-to-processing`,
      send,
    ),
  listFisheriesExports: () => fisheries.get<ExportShipment[]>(path`/exports`),
  createFisheriesExport: (shipment: ExportBody) =>
    fisheries.post<ExportShipment>(path`/exports`, shipment),
  updateFisheriesExport: (exportId: Id, changes: ExportChanges) =>
    fisheries.put<ExportShipment>(path`/exports/${exportId}`, changes),
  approveFisheriesExport: (exportId: Id, party: ExportParty, approval: { status: 'approved' }) =>
    fisheries.post<ExportShipment>(path`/exports/${exportId}/approve/${party}`, approval),
};

const listFactories = () => fisheries.get<ProcessingFactory[]>(path`/processing/factories`);

const processing = {
  listProcessingFactories: listFactories,
  listFisheriesProcessingFactories: listFactories,
  createProcessingFactory: (factory: FactoryName) =>
    fisheries.post<ProcessingFactory>(path`/processing/factories`, factory),
  getProcessingFactory: (factoryId: Id) =>
    fisheries.get<ProcessingFactory>(path`/processing/factories/${factoryId}`),
  updateProcessingFactory: (factoryId: Id, changes: FactoryName | FactorySettings) =>
    fisheries.put<ProcessingFactory>(path`/processing/factories/${factoryId}`, changes),
  deleteProcessingFactory: (factoryId: Id) =>
    fisheries.delete(path`/processing/factories/${factoryId}`),
  listProcessingSessions: (factoryId: Id) =>
    fisheries.get<ProcessingSession[]>(path`/processing/factories/${factoryId}/sessions`),
  createProcessingSession: (factoryId: Id, session: ProcessingSessionBody) =>
    fisheries.post<ProcessingSession>(path`/processing/factories/${factoryId}/sessions`, session),
  getProcessingSession: (sessionId: Id) =>
    fisheries.get<ProcessingSessionDetail>(path`/processing/sessions/${sessionId}`),
  updateProcessingSession: (sessionId: Id, changes: Partial<ProcessingSessionBody>) =>
    fisheries.put<ProcessingSession>(path`/processing/sessions/${sessionId}`, changes),
  deleteProcessingSession: (sessionId: Id) =>
    fisheries.delete(path`/processing/sessions/${sessionId}`),
  updateProcessingFactoryInboundTruck: (
    factoryId: Id,
    planId: Id,
    truckIndex: number,
    receipt: InboundTruckReceipt,
  ) =>
    fisheries.put<PlanTruck>(
      path`/processing/factories/${factoryId}/inbound-trucks/${planId}/${truckIndex}`,
      receipt,
    ),
  assignProcessingInboundTruck: (sessionId: Id, truck: InboundTruckKey) =>
    fisheries.post(path`/processing/sessions/${sessionId}/inbound-trucks`, truck),
  deleteProcessingCarton: (cartonId: Id) => fisheries.delete(path`/processing/cartons/${cartonId}`),
};

export const fisheriesEndpoints = {
  ...farms,
  ...farmRecords,
  ...labFiles,
  ...supplyChain,
  ...processing,
};
