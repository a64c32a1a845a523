export type Id = string | number;
export type QueryValue = string | number | boolean | null;
/** What a list is narrowed by; entries without a value are left out. */
export type Filter = Readonly<Record<string, QueryValue | undefined>>;

/** Puts the path together when the request is sent, so that a refused id fails the request. */
export type Path = () => string;

/**
 * A path whose parameters are each one encoded segment: ids also come from scanned codes and
 * intents, and must not be able to aim a request elsewhere.
 */
export function path(literals: TemplateStringsArray, ...ids: Id[]): Path {
  return () => literals.reduce((text, literal, i) => text + segment(ids[i - 1]!) + literal);
}

function segment(id: Id): string {
  const text = String(id);
  // Servers and browsers resolve dot segments even when they are percent-encoded.
  if (text === '.' || text === '..') throw new Error('Invalid id');
  return encodeURIComponent(text);
}

const formEncode = (value: unknown): string =>
  encodeURIComponent(String(value))
    .replace(/[!'()~]/g, (char) => `%${char.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, '+');

function join(filter: Filter, encode: (value: unknown) => string): string {
  const entries = Object.entries(filter).filter(([, value]) => value !== undefined);
  if (!entries.length) return '';
  return `?${entries.map(([key, value]) => `${encode(key)}=${encode(value)}`).join('&')}`;
}

/** Searched words as most records have them, whichever digits and letters the keyboard has. */
export const asMostlyStored = (words: string): string =>
  words
    .replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 15))
    .replace(/[يى]/g, 'ی')
    .replace(/ك/g, 'ک');

/** Form encoding: a space becomes "+". */
export const formQuery = (filter: Filter = {}): string => join(filter, formEncode);

/** Component encoding: a space becomes "%20". */
export const uriQuery = (filter: Filter): string =>
  join(filter, (value) => encodeURIComponent(String(value)));

/** The filter without what is empty or absent; 0 and false stay. */
export function filled(filter: Filter): Filter {
  return Object.fromEntries(
    Object.entries(filter).filter(([, value]) => value !== '' && value !== null),
  );
}

/** An instant in UTC with milliseconds; no query without a time. An invalid time throws. */
export function instantQuery(name: string, time?: Id | Date | null): string {
  return time ? uriQuery({ [name]: new Date(time).toISOString() }) : '';
}
