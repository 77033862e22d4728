export { links } from './index.web';
