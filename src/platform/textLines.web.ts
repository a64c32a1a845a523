import type { ReactNode } from 'react';

/** A browser takes the direction from the text's style. */
export const directLines = (content: ReactNode, _direction: 'rtl' | 'ltr'): ReactNode => content;
