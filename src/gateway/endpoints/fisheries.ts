import { cleanFileName, downloadFile, headerOf } from '../downloads';
import { LONG_TIMEOUT_MS, service, THINKING_TIMEOUT_MS } from '../service';
import { filled, path, uriQuery, type Filter, type Id } from '../url';

const fisheries = service('fisheries');

const farms = {
  getFisheriesConfig: <T>() => fisheries.get<T>(path`/config`),
  getFisheriesMe: <T>() => fisheries.get<T>(path`/me`),
  getFisheriesDashboard: <T>() => fisheries.get<T>(path`/dashboard`),
  getFisheriesQcFarms: <T>() => fisheries.get<T>(path`/qc/approved-farms`),
  getFisheriesFactoryWeek: <T>(start = '') =>
    fisheries.get<T>(path`/factory-week`, uriQuery(filled({ start }))),
  fisheriesStats: <T>() => fisheries.get<T>(path`/stats`),
  listFisheriesTeam: <T>() => fisheries.get<T>(path`/team`),
  searchFisheriesTeamCandidates: <T>(q = '') =>
    fisheries.get<T>(path`/team/candidates`, uriQuery({ q })),
  setFisheriesTeamRole: <T>(userId: Id, role: object) =>
    fisheries.put<T>(path`/team/${userId}`, role),
  listFisheriesFarms: <T>(filter: string | Filter = {}) =>
    fisheries.get<T>(
      path`/farms`,
      uriQuery(filled(typeof filter === 'string' ? { q: filter } : filter)),
    ),
  getFisheriesFarmFacets: <T>() => fisheries.get<T>(path`/farms/facets`),
  getFisheriesFarm: <T>(farmId: Id) => fisheries.get<T>(path`/farms/${farmId}`),
  createFisheriesFarm: <T>(farm: object) => fisheries.post<T>(path`/farms`, farm),
  updateFisheriesFarm: <T>(farmId: Id, changes: object) =>
    fisheries.put<T>(path`/farms/${farmId}`, changes),
  deleteFisheriesFarm: <T>(farmId: Id) => fisheries.delete<T>(path`/farms/${farmId}`),
  verifyFisheriesFarm: <T>(farmId: Id, verdict: object) =>
    fisheries.post<T>(path`/farms/${farmId}/verify`, verdict),
  parseFisheriesFarmVoice: <T>(voice: object) =>
    fisheries.post<T>(path`/farms/voice-parse`, voice, THINKING_TIMEOUT_MS),
  getFisheriesNegotiation: <T>(farmId: Id) => fisheries.get<T>(path`/farms/${farmId}/negotiation`),
  reverseFisheriesGeocode: <T>(lat: Id, lng: Id) =>
    fisheries.get<T>(path`/geo/reverse`, uriQuery({ lat, lng })),
};

const farmRecords = {
  createFisheriesInspection: <T>(farmId: Id, inspection: object) =>
    fisheries.post<T>(path`/farms/${farmId}/inspections`, inspection),
  updateFisheriesInspection: <T>(farmId: Id, inspectionId: Id, inspection: object) =>
    fisheries.put<T>(path`/farms/${farmId}/inspections/${inspectionId}`, inspection),
  deleteFisheriesInspection: <T>(farmId: Id, inspectionId: Id) =>
    fisheries.delete<T>(path`/farms/${farmId}/inspections/${inspectionId}`),
  reviewFisheriesInspection: <T>(farmId: Id, inspectionId: Id, review: object) =>
    fisheries.post<T>(path`/farms/${farmId}/inspections/${inspectionId}/review`, review),
  createFisheriesStocking: <T>(farmId: Id, stocking: object) =>
    fisheries.post<T>(path`/farms/${farmId}/stockings`, stocking),
  createFisheriesHarvest: <T>(farmId: Id, harvest: object) =>
    fisheries.post<T>(path`/farms/${farmId}/harvests`, harvest),
  createFisheriesTonnageEstimate: <T>(farmId: Id, estimate: object) =>
    fisheries.post<T>(path`/farms/${farmId}/tonnage-estimates`, estimate),
  updateFisheriesTonnageEstimate: <T>(farmId: Id, estimateId: Id, estimate: object) =>
    fisheries.put<T>(path`/farms/${farmId}/tonnage-estimates/${estimateId}`, estimate),
  deleteFisheriesTonnageEstimate: <T>(farmId: Id, estimateId: Id) =>
    fisheries.delete<T>(path`/farms/${farmId}/tonnage-estimates/${estimateId}`),
  createFisheriesContract: <T>(farmId: Id, contract: object) =>
    fisheries.post<T>(path`/farms/${farmId}/contracts`, contract),
  updateFisheriesContract: <T>(farmId: Id, contractId: Id, contract: object = {}) =>
    fisheries.put<T>(path`/farms/${farmId}/contracts/${contractId}`, contract),
  deleteFisheriesContract: <T>(farmId: Id, contractId: Id) =>
    fisheries.delete<T>(path`/farms/${farmId}/contracts/${contractId}`),
  signFisheriesContract: <T>(farmId: Id, contractId: Id, signature: object = {}) =>
    fisheries.post<T>(path`/farms/${farmId}/contracts/${contractId}/sign`, signature),
  createFisheriesLab: <T>(farmId: Id, lab: object) =>
    fisheries.post<T>(path`/farms/${farmId}/labs`, lab),
  updateFisheriesLab: <T>(farmId: Id, labId: Id, lab: object) =>
    fisheries.put<T>(path`/farms/${farmId}/labs/${labId}`, lab),
};

const labFiles = {
  fisheriesLabFilesMeta: <T>() => fisheries.get<T>(path`/lab-files/meta`),
  listFisheriesLabFiles: <T>(folder = '') =>
    fisheries.get<T>(path`/lab-files`, uriQuery({ path: folder })),
  searchFisheriesLabFiles: <T>(q = '', folder = '') =>
    fisheries.get<T>(path`/lab-files/search`, uriQuery({ q, path: folder })),
  fisheriesLabFileInfo: <T>(file = '') =>
    fisheries.get<T>(path`/lab-files/info`, uriQuery({ path: file })),
  mkdirFisheriesLabFolder: <T>(folder: object = {}) =>
    fisheries.post<T>(path`/lab-files/mkdir`, folder),
  uploadFisheriesLabFile: <T>(file: object = {}) =>
    fisheries.post<T>(path`/lab-files/upload`, file, LONG_TIMEOUT_MS),
  renameFisheriesLabPath: <T>(rename: object = {}) =>
    fisheries.post<T>(path`/lab-files/rename`, rename),
  moveFisheriesLabPath: <T>(move: object = {}) => fisheries.post<T>(path`/lab-files/move`, move),
  copyFisheriesLabPath: <T>(copy: object = {}) => fisheries.post<T>(path`/lab-files/copy`, copy),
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
  sendFisheriesInventoryToShop: <T>(farmId: Id, lineId: Id, shipment: object = {}) =>
    fisheries.post<T>(path`/farms/${farmId}/inventory/lines/${lineId}/send-to-shop`, shipment),
  listFisheriesShopShipments: <T>() => fisheries.get<T>(path`/shop-shipments`),
  setFisheriesShopShipmentDecision: <T>(farmId: Id, shipmentId: Id, decision: string) =>
    fisheries.post<T>(path`/farms/${farmId}/shop-shipments/${shipmentId}/decision`, { decision }),
  /** `query` is ready-made, with its "?". */
  listFisheriesPlans: <T>(query = '') => fisheries.get<T>(path`/harvest-plans`, query),
  createFisheriesPlan: <T>(farmId: Id, plan: object) =>
    fisheries.post<T>(path`/farms/${farmId}/harvest-plans`, plan),
  updateFisheriesPlan: <T>(farmId: Id, planId: Id, plan: object) =>
    fisheries.put<T>(path`/farms/${farmId}/harvest-plans/${planId}`, plan),
  createFisheriesProcessing: <T>(planId: Id, processing: object) =>
    fisheries.post<T>(path`/harvest-plans/${planId}/processing`, processing),
  sendFisheriesTruckToProcessing: <T>(planId: Id, truckIndex: number, send: object = {}) =>
    fisheries.post<T>(path`/harvest-plans/${planId}/trucks/${truckIndex}/send-to-processing`, send),
  listFisheriesExports: <T>() => fisheries.get<T>(path`/exports`),
  createFisheriesExport: <T>(shipment: object) => fisheries.post<T>(path`/exports`, shipment),
  updateFisheriesExport: <T>(exportId: Id, changes: object) =>
    fisheries.put<T>(path`/exports/${exportId}`, changes),
  approveFisheriesExport: <T>(exportId: Id, party: string, approval: object = {}) =>
    fisheries.post<T>(path`/exports/${exportId}/approve/${party}`, approval),
};

const listFactories = <T>() => fisheries.get<T>(path`/processing/factories`);

const processing = {
  listProcessingFactories: listFactories,
  listFisheriesProcessingFactories: listFactories,
  createProcessingFactory: <T>(factory: object = {}) =>
    fisheries.post<T>(path`/processing/factories`, factory),
  getProcessingFactory: <T>(factoryId: Id) =>
    fisheries.get<T>(path`/processing/factories/${factoryId}`),
  updateProcessingFactory: <T>(factoryId: Id, factory: object = {}) =>
    fisheries.put<T>(path`/processing/factories/${factoryId}`, factory),
  deleteProcessingFactory: <T>(factoryId: Id) =>
    fisheries.delete<T>(path`/processing/factories/${factoryId}`),
  listProcessingSessions: <T>(factoryId: Id) =>
    fisheries.get<T>(path`/processing/factories/${factoryId}/sessions`),
  createProcessingSession: <T>(factoryId: Id, session: object = {}) =>
    fisheries.post<T>(path`/processing/factories/${factoryId}/sessions`, session),
  getProcessingSession: <T>(sessionId: Id) =>
    fisheries.get<T>(path`/processing/sessions/${sessionId}`),
  updateProcessingSession: <T>(sessionId: Id, session: object = {}) =>
    fisheries.put<T>(path`/processing/sessions/${sessionId}`, session),
  deleteProcessingSession: <T>(sessionId: Id) =>
    fisheries.delete<T>(path`/processing/sessions/${sessionId}`),
  updateProcessingFactoryInboundTruck: <T>(
    factoryId: Id,
    planId: Id,
    truckIndex: number,
    receipt: object = {},
  ) =>
    fisheries.put<T>(
      path`/processing/factories/${factoryId}/inbound-trucks/${planId}/${truckIndex}`,
      receipt,
    ),
  assignProcessingInboundTruck: <T>(sessionId: Id, truck: object = {}) =>
    fisheries.post<T>(path`/processing/sessions/${sessionId}/inbound-trucks`, truck),
  deleteProcessingCarton: <T>(cartonId: Id) =>
    fisheries.delete<T>(path`/processing/cartons/${cartonId}`),
};

export const fisheriesEndpoints = {
  ...farms,
  ...farmRecords,
  ...labFiles,
  ...supplyChain,
  ...processing,
};
