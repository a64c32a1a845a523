export { addBackHandler as onSystemBack } from './browser/backStack';
