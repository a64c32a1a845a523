/*
 * Bundles the receipt routes into the one `Feature` object of this folder.
 */
import type { Feature } from '../core/feature';
import { receiptsRoutes } from './routes';

export const receipts: Feature = { routes: receiptsRoutes };
