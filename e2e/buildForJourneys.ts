import { build } from '../scripts/building.ts';

export default () => build('web', process.env.NOLLO_BUILD ?? 'dist/test', { hasTestPages: true });
