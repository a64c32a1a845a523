import type { Choice } from '../../core/ChoiceSheet';
import { i18n, type TextFamily } from '../../core/i18n';

/** The rows of a table of options, for a `ChoiceField`. */
export const choicesOf = <Id extends string>(
  family: TextFamily,
  ids: readonly Id[],
): Choice<Id>[] => ids.map((id) => ({ id, label: i18n.tValue(family, id, id) }));
