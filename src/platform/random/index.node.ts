export { randomBytes, randomUUID } from './index.web';
