/*
 * Declares the notifications feature, which contributes only the inbox texts.
 */
import type { Feature } from '../core/feature';
import { inboxTexts } from './texts';

export const notifications: Feature = {
  texts: { inbox: () => inboxTexts },
};
