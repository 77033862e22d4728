export { assets } from './index.web';
