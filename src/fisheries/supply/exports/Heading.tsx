import type { ComponentProps } from 'react';
import { FSection } from '../../../core/cards';
import { spacing } from '../../../core/theme';

/** Of one part of a shipment's card: nearer to what follows than to what came before. */
export const Heading = (props: Pick<ComponentProps<typeof FSection>, 'icon' | 'title'>) => (
  <FSection compact {...props} style={{ marginTop: spacing.sm, marginBottom: 0 }} />
);
