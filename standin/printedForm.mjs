import { jalaliOf, tehranDay } from './dates.mjs';
import { html } from './html.mjs';

export const number = (value) => value.toLocaleString('fa-IR');

export const date = (instant) => {
  const { year, month, day } = jalaliOf(tehranDay(instant));
  const pad = (value) => String(value).padStart(2, '0');
  return [year, pad(month), pad(day)]
    .join('/')
    .replace(/\d/g, (digit) => '۰۱۲۳۴۵۶۷۸۹'.charAt(Number(digit)));
};

/** A printed form of the office. Of `signatures`, some have a picture already. */
export function drawForm({ title, company, reference, rows, text = '', signatures, pageSize }) {
  return html`<!doctype html>
    <html lang="fa" dir="rtl">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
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
        p {
          min-height: 8rem;
          white-space: pre-wrap;
          unicode-bidi: plaintext;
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
          text-align: center;
        }
        img {
          display: block;
          height: 3rem;
          margin: auto;
        }
      </style>
      <header>
        <strong>${company}</strong>
        <span>شماره: <bdi>${reference}</bdi></span>
      </header>
      <h1>${title}</h1>
      <table>
        ${rows.map(
          ([label, value]) =>
            html`<tr>
              <th>${label}</th>
              <td>${value || '—'}</td>
            </tr>`,
        )}
      </table>
      ${text ? html`<p>${text}</p>` : ''}
      <footer>
        ${signatures.map(
          ({ label, picture }) =>
            html`<span>${label}${picture ? html`<img src="${picture}" alt="" />` : ''}</span>`,
        )}
      </footer>
    </html>`.text;
}
