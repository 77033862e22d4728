/**
 * Cleans up when this process exits. Ctrl+C and SIGTERM would skip the "exit" event, so they are turned into a normal
 * exit.
 */
export function onProcessExit(cleanUp: () => void) {
  process.once('exit', cleanUp);
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));
}
