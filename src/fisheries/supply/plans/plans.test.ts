/*
 * Exercises the merging of an edited plan with what was stored meanwhile, and the rules for what a
 * save sends. The merging tests start from the plan as opened, the user's edit of it, and the plan
 * as stored at the time of saving. `saved` turns the plans into forms and merges them, and `wire`
 * turns the result back into request trucks, so expectations read in stored terms. Later tests
 * call the functions for rights, problems and lost saves directly.
 */
import type { HarvestPlan, PlanTruck } from '../../../gateway/endpoints/fisheryRecords';
import { rightsOf } from '../../domain/access';
import {
  emptyPlanTruck,
  movesSentTruck,
  type PlanForm,
  type PlanTruckForm,
} from '../../domain/trucks';
import { withChanges } from './planChanges';
import {
  hasChanged,
  isSamePlan,
  planBody,
  planFormOf,
  planProblems,
  planRights,
  truckProblem,
} from './planForm';

const plan = (trucks: PlanTruck[], more: Partial<HarvestPlan> = {}): HarvestPlan => ({
  _id: 'p1',
  plannedAt: '2026-05-01T05:30:00.000Z',
  inspectorId: 'emp-1',
  trucks,
  ...more,
});
const ALL = { head: true, inspector: true, logistics: true, harvest: true };

/** The trucks that a save writes: opened on one plan, edited, and saved upon another. */
function saved(
  before: HarvestPlan,
  edit: (form: PlanForm) => Partial<PlanForm>,
  now: HarvestPlan,
): PlanForm {
  const opened = planFormOf(before);
  // The plan stored by now is the base of the result: what the user left as opened gives way to
  // it, and what they changed goes on top.
  return withChanges(opened, { ...opened, ...edit(opened) }, planFormOf(now));
}
/**
 * Position 0 is falsy, so the first truck alone is changed and the others pass through as the same
 * objects.
 */
const editFirst =
  (values: (truck: PlanTruckForm) => Partial<PlanTruckForm>) => (form: PlanForm) => ({
    trucks: form.trucks.map((truck, at) => (at ? truck : { ...truck, ...values(truck) })),
  });
const wire = (form: PlanForm) => planBody(form, ALL).trucks;

const LOADS = [{ basketCount: 1, weight: 10 }];
const A: PlanTruck = {
  driverName: 'A',
  carNo: '12 ب 345 67',
  loads: LOADS,
};
const B: PlanTruck = { driverName: 'B', loads: [] };

test('a save keeps what colleagues saved meanwhile', () => {
  const now = plan(
    [
      {
        ...A,
        sealNo: 'P-1',
        processingSessionId: 's1',
        loads: [
          { basketCount: 1, weight: 10 },
          { basketCount: 2, weight: 20 },
        ],
      },
      { ...B, carNo: '99 د 999 99' },
      { driverName: 'C' },
    ],
    { notes: 'Theirs' },
  );
  const form = saved(
    plan([A, B]),
    (opened) => ({
      veinTeam: 'Mine',
      trucks: [
        { ...opened.trucks[0]!, plateRight: '11' },
        opened.trucks[1]!,
        { ...emptyPlanTruck(), driverName: 'D' },
      ],
    }),
    now,
  );
  expect(form).toMatchObject({ veinTeam: 'Mine', notes: 'Theirs' });
  // The capacity is the sum of the merged loads, 10 + 20 = 30, so the colleague's second load
  // counts. Lengths of arrays are compared too, so a doubled truck would fail.
  expect(wire(form)).toMatchObject([
    { carNo: '12 ب 345 11', sealNo: 'P-1', processingSessionId: 's1', capacityTons: 30 },
    { driverName: 'B', carNo: '99 د 999 99' },
    { driverName: 'C' },
    { driverName: 'D' },
  ]);
});

// A plan without trucks opens with one blank truck, or `editFirst` would have nothing to change.
// The seal number typed there and the colleague's A fill different fields and become one truck.
test('the first truck of a plan is one, whoever enters what of it', () => {
  const form = saved(
    plan([]),
    editFirst(() => ({ sealNo: 'P-2' })),
    plan([A]),
  );
  expect(wire(form)).toMatchObject([{ ...A, sealNo: 'P-2' }]);
});

// Both sides filled in a driver here, with different names, so neither may overwrite the other.
test('two first trucks of a plan are two', () => {
  const form = saved(
    plan([]),
    editFirst(() => ({ driverName: 'B' })),
    plan([A]),
  );
  expect(wire(form)).toMatchObject([A, B]);
});

// The plate is merged as one value. Group by group, the user's 55 would end up before the
// colleague's 111 22, a plate that nobody entered.
test('half a plate of each would be a third truck', () => {
  const form = saved(
    plan([A]),
    editFirst(() => ({ plateLeft: '55' })),
    plan([{ ...A, carNo: '77 س 111 22' }]),
  );
  expect(wire(form)).toMatchObject([{ carNo: '55 ب 345 67' }]);
});

test.each<[string, PlanTruck['loads'], PlanTruck['loads'], number[]]>([
  [
    'is replaced where it now stands',
    [{ weight: 5 }, { weight: 10 }],
    [{ weight: 5 }, { weight: 12 }],
    [5, 12],
  ],
  ['joins those that were added to an empty truck', undefined, [{ weight: 5 }], [5, 12]],
])('an edited load %s', (_case, before, now, weights) => {
  // In the first case the truck is opened with the load of 10 alone but stored with 5 and 10, so
  // the edit to 12 must find its load in second place. In the second it is opened without loads:
  // the 12 goes into the form's blank load and lands after the stored 5.
  const start = before ? before.slice(-1) : [];
  const form = saved(
    plan([{ ...A, loads: start }]),
    editFirst(({ loads }) => ({ loads: loads.map((load) => ({ ...load, weight: '12' })) })),
    plan([{ ...A, loads: before ?? now }]),
  );
  expect(wire(form)?.[0]?.loads?.map(({ weight }) => weight)).toEqual(weights);
});

const C: PlanTruck = { driverName: 'C' };
const D: PlanTruck = { driverName: 'D' };
const sealed = editFirst(() => ({ sealNo: 'P-3' }));
// Each row has the plan as opened, the edit, the plan as stored at saving, and the expected
// trucks. When A is removed while the user edits it, it is kept but goes to the end: `B C AP-3`.
// In the last row the user removes B while D has taken its place; D must survive, so position
// alone cannot decide a removal.
test.each<[string, PlanTruck[], (form: PlanForm) => Partial<PlanForm>, PlanTruck[], string]>([
  ['goes', [A, B], () => ({}), [B], 'B'],
  ['goes, and the edit of another one finds it', [B, A, C], sealed, [B, C], 'BP-3 C'],
  ['stays where the user was filling it in', [A, B, C], sealed, [B, C], 'B C AP-3'],
  ['goes with the last one', [A], () => ({}), [], ''],
  [
    'stays gone where the user removes it too',
    [A, B],
    ({ trucks: [, b] }) => ({ trucks: [b!] }),
    [B],
    'B',
  ],
  [
    'gives its place to another one',
    [A, B],
    ({ trucks: [a] }) => ({ trucks: [a!] }),
    [A, D],
    'A D',
  ],
])('a truck that a colleague removed %s', (_case, before, edit, now, expected) => {
  const trucks = wire(saved(plan(before), edit, plan(now))) ?? [];
  expect(trucks.map(({ driverName, sealNo }) => `${driverName}${sealNo}`).join(' ')).toBe(expected);
});

test('a load that two people corrected is as the one who saves last wants it', () => {
  const edit = editFirst(({ loads }) => ({
    loads: loads.map((load) => ({ ...load, weight: '12' })),
  }));
  const form = saved(plan([A]), edit, plan([{ ...A, loads: [{ weight: 7 }] }]));
  // The load is taken whole: the colleague's version has no basket count, yet the user's 1 is
  // written along with the 12.
  expect(wire(form)?.[0]?.loads).toEqual([{ basketCount: 1, weight: 12 }]);
});

test('a lost save that arrived is no reason to add its trucks and loads again', () => {
  const opened = planFormOf(plan([A]));
  const load = { ...opened.trucks[0]!.loads[0]!, key: 'new', weight: '20' };
  const addTo = (form: PlanForm, weight: string): PlanForm => ({
    ...form,
    trucks: [
      { ...form.trucks[0]!, loads: [...opened.trucks[0]!.loads, { ...load, weight }] },
      form.trucks[1] ?? { ...emptyPlanTruck(), driverName: 'D' },
    ],
  });
  const tried = addTo(opened, '20');
  const arrived = plan(wire(withChanges(opened, tried, opened)) ?? []);
  // The base is the attempt, not the plan as first opened, so its second load and D are already
  // known. The change is 20 to 25, which gives 10 + 25 = 35; a load added again would raise the
  // sum.
  const corrected = withChanges(tried, addTo(tried, '25'), planFormOf(arrived));
  expect(wire(corrected)).toMatchObject([{ capacityTons: 35 }, D]);
});

test('a truck that was sent while it was being removed keeps its place', () => {
  const removeFirst = (form: PlanForm) => ({ trucks: form.trucks.slice(1) });
  const sent = { sentToFactoryAt: '2026-05-01T09:00:00Z' };
  // Taking out A shifts B from index 1 to 0. That counts as moving a sent truck whether A itself
  // or B behind it was sent meanwhile.
  expect(movesSentTruck(saved(plan([A, B]), removeFirst, plan([A, B])).trucks)).toBe(false);
  expect(
    movesSentTruck(saved(plan([A, B]), removeFirst, plan([{ ...A, ...sent }, B])).trucks),
  ).toBe(true);
  expect(
    movesSentTruck(saved(plan([A, B]), removeFirst, plan([A, { ...B, ...sent }])).trucks),
  ).toBe(true);
});

test.each([
  [
    'the office',
    { isOffice: true },
    'plannedAt inspectorId trucks',
    'plannedAt inspectorId trucks',
  ],
  ['a planner', { myCapabilities: { harvest_plan_create: true } }, 'plannedAt inspectorId', ''],
  ['the inspector', { id: 'emp-1' }, '', 'plannedAt trucks'],
  ['the transport officer', { myCapabilities: { truck_write: true } }, 'trucks', 'trucks'],
])('%s sends only what is theirs to fill in', (_who, profile, created, edited) => {
  // `in` looks at which keys the body has, whatever their values. Without `stored`, the rights are
  // those for a new plan.
  const sent = (stored?: HarvestPlan) =>
    ['plannedAt', 'inspectorId', 'trucks']
      .filter(
        (name) => name in planBody(planFormOf(plan([A])), planRights(rightsOf(profile), stored)),
      )
      .join(' ');
  expect([sent(), sent(plan([A]))]).toEqual([created, edited]);
});

test('a day that was picked is sent as its midnight, a stored instant as it was', () => {
  const form = planFormOf(plan([A]));
  const sent = (date: string) => planBody({ ...form, date }, ALL).plannedAt;
  expect([sent('2024-05-01'), sent(form.date)]).toEqual([
    '2024-05-01T00:00:00.000Z',
    '2026-05-01T05:30:00.000Z',
  ]);
  expect(planFormOf(plan([], { plannedAt: 'soon' })).date).toBe('');
});

test.each<[string, PlanTruck[], PlanTruck[], PlanTruck[], boolean]>([
  ['that a colleague added to', [A], [A, B], [{ ...A, sealNo: 'P-1' }, B], true],
  ['of a load beside which another one came', [B], [A], [{ ...A, loads: [...LOADS, {}] }], true],
  ['of a truck, where a colleague added another one', [A], [A, B], [A, { driverName: 'C' }], false],
  ['that removed a truck', [A, B], [A], [A], true],
  ['that was to remove a truck', [A, B], [A], [A, B], false],
  ['that changed nothing', [A], [A], [A], true],
])('a lost save %s is known by what it changed', (_case, before, sent, now, arrived) => {
  const trucks = wire(planFormOf(plan(sent)));
  // Equal counts are not enough: A and C are two trucks, as were sent, but B is missing. Additions
  // by others must not hide a save that arrived.
  expect(hasChanged(plan(before), { trucks }, plan(now))).toBe(arrived);
});

test('a new plan is known while others fill in its trucks', () => {
  const sent = planBody(planFormOf(plan([B])), ALL);
  expect(isSamePlan(plan([A]), sent)).toBe(true);
  expect(isSamePlan(plan([B], { contractCode: '405-1' }), sent)).toBe(false);
});

test.each<[string, Partial<PlanTruckForm>, string | undefined]>([
  ['a driver without a factory', { driverName: 'A' }, 'processingFactoryId'],
  ['a count that is no number', { boxCount: '1/2', processingFactoryId: 'f1' }, 'boxCount'],
  [
    'ice that is stored by its weight',
    {
      ...planFormOf(plan([{ iceType: 'block', iceKg: 12.5 }])).trucks[0],
      processingFactoryId: 'f1',
    },
    undefined,
  ],
  ['nothing', {}, undefined],
])('of a truck, %s', (_case, values, field) => {
  expect(truckProblem([{ ...emptyPlanTruck(), ...values }], ALL)?.field).toBe(field);
});

test('the first thing that is missing is the date, then a load, then the inspector', () => {
  const form = planFormOf(
    plan([{ loads: [{ basketCount: 3 }] }], { plannedAt: '', inspectorId: '' }),
  );
  const problems = planProblems(ALL)(form);
  // Keys come in the order of insertion, so this checks the order of the problems too.
  expect(Object.keys(problems)).toEqual(['date', 'trucks', 'inspectorId']);
  expect(Object.values(problems).every(Boolean)).toBe(true);
});
