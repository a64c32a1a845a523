/*
 * Runs the decision hook against a stubbed gateway and checks whether a request goes out and which
 * toast follows.
 */
import { act, renderHook } from '@testing-library/react';
import { registerDeleteConfirm } from '../../../core/confirm';
import { registerAppToast } from '../../../core/toast';
import type { Loaded } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { ShopHubShipment } from '../../../gateway/endpoints/fisheryRecords';
import { useShopDecision } from './useShopDecision';

const UNDECIDED = { farmId: 'f', id: 's' } as ShopHubShipment;

// In the second row a colleague has rejected the shipment meanwhile, so approving it sends nothing
// and reports an error.
test.each([
  [UNDECIDED, 1, 'success'],
  [{ ...UNDECIDED, decision: 'rejected' as const }, 0, 'error'],
])('a decision is taken on the shipment as it stands by then: %j', async (now, sent, told) => {
  const decide = jest
    .spyOn(api, 'setFisheriesShopShipmentDecision')
    .mockReset()
    .mockResolvedValue({ success: true });
  const toast = jest.fn();
  registerAppToast(toast);
  // Confirms at once, so ask() runs straight on to the write.
  registerDeleteConfirm(({ onConfirm }) => void onConfirm?.());
  const read = async () => [now];
  const shipments = {
    data: [UNDECIDED],
    read,
    // Still the old list, so only read() can reveal the colleague's decision.
    newest: async () => [UNDECIDED],
    reload: async () => {},
    setData: () => {},
  } as unknown as Loaded<readonly ShopHubShipment[]>;
  const { result } = renderHook(() => useShopDecision(UNDECIDED, shipments));
  await act(async () => result.current.ask('approved'));
  expect(decide).toHaveBeenCalledTimes(sent);
  expect(toast.mock.lastCall?.[1]).toBe(told);
});
