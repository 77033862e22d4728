export { install } from './index.web';
