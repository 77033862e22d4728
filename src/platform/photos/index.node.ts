export { photos } from './index.web';
