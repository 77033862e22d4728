export { systemFonts } from './index.web';
