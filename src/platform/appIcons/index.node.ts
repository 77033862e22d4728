export { appIcons } from './index.web';
