export { linking } from './browser/linking';
