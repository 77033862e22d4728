import { readFile } from 'node:fs/promises';
import type { Answer, Paths } from './call.ts';

/** The two fonts that are too large to come with the app. */
export const fonts: Paths = {
  'GET /fonts/ZenMaruGothic-v1.woff2': () =>
    font('zen-maru-gothic/files/zen-maru-gothic-japanese-400-normal'),
  'GET /fonts/ZCOOLKuaiLe-v1.woff2': () =>
    font('zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal'),
};

async function font(name: string): Promise<Answer> {
  return {
    headers: { 'Content-Type': 'font/woff2' },
    body: await readFile(new URL(`../node_modules/@fontsource/${name}.woff2`, import.meta.url)),
  };
}
