/*
 * Checks who may do what with fishery records, by turning profiles into rights with `rightsOf` and
 * asking those rights and the farm helpers. The table runs four kinds of user through the same
 * five questions, and the last test covers ids that are missing on both sides.
 */
import type { FisheriesProfile, InspectionRecord } from '../../gateway/endpoints/fisheryRecords';
import { isFarmCreator, mayEditAssets, rightsOf } from './access';

/**
 * The first has no kind and yet must count as a purchase inspection, or user 7 would get no
 * assets. The second names no inspector.
 */
const inspections: InspectionRecord[] = [{ inspectorId: '7' }, { inspectionKind: 'catch' }];

// Id 9 didn't create the farm of '7', so the office gets `creator: false` although it may edit the
// assets.
test.each<[string, FisheriesProfile | undefined, object]>([
  [
    'the office may do all but work in the shop, and no farm is its own',
    { id: 9, isOffice: true },
    { contract: true, shop: false, assigned: true, creator: false, assets: true },
  ],
  [
    'an inspector, whose id comes as a number, does what is assigned',
    { id: 7, myCapabilities: { contract_write: true } },
    { contract: true, shop: false, assigned: true, creator: true, assets: true },
  ],
  [
    'the shop has the shop alone',
    { id: '8', myCapabilities: { shop_hub: true } },
    { contract: false, shop: true, assigned: false, creator: false, assets: false },
  ],
  [
    'without a profile nothing is allowed',
    undefined,
    { contract: false, shop: false, assigned: false, creator: false, assets: false },
  ],
])('%s', (_who, profile, expected) => {
  const rights = rightsOf(profile);
  expect({
    contract: rights.can('contract_write'),
    shop: rights.can('shop_hub'),
    assigned: rights.canEditAssigned({ inspectorId: '7' }),
    creator: isFarmCreator({ createdBy: '7' }, rights),
    assets: mayEditAssets({ inspections }, rights),
  }).toEqual(expected);
});

// Comparing '' with '' directly would make a user without an id the owner of all that names
// nobody.
test('who has no id is nobody, not the one whose id is missing', () => {
  const rights = rightsOf({ id: '' });
  expect(rights.canEditAssigned({ inspectorId: '' })).toBe(false);
  expect(rights.canEditAssigned()).toBe(false);
  expect(isFarmCreator({}, rights)).toBe(false);
  // Without a kind this inspection passes as a purchase, so only the comparison of ids can refuse
  // it.
  expect(mayEditAssets({ inspections: [{}] }, rights)).toBe(false);
});
