import { features } from '../feature';
import { channelTexts } from './channel';
import { commonTexts } from './common';
import { errorBoundaryTexts } from './errorBoundary';
import { loginTexts } from './login';
import { navTexts } from './nav';
import { tabsTexts } from './tabs';

/**
 * The texts that the first screen and the frame around the features need. A namespace loads with
 * the first of its texts that is read.
 */
const FRAME_TEXTS = {
  common: () => commonTexts,
  nav: () => navTexts,
  tabs: () => tabsTexts,
  errorBoundary: () => errorBoundaryTexts,
  channel: () => channelTexts,
  login: () => loginTexts,
};
type FrameTexts = typeof FRAME_TEXTS;

/** All texts by the first part of their keys; each feature declares its own beside them. */
export interface TextNamespaces {
  common: ReturnType<FrameTexts['common']>;
  nav: ReturnType<FrameTexts['nav']>;
  tabs: ReturnType<FrameTexts['tabs']>;
  errorBoundary: ReturnType<FrameTexts['errorBoundary']>;
  channel: ReturnType<FrameTexts['channel']>;
  login: ReturnType<FrameTexts['login']>;
}
type Namespace = keyof TextNamespaces;

/** A key in another namespace's file is none: it would never be found. */
type KeysIn<Name extends Namespace> = keyof TextNamespaces[Name] & `${Name}.${string}`;
export type AnyTextKey = { [Name in Namespace]: KeysIn<Name> }[Namespace];

type Markers<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | Markers<Rest>
  : never;
type PersianOf<Key> = Key extends `${infer Name extends Namespace}.${string}`
  ? Key extends keyof TextNamespaces[Name]
    ? TextNamespaces[Name][Key] extends readonly [infer Persian, unknown]
      ? Persian
      : never
    : never
  : never;
/** The names of the values that the text of a key holds. */
export type ValuesIn<Key extends AnyTextKey> = Markers<PersianOf<Key>>;
/** The keys of texts without values: what a variable or a property holds. */
export type TextKey = {
  [Key in AnyTextKey]: [ValuesIn<Key>] extends [never] ? Key : never;
}[AnyTextKey];

export type Texts = Readonly<Record<string, readonly [fa: string, en: string]>>;

function textsIn(namespace: string): Texts | undefined {
  // Paths may end in a server's value, so only the catalogue's own entries count.
  if (Object.hasOwn(FRAME_TEXTS, namespace)) return FRAME_TEXTS[namespace as keyof FrameTexts]();
  const owner = features().find(({ texts = {} }) => Object.hasOwn(texts, namespace));
  return owner?.texts?.[namespace]?.();
}

/** The Persian and the English text of a key; undefined for a path that is no key. */
export function textsOf(path: string): readonly [fa: string, en: string] | undefined {
  const texts = textsIn(path.slice(0, path.indexOf('.')));
  return texts && Object.hasOwn(texts, path) ? texts[path] : undefined;
}

/** Every namespace with its texts. */
export function allTexts(): [namespace: string, texts: Texts][] {
  const loaders = Object.assign({}, FRAME_TEXTS, ...features().map(({ texts }) => texts));
  return Object.entries<() => Texts>(loaders).map(([name, load]) => [name, load()]);
}
