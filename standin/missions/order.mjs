import { html } from '../html.mjs';
import { jalaliOf, tehranDay } from '../dates.mjs';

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

const number = (value) => value.toLocaleString('fa-IR');
const date = (instant) => {
  const { year, month, day } = jalaliOf(tehranDay(instant));
  const pad = (value) => String(value).padStart(2, '0');
  return [year, pad(month), pad(day)]
    .join('/')
    .replace(/\d/g, (digit) => '۰۱۲۳۴۵۶۷۸۹'.charAt(Number(digit)));
};

/** The printed request, as the office files it. */
export function drawMissionRequest(mission, company, pageSize) {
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
  return html`<!doctype html>
    <html lang="fa" dir="rtl">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>درخواست مأموریت</title>
      <style>
        @page {
          size: ${pageSize};
          margin: 15mm;
        }
        body {
          font-family: Vazirmatn, Tahoma, sans-serif;
          font-size: ${pageSize === 'a5' ? '11px' : '14px'};
          line-height: 1.8;
          padding: 1rem;
        }
        header {
          display: flex;
          justify-content: space-between;
          border-bottom: 2px solid #333;
        }
        table {
          width: 100%;
          border-collapse: collapse;
          margin: 1rem 0 3rem;
        }
        th,
        td {
          border: 1px solid #999;
          padding: 0.4rem;
          text-align: start;
          unicode-bidi: plaintext;
        }
        th {
          width: 25%;
          background: #f3f3f3;
        }
        footer {
          display: flex;
          justify-content: space-around;
        }
      </style>
      <header>
        <strong>${company}</strong>
        <span>شماره: <bdi>${mission.missionNumber}</bdi></span>
      </header>
      <h1>درخواست مأموریت</h1>
      <table>
        ${rows.map(
          ([label, value]) =>
            html`<tr>
              <th>${label}</th>
              <td>${value || '—'}</td>
            </tr>`,
        )}
      </table>
      <footer><span>امضای مأمور</span><span>امضای مدیر</span><span>حسابداری</span></footer>
    </html>`.text;
}
