import type { OnHistoryKey, OnShortcut } from './types';

/** Phones have none. */
export const onShortcut: OnShortcut = () => () => undefined;

export const onHistoryKey: OnHistoryKey = () => () => undefined;
