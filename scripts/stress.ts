// Runs the random trials with a new seed and twenty times as long: npm run stress -- [seed]
import { spawnSync } from 'node:child_process';

const [seed = String(Date.now())] = process.argv.slice(2);
console.log(`Seed ${seed}. To see the same again: npm run stress -- ${seed}`);
const { status } = spawnSync('vitest', ['run', '-t', '\\(seed '], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: { ...process.env, NOLLO_SEED: seed, NOLLO_TIMES: '20' },
});
process.exitCode = status ?? 1;
