import { vi } from 'vitest';

// The default timeout of a second is too short on a busy computer. The longer one is only reached if something never
// happens.
const { waitFor } = vi;
vi.waitFor = (look, limits = 60_000) => waitFor(look, limits);
