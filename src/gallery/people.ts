/*
 * Supplies the examples with ten made-up people and with answers that arrive, or fail, after the
 * same wait.
 */
import { RequestFailure } from '../gateway/failures';
import { pause } from '../gateway/waiting';

export interface Person {
  id: string;
  name: string;
  phone: string;
  job: string;
}

const NAMES = [
  'سارا محمدی',
  'Amir Rezaei',
  'حسین احمدی',
  'نرگس صادقی',
  'Leila Hosseini (HR)',
  'کاوه نوری',
  'بابک کاظمی',
  'Mina Karimi',
  'زهرا موسوی‌نژاد',
  'John O’Neil',
];

/**
 * Index 3 gives person-3, phone 09120001003 and, being odd, 'Accounting'; the sum is done before
 * it joins the text.
 */
export const PEOPLE: Person[] = NAMES.map((name, index) => ({
  id: `person-${index}`,
  name,
  phone: `0912000${1000 + index}`,
  job: index % 2 ? 'Accounting' : 'کارشناس فروش',
}));

/** As slow as a gateway. */
export const answerLate = <Data>(data: Data): Promise<Data> => pause(700).then(() => data);

export const failLate = (): Promise<never> =>
  pause(700).then(() => Promise.reject(new RequestFailure('offline', 'Network error')));
