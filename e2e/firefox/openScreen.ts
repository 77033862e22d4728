import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Opens a virtual screen for all tests, since Firefox has no WebGL without a screen. */
export default async function openScreen() {
  const screen = spawn('Xvfb', ['-displayfd', '1', '-nolisten', 'tcp'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const [number] = await once(screen.stdout, 'data');
  process.env.DISPLAY = `:${String(number).trim()}`;
  return () => screen.kill();
}
