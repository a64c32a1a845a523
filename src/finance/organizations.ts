/*
 * Turns a user's organisations into choices with an id and a label, using the bare ids only when
 * no full records are there.
 */
import type { Choice } from '../core/ChoiceSheet';
import type { SessionUser } from '../gateway/endpoints/authentication';

/** The user's organisations, for money that one of them pays. */
export function organizationChoices(user: SessionUser | null | undefined): Choice[] {
  const { organizations, organizationIds } = user ?? {};
  const choices = organizations?.length
    ? organizations.map(({ _id, id = '', name }) => ({
        id: String(_id ?? id),
        label: name?.trim(),
      }))
    : (organizationIds ?? []).map((id) => ({ id: String(id), label: '' }));
  // Entries without an id are dropped, and a blank name gives way to the id, so each choice has
  // something to show.
  return choices.filter(({ id }) => id).map(({ id, label }) => ({ id, label: label || id }));
}
