import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('only builds for testers contain the developers’ pages', () => {
  const files = globSync(`${process.env.NOLLO_BUILD ?? 'dist/test'}/_expo/**/*.js`);
  const code = files.map((file) => readFileSync(file, 'utf8')).join('\n');
  expect(code).toContain('row-app-icon');
  expect(code).not.toContain('qa-tools');
});
