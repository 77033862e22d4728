// Runs the random trials with a new seed and twenty times as long: npm run stress -- [seed]
import { runTests } from './runTests.ts';

const [seed = String(Date.now())] = process.argv.slice(2);
Object.assign(process.env, { NOLLO_SEED: seed, NOLLO_TIMES: '20' });
console.log(`This takes some minutes. To see the same again: npm run stress -- ${seed}`);

const { passed, failures } = await runTests(['logic', 'dom', 'journeys'], '-t', '\\(seed ');
for (const { name, why } of failures) console.error(`\n✗ ${name}\n${why}\n`);
console.log(`${passed} passed, ${failures.length} failed`);
process.exitCode = failures.length > 0 ? 1 : 0;
