import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { build } from './buildApp.ts';

test('a build doesn’t replace a folder with other files', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'nollo-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  writeFileSync(join(folder, 'thesis.txt'), 'Ten years of work');
  await expect(build('web', folder)).rejects.toThrow('Choose an empty folder');
});
