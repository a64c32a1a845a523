/*
 * Runs `failureText` over one failure of each sort, once with the app in Persian and once in
 * English. The fallback is passed in the language of the moment, so a row that expects it shows
 * that the failure itself had nothing fit to read.
 */
import { GatewayError } from '../gateway/transport';
import { RequestFailure } from '../gateway/failures';
import { failureText } from './failureText';
import { fromLeft, fromRight } from './twoScripts';
import { i18n } from './i18n';

const refused = (status: number, error: string, messageFa?: string) =>
  new GatewayError({ status }, { error, messageFa });

// Columns are the name, the failure, then the Persian and the English expectation. A 409 with
// English words alone gives the Persian fallback, a line break and the reason, while a 502 gives
// just the fallback.
test.each([
  ['no network', new RequestFailure('offline', 'x'), /^اینترنت در دسترس نیست/, /^Network error/],
  ['a refusal in both languages', refused(409, 'Full', 'پر است'), 'پر است', 'Full'],
  ['a reason in English alone', refused(409, 'Full'), `ثبت نشد\n${fromLeft('Full')}`, 'Full'],
  ['what is gone', refused(404, 'No such letter'), /این مورد دیگر پیدا نشد/, 'No such letter'],
  ['a broken gateway', refused(502, 'Bad Gateway'), 'ثبت نشد', 'Bad Gateway'],
  ['a fault of our own', new TypeError('x is undefined'), 'ثبت نشد', 'Not saved'],
  ['a text of our own', new Error('تصویر تار است'), 'تصویر تار است', fromRight('تصویر تار است')],
  ['nothing', null, 'ثبت نشد', 'Not saved'],
])('%s is told in the language of the app', async (_name, failure, persian, english) => {
  await i18n.changeLanguage('fa');
  expect(failureText(failure, 'ثبت نشد')).toEqual(matching(persian));
  await i18n.changeLanguage('en');
  expect(failureText(failure, 'Not saved')).toEqual(matching(english));
});

/**
 * Declared below its use, which works because the tests run after the whole module has been
 * evaluated.
 */
const matching = (text: string | RegExp): unknown =>
  typeof text === 'string' ? text : expect.stringMatching(text);
