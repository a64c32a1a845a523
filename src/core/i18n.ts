import { useSyncExternalStore } from 'react';
import { keyValueStore } from '../platform/keyValueStore';
import { isolate } from './twoScripts';
import { textsOf, type AnyTextKey, type TextKey, type ValuesIn } from './texts/catalogue';

export type Language = 'fa' | 'en';
export type { TextKey };

type Families<Key extends string> = Key extends `${infer Head}.${infer Rest}`
  ? `${Head}.` | `${Head}.${Families<Rest>}`
  : never;
/** A key path up to a dot, to be completed by a value of the server or of a code table. */
export type TextFamily = Families<AnyTextKey>;

type TextValue = string | number | null | undefined;

/** The values that a text holds have to be given, all of them. */
type TextValues<Key extends AnyTextKey> = [ValuesIn<Key>] extends [never]
  ? []
  : [values: Readonly<Record<ValuesIn<Key>, TextValue>>];
export type Translate = <Key extends AnyTextKey>(key: Key, ...values: TextValues<Key>) => string;

/** What the language change tells the rest of the phone; failures are ignored. */
interface LanguageListeners {
  setAppLanguage(language: Language): unknown;
  setUserLanguage(language: Language): unknown;
}

export const LANGUAGE_KEY = '@velm_language';

let language: Language = 'fa';
let outgoing: LanguageListeners | undefined;
const subscribers = new Set<() => void>();

const normalise = (code: unknown): Language => (code === 'en' ? 'en' : 'fa');

function lookUp(path: string, defaultValue = path): string {
  const entry = textsOf(path);
  return entry?.[language === 'en' ? 1 : 0] ?? entry?.[0] ?? defaultValue;
}

/** The type is checked where it is called. */
const translate = ((key: AnyTextKey, values?: Readonly<Record<string, TextValue>>) =>
  values ? fill(lookUp(key), values) : lookUp(key)) as Translate;

function fill(text: string, values: Readonly<Record<string, TextValue>>): string {
  return text.replace(/\{\{([A-Za-z]+)\}\}/g, (_marker, name: string) =>
    isolate(String(values[name] ?? ''), i18n.dir()),
  );
}

async function quietly(call: () => unknown) {
  try {
    await call();
  } catch {
    // The next start or sign-in tells the language again.
  }
}

function syncNativeLanguage(code: Language) {
  void quietly(() => outgoing?.setAppLanguage(code));
}

async function changeLanguage(code: string): Promise<void> {
  const next = normalise(code);
  await keyValueStore.setItem(LANGUAGE_KEY, next);
  syncNativeLanguage(next);
  void quietly(() => outgoing?.setUserLanguage(next));
  language = next;
  translation = newTranslation();
  subscribers.forEach((notify) => notify());
}

export const i18n = {
  get language(): Language {
    return language;
  },
  dir: (): 'rtl' | 'ltr' => (language === 'fa' ? 'rtl' : 'ltr'),
  t: translate,
  /** Reads a text of a family by value; a value without a text shows `defaultValue`. */
  tValue: (family: TextFamily, value: string | number, defaultValue?: string): string =>
    lookUp(`${family}${value}`, defaultValue),
  /** For the few paths that screens read although no catalogue holds them. */
  tMissing: (path: string, defaultValue: string): string => lookUp(path, defaultValue),
  changeLanguage,
};

interface Translation {
  t: Translate;
  i18n: typeof i18n;
}

/** A new `t` with every change, so that texts kept by `useMemo` are made again. */
function newTranslation(): Translation {
  return { t: translate.bind(null) as Translate, i18n };
}

let translation = newTranslation();

function subscribe(notify: () => void) {
  subscribers.add(notify);
  return () => {
    subscribers.delete(notify);
  };
}

const currentTranslation = () => translation;

/** Gives `t` and `i18n`, and renders the caller again whenever the language changes. */
export function useTranslation(): Translation {
  return useSyncExternalStore(subscribe, currentTranslation);
}

/**
 * Called once at start: hands in whom a language change tells (they import this module's
 * neighbours, so it can't import them) and applies the stored choice.
 */
export async function connectLanguage(listeners: LanguageListeners): Promise<void> {
  outgoing = listeners;
  const stored = await keyValueStore.getItem(LANGUAGE_KEY).catch(() => null);
  const code = normalise(stored);
  const change = changeLanguage(code);
  syncNativeLanguage(code);
  await change.catch(() => {});
}
