/*
 * Connects the real feature list for tests, loaded only when the getter is called.
 */
import { connectFeatures } from '../core/feature';

connectFeatures(() => (require('./features') as typeof import('./features')).FEATURES);
