import type { Choice } from '../../core/ChoiceSheet';
import { listOf } from '../../core/listOf';
import type { DataAssistantCapabilities } from '../../gateway/endpoints/dataAssistant';

export const ALL_DOMAINS = 'all';

/** The parts of the data that a question can be kept to, each once. */
export function domainChoices({ domains }: DataAssistantCapabilities): Choice[] {
  const choices = new Map<string, Choice>();
  for (const domain of listOf(domains)) {
    const record = typeof domain === 'string' ? { id: domain } : (domain ?? {});
    const id = record.id || record.key || record.domain;
    if (!id || id === ALL_DOMAINS || choices.has(id)) continue;
    choices.set(id, { id, label: record.label || record.name || id });
  }
  return [...choices.values()];
}
