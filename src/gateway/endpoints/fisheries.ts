import { cleanFileName, downloadFile, headerOf } from '../downloads';
import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { filled, path, uriQuery, type Filter, type Id } from '../url';

const fisheries = service('fisheries');

const farms = {
  getFisheriesConfig: () => fisheries.get(path`/config`),
  getFisheriesMe: () => fisheries.get(path`/me`),
  getFisheriesDashboard: () => fisheries.get(path`/dashboard`),
  getFisheriesQcFarms: () => fisheries.get(path`/qc/approved-farms`),
  getFisheriesFactoryWeek: (start = '') =>
    fisheries.get(path`/factory-week`, uriQuery(filled({ start }))),
  fisheriesStats: () => fisheries.get(path`/stats`),
  listFisheriesTeam: () => fisheries.get(path`/team`),
  searchFisheriesTeamCandidates: (q = '') => fisheries.get(path`/team/candidates`, uriQuery({ q })),
  setFisheriesTeamRole: (userId: Id, role: object) => fisheries.put(path`/team/${userId}`, role),
  listFisheriesFarms: (filter: string | Filter = {}) =>
    fisheries.get(
      path`/farms`,
      uriQuery(filled(typeof filter === 'string' ? { q: filter } : filter)),
    ),
  getFisheriesFarmFacets: () => fisheries.get(path`/farms/facets`),
  getFisheriesFarm: (farmId: Id) => fisheries.get(path`/farms/${farmId}`),
  createFisheriesFarm: (farm: object) => fisheries.post(path`/farms`, farm),
  updateFisheriesFarm: (farmId: Id, changes: object) =>
    fisheries.put(path`/farms/${farmId}`, changes),
  deleteFisheriesFarm: (farmId: Id) => fisheries.delete(path`/farms/${farmId}`),
  verifyFisheriesFarm: (farmId: Id, verdict: object) =>
    fisheries.post(path`/farms/${farmId}/verify`, verdict),
  parseFisheriesFarmVoice: (voice: object) =>
    fisheries.post(path`/farms/voice-parse`, voice, THINKING_TIMEOUT_MS),
  getFisheriesNegotiation: (farmId: Id) => fisheries.get(path`/farms/${farmId}/negotiation`),
  reverseFisheriesGeocode: (lat: Id, lng: Id) =>
    fisheries.get(path`/geo/reverse`, uriQuery({ lat, lng })),
};

const farmRecords = {
  createFisheriesInspection: (farmId: Id, inspection: object) =>
    fisheries.post(path`/farms/${farmId}/inspections`, inspection),
  updateFisheriesInspection: (farmId: Id, inspectionId: Id, inspection: object) =>
    fisheries.put(path`/farms/${farmId}/inspections/${inspectionId}`, inspection),
  deleteFisheriesInspection: (farmId: Id, inspectionId: Id) =>
    fisheries.delete(path`/farms/${farmId}/inspections/${inspectionId}`),
  reviewFisheriesInspection: (farmId: Id, inspectionId: Id, review: object) =>
    fisheries.post(path`/farms/${farmId}/inspections/${inspectionId}/review`, review),
  createFisheriesStocking: (farmId: Id, stocking: object) =>
    fisheries.post(path`/farms/${farmId}/stockings`, stocking),
  createFisheriesHarvest: (farmId: Id, harvest: object) =>
    fisheries.post(path`/farms/${farmId}/harvests`, harvest),
  createFisheriesTonnageEstimate: (farmId: Id, estimate: object) =>
    fisheries.post(path`/farms/${farmId}/tonnage-estimates`, estimate),
  updateFisheriesTonnageEstimate: (farmId: Id, estimateId: Id, estimate: object) =>
    fisheries.put(path`/farms/${farmId}/tonnage-estimates/${estimateId}`, estimate),
  deleteFisheriesTonnageEstimate: (farmId: Id, estimateId: Id) =>
    fisheries.delete(path`/farms/${farmId}/tonnage-estimates/${estimateId}`),
  createFisheriesContract: (farmId: Id, contract: object) =>
    fisheries.post(path`/farms/${farmId}/contracts`, contract),
  updateFisheriesContract: (farmId: Id, contractId: Id, contract: object = {}) =>
    fisheries.put(path`/farms/${farmId}/contracts/${contractId}`, contract),
  deleteFisheriesContract: (farmId: Id, contractId: Id) =>
    fisheries.delete(path`/farms/${farmId}/contracts/${contractId}`),
  signFisheriesContract: (farmId: Id, contractId: Id, signature: object = {}) =>
    fisheries.post(path`/farms/${farmId}/contracts/${contractId}/sign`, signature),
  createFisheriesLab: (farmId: Id, lab: object) => fisheries.post(path`/farms/${farmId}/labs`, lab),
  updateFisheriesLab: (farmId: Id, labId: Id, lab: object) =>
    fisheries.put(path`/farms/${farmId}/labs/${labId}`, lab),
};

const labFiles = {
  fisheriesLabFilesMeta: () => fisheries.get(path`/lab-files/meta`),
  listFisheriesLabFiles: (folder = '') =>
    fisheries.get(path`/lab-files`, uriQuery({ path: folder })),
  searchFisheriesLabFiles: (q = '', folder = '') =>
    fisheries.get(path`/lab-files/search`, uriQuery({ q, path: folder })),
  fisheriesLabFileInfo: (file = '') =>
    fisheries.get(path`/lab-files/info`, uriQuery({ path: file })),
  mkdirFisheriesLabFolder: (folder: object = {}) => fisheries.post(path`/lab-files/mkdir`, folder),
  uploadFisheriesLabFile: (file: object = {}) =>
    fisheries.post(path`/lab-files/upload`, file, LONG_TIMEOUT_MS),
  renameFisheriesLabPath: (rename: object = {}) => fisheries.post(path`/lab-files/rename`, rename),
  moveFisheriesLabPath: (move: object = {}) => fisheries.post(path`/lab-files/move`, move),
  copyFisheriesLabPath: (copy: object = {}) => fisheries.post(path`/lab-files/copy`, copy),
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
  sendFisheriesInventoryToShop: (farmId: Id, lineId: Id, shipment: object = {}) =>
    fisheries.post(path`/farms/${farmId}/inventory/lines/${lineId}/send-to-shop`, shipment),
  listFisheriesShopShipments: () => fisheries.get(path`/shop-shipments`),
  setFisheriesShopShipmentDecision: (farmId: Id, shipmentId: Id, decision: string) =>
    fisheries.post(path`/farms/${farmId}/shop-shipments/${shipmentId}/decision`, { decision }),
  /** `query` is ready-made, with its "?". */
  listFisheriesPlans: (query = '') => fisheries.get(path`/harvest-plans`, query),
  createFisheriesPlan: (farmId: Id, plan: object) =>
    fisheries.post(path`/farms/${farmId}/harvest-plans`, plan),
  updateFisheriesPlan: (farmId: Id, planId: Id, plan: object) =>
    fisheries.put(path`/farms/${farmId}/harvest-plans/${planId}`, plan),
  createFisheriesProcessing: (planId: Id, processing: object) =>
    fisheries.post(path`/harvest-plans/${planId}/processing`, processing),
  sendFisheriesTruckToProcessing: (planId: Id, truckIndex: number, send: object = {}) =>
    fisheries.post(path`/harvest-plans/${planId}/trucks/${truckIndex}/send-to-processing`, send),
  listFisheriesExports: () => fisheries.get(path`/exports`),
  createFisheriesExport: (shipment: object) => fisheries.post(path`/exports`, shipment),
  updateFisheriesExport: (exportId: Id, changes: object) =>
    fisheries.put(path`/exports/${exportId}`, changes),
  approveFisheriesExport: (exportId: Id, party: string, approval: object = {}) =>
    fisheries.post(path`/exports/${exportId}/approve/${party}`, approval),
};

const listFactories = () => fisheries.get(path`/processing/factories`);

const processing = {
  listProcessingFactories: listFactories,
  listFisheriesProcessingFactories: listFactories,
  createProcessingFactory: (factory: object = {}) =>
    fisheries.post(path`/processing/factories`, factory),
  getProcessingFactory: (factoryId: Id) => fisheries.get(path`/processing/factories/${factoryId}`),
  updateProcessingFactory: (factoryId: Id, factory: object = {}) =>
    fisheries.put(path`/processing/factories/${factoryId}`, factory),
  deleteProcessingFactory: (factoryId: Id) =>
    fisheries.delete(path`/processing/factories/${factoryId}`),
  listProcessingSessions: (factoryId: Id) =>
    fisheries.get(path`/processing/factories/${factoryId}/sessions`),
  createProcessingSession: (factoryId: Id, session: object = {}) =>
    fisheries.post(path`/processing/factories/${factoryId}/sessions`, session),
  getProcessingSession: (sessionId: Id) => fisheries.get(path`/processing/sessions/${sessionId}`),
  updateProcessingSession: (sessionId: Id, session: object = {}) =>
    fisheries.put(path`/processing/sessions/${sessionId}`, session),
  deleteProcessingSession: (sessionId: Id) =>
    fisheries.delete(path`/processing/sessions/${sessionId}`),
  updateProcessingFactoryInboundTruck: (
    factoryId: Id,
    planId: Id,
    truckIndex: number,
    receipt: object = {},
  ) =>
    fisheries.put(
      path`/processing/factories/${factoryId}/inbound-trucks/${planId}/${truckIndex}`,
      receipt,
    ),
  assignProcessingInboundTruck: (sessionId: Id, truck: object = {}) =>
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
