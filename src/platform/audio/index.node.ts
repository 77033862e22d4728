export { audio } from './index.web';
