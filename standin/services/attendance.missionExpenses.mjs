import { randomUUID } from 'node:crypto';
import { fileReply, findById, refuse, Reply } from '../http.mjs';
import { holdersOf, isCreator, log, missionOf, tell } from '../missions/course.mjs';
import { initialReceipts } from '../missions/examples.mjs';
import { hasJob, idOf, originOf, takesExpenses } from '../missions/view.mjs';
import { workbook, WORKBOOK_TYPE } from '../missions/workbook.mjs';

const MODES = { personal: 'شخصی', snapp_maxim: 'اسنپ/ماکسیم', charter: 'دربست', agency: 'آژانس' };
const REVIEWERS = ['accounting_manager', 'accounting_expert', 'transport_officer', 'super_admin'];

export function initialState() {
  return { missionReceipts: initialReceipts() };
}

/** Pictures load without a token, so their addresses can't be guessed. */
export const publicRoutes = {
  'GET /missions/receipts/:receiptId': ({ state, params }) => {
    const { type, data } = findById(state.attendance.missionReceipts, params.receiptId, 'Receipt');
    return new Reply({ headers: { 'content-type': type }, body: Buffer.from(data, 'base64') });
  },
};

export const routes = {
  /** @type {Answers<'uploadMissionReceipt', { files: { type: string, data: Buffer }[] }>} */
  'POST /missions/:id/receipts/upload': (call) => {
    missionOf(call);
    const image = call.body.files?.find(({ type }) => /^image\/(jpeg|png|webp)$/.test(type));
    if (!image) refuse(400, 'No image was sent');
    const receipt = { _id: randomUUID(), type: image.type, data: image.data.toString('base64') };
    call.state.attendance.missionReceipts.push(receipt);
    const path = `/gtw/attendance/api/v1/missions/receipts/${receipt._id}`;
    return { data: { url: originOf(call.request) + path } };
  },

  /** @type {Answers<'addMissionTaxiExpense'>} */
  'POST /missions/:id/taxi-expenses': (call) => {
    const { state, user, body } = call;
    const mission = missionOf(call);
    if (!isCreator(user, mission) && user.role !== 'super_admin') refuse(403, 'Not your mission');
    if (!takesExpenses(mission)) {
      refuse(409, 'The time for expenses is over', {
        messageFa: 'مهلت ثبت هزینه برای این مأموریت تمام شده است.',
      });
    }
    if (!(body.amount > 0)) refuse(400, 'The amount is not valid');
    if (!body.invoiceImageUrls?.length) refuse(400, 'A receipt is needed');
    const expense = { _id: randomUUID(), status: 'pending', submittedBy: user._id, ...body };
    (mission.taxiExpenses ??= []).push(expense);
    log(state, user, mission, 'هزینهٔ رفت‌وآمد ثبت شد');
    const route = `${user.name}: ${body.origin} تا ${body.destination}`;
    const reviewers = holdersOf(state, 'accounting_manager');
    tell(state, user, mission, reviewers, 'هزینهٔ رفت‌وآمد در انتظار بررسی', route);
    return { data: { _id: expense._id } };
  },

  /** @type {Answers<'reviewMissionTaxiExpense'>} */
  'POST /missions/:id/taxi-expenses/:expenseId/review': (call) => {
    const { state, user, body, params } = call;
    const mission = missionOf(call);
    const isApprover = idOf(mission.accountingApproverId) === user._id;
    if (!isApprover && !hasJob(user, ...REVIEWERS)) refuse(403, 'You do not review expenses');
    if (!['approved', 'rejected'].includes(body.action)) refuse(400, 'Unknown decision');
    const expense = findById(mission.taxiExpenses ?? [], params.expenseId, 'Expense');
    if (expense.status !== 'pending') {
      refuse(409, 'Already reviewed', { messageFa: 'این هزینه پیش‌تر بررسی شده است.' });
    }
    Object.assign(expense, { status: body.action, reviewNote: body.reviewNote });
    const title = body.action === 'approved' ? 'هزینه تأیید شد' : 'هزینه رد شد';
    log(state, user, mission, title);
    const amount = `${expense.amount.toLocaleString('fa-IR')} تومان`;
    tell(state, user, mission, [mission.creatorId], title, body.reviewNote || amount);
    return { success: true };
  },

  'GET /missions/:id/travel-expenses.xlsx': (call) => {
    const mission = missionOf(call);
    const head = ['تاریخ', 'مبلغ (تومان)', 'وسیله', 'مبدأ', 'مقصد', 'راننده', 'وضعیت', 'توضیح'];
    const rows = (mission.taxiExpenses ?? []).map((expense) => [
      expense.expenseDate,
      expense.amount,
      MODES[expense.transportMode] ?? expense.transportMode,
      expense.origin,
      expense.destination,
      expense.driverName,
      expense.status,
      expense.reviewNote,
    ]);
    const name = `هزینهٔ رفت‌وآمد ${mission.city}/${mission.missionNumber}.xlsx`;
    return fileReply(workbook('هزینه‌ها', [head, ...rows]), WORKBOOK_TYPE, name);
  },
};
