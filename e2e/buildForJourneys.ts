import { build } from '../scripts/buildApp.ts';

export default () => build('web', process.env.NOLLO_BUILD ?? 'dist/test', { hasTestPages: true });
