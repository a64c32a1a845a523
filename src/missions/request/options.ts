import type { Choices } from '../../core/ChoiceSheet';
import { i18n, type TextFamily } from '../../core/i18n';

// The choices of the request form, in the order in which they are offered.

export const DEPARTMENTS = ['fisheries', 'dairy', 'agriculture', 'legal', 'finance'] as const;

export const INTERCITY_TRANSPORTS = [
  'personal_car',
  'colleague_car',
  'online_taxi',
  'agency_taxi',
  'airplane',
  'bus',
  'train',
  'company_car_with_driver',
  'company_car_without_driver',
] as const;

export const ACCOMMODATIONS = [
  'hotel',
  'guesthouse',
  'personal_home',
  'company_residence',
  'none',
] as const;

/** What an hourly mission may claim, each at the city's rate of the same name. */
export const HOURLY_ITEMS = ['breakfast', 'lunch', 'dinner', 'supermarket'] as const;
/** All of them together would be a daily mission. */
export const MAX_HOURLY_ITEMS = HOURLY_ITEMS.length - 1;

export const MAX_CC_USERS = 3;

/** Ids with the texts that a family has for them. */
export const namedChoices = <Id extends string>(
  ids: readonly Id[],
  family: TextFamily,
): Choices<Id> => ids.map((id) => ({ id, label: i18n.tValue(family, id) }));
