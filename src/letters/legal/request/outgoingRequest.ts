import { i18n } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { api } from '../../../gateway/api';
import type { NewLegalRequest } from '../../../gateway/endpoints/legal';
import { gatewayTime } from '../../../gateway/gatewayClock';

/** How far the stamp of a request may lie before the moment at which it went out. */
const SLACK_MS = 5_000;

/**
 * One request on its way to the legal team, however many tries that takes: when an answer was lost,
 * the list tells whether the request was filed, before it goes out once more.
 */
export function outgoingRequest() {
  let tried: { request: NewLegalRequest; at: number } | undefined;

  const findFiled = async (): Promise<string | undefined> => {
    if (!tried) return undefined;
    const { request, at } = tried;
    const { data } = await api.listLegalContracts('?limit=40');
    const filed = listOf(data).find(
      ({ title, contractType, createdAt }) =>
        title === request.title &&
        contractType === request.contractType &&
        Date.parse(createdAt ?? '') > at - SLACK_MS,
    );
    return filed && String(filed._id);
  };

  /** Gives the id of the filed request. */
  return async (request: NewLegalRequest): Promise<string> => {
    const filedBefore = await findFiled();
    if (filedBefore) {
      if (JSON.stringify(request) === JSON.stringify(tried?.request)) return filedBefore;
      throw new Error(i18n.t('legal.create.filedBefore'));
    }
    tried = { request, at: gatewayTime() };
    try {
      const { data } = await api.createLegalContract(request);
      return String(data?._id ?? '');
    } catch (failure) {
      const filed = await findFiled().catch(() => undefined);
      if (filed) return filed;
      throw failure;
    }
  };
}
