/*
 * Turns a mission into the labelled rows of a printed request and hands them to drawForm with
 * three places to sign.
 */
import { date, drawForm, number } from '../printedForm.mjs';

/**
 * The keys are the values of intercityTransportType; a type without an entry here leaves its row
 * without a value.
 */
const TRANSPORTS = {
  personal_car: 'خودروی شخصی',
  colleague_car: 'خودروی همکار',
  online_taxi: 'تاکسی اینترنتی',
  agency_taxi: 'تاکسی آژانس',
  airplane: 'هواپیما',
  bus: 'اتوبوس',
  train: 'قطار',
  company_car_with_driver: 'خودروی شرکت با رانندهٔ شرکت',
  company_car_without_driver: 'خودروی شرکت بدون راننده',
};

/** The printed request, as the office files it. */
export function drawMissionRequest(mission, company, pageSize) {
  // Needs the shape that missionFor builds, with creatorId as a person and settlementSummary
  // filled in; a bare id has no name to print. The manager may be missing.
  const rows = [
    ['مأمور', mission.creatorId.name],
    ['مدیر مستقیم', mission.managerId?.name],
    ['مبدأ', `${mission.originCity}، ${mission.originProvince}`],
    ['مقصد', `${mission.city}، ${mission.province}`],
    ['زمان', `${date(mission.startDate)} تا ${date(mission.endDate)}`],
    ['وسیله', TRANSPORTS[mission.intercityTransportType]],
    ['موضوع', mission.subject],
    ['توضیح', mission.reason],
    ['برآورد', `${number(mission.settlementSummary.estimatedBudget)} تومان`],
    ['شبای واریز', mission.sheba],
  ];
  return drawForm({
    title: 'درخواست مأموریت',
    company,
    reference: mission.missionNumber,
    rows,
    signatures: ['امضای مأمور', 'امضای مدیر', 'حسابداری'].map((label) => ({ label })),
    pageSize,
  });
}
