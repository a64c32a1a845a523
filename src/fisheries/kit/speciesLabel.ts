import { i18n } from '../../core/i18n';

/** Other clients may write a species that has no text here. */
export const speciesLabel = (species: string | undefined): string =>
  species ? i18n.tValue('fisheries.species.', species, species) : '';
