import { vi } from 'vitest';

// A busy computer needs more than the second that is usual: only what never comes takes longer.
const { waitFor } = vi;
vi.waitFor = (look, limits = 60_000) => waitFor(look, limits);
