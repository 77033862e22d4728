import type { OnShortcut } from './types';

/** Phones have none. */
export const onShortcut: OnShortcut = () => () => undefined;
