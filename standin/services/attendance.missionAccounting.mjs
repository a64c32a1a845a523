import { jalaliOf } from '../dates.mjs';
import { refuse } from '../http.mjs';
import { log, tell } from '../missions/course.mjs';
import { accountOf, advanceStatusOf, directionOf, moneyOf } from '../missions/money.mjs';
import { hasJob, idOf } from '../missions/view.mjs';

const maySettle = (user) => user.role === 'super_admin' || hasJob(user, 'accounting_expert');
const mayBrowse = (user) =>
  maySettle(user) ||
  ['hr_mission_observer', 'admin', 'ceo'].includes(user.role) ||
  user.permissions.includes('mission.report.hr');

const accountedFor = (state, employeeId) =>
  state.attendance.missions.filter(
    (mission) => idOf(mission.creatorId) === employeeId && moneyOf(mission).hasAccount,
  );

export const routes = {
  /** @type {Answers<'getMissionAccountingAssignees'>} */
  'GET /missions/accounting/assignees': ({ state, user }) => {
    if (!mayBrowse(user)) refuse(403, 'You only see your own account');
    return {
      data: state.authentication.employees
        .map(({ _id, name }) => ({ employeeId: _id, name, totals: accountOf(state, _id) }))
        .filter(({ totals }) => totals.openCount > 0 || totals.netBalance !== 0),
    };
  },

  /** @type {Answers<'getMissionAccountingLedger'>} */
  'GET /missions/accounting/ledger': ({ state, user, query }) => {
    const employeeId = query.employeeId || user._id;
    if (employeeId !== user._id && !mayBrowse(user)) refuse(403, 'You only see your own account');
    const missions = accountedFor(state, employeeId).filter(({ startDate }) => {
      const { year, month } = jalaliOf(startDate.slice(0, 10));
      const isIn = (asked, value) => !asked || Number(asked) === value;
      return isIn(query.year, year) && isIn(query.month, month);
    });
    const sumOf = (field) => missions.reduce((sum, mission) => sum + moneyOf(mission)[field], 0);
    const { employeeOwes, netBalance } = accountOf(state, employeeId);
    const employee = state.authentication.employees.find(({ _id }) => _id === employeeId);
    return {
      data: {
        employee: { name: employee?.name },
        priorBalance: state.attendance.missionBalances[employeeId] ?? null,
        totals: {
          entitledAmount: sumOf('entitled'),
          paidAmount: sumOf('paid'),
          employeeOwes,
          netBalance,
        },
        lines: missions.map(lineOf),
      },
    };
  },

  /** @type {Answers<'settleMissionAccounting'>} */
  'POST /missions/accounting/settle': ({ state, user, body }) => {
    if (!maySettle(user)) refuse(403, 'You do not settle missions');
    const open = accountedFor(state, body.employeeId).filter(
      (mission) => body.missionIds.includes(mission._id) && !moneyOf(mission).isSettled,
    );
    if (open.length === 0 || open.length < body.missionIds.length) {
      refuse(409, 'Some of these missions are settled already', {
        messageFa: 'بعضی از این مأموریت‌ها پیش‌تر تسویه شده‌اند.',
      });
    }
    for (const mission of open) settle(state, user, mission);
    const count = open.length.toLocaleString('fa-IR');
    tell(state, user, open[0], [body.employeeId], 'تسویهٔ مأموریت', `${count} مأموریت تسویه شد.`);
    return { success: true };
  },
};

/** Of a mission that still runs, only the advance is paid now; its line opens again at the end. */
function settle(state, user, mission) {
  const before = mission.status;
  mission.paidAmount = moneyOf(mission).entitled + (mission.recoveredAmount ?? 0);
  if (mission.actualEndedAt) mission.status = 'ACCOUNTING_SETTLED';
  mission.isPaidUp = true;
  log(state, user, mission, 'تسویه شد', before);
}

function lineOf(mission) {
  const { isSettled, balance, entitled, paid } = moneyOf(mission);
  return {
    missionId: mission._id,
    missionNumber: mission.missionNumber,
    endedEarly: mission.actualEndedAt?.slice(0, 10) < mission.endDate.slice(0, 10),
    accounting: {
      isSettled,
      advanceStatus: advanceStatusOf(mission),
      balanceDirection: directionOf(balance),
      netBalance: balance,
      entitledAmount: entitled,
      paidAmount: paid,
    },
  };
}
