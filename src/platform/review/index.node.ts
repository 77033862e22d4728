export { review } from './index.web';
