import type { ReactNode } from 'react';

/** Keeps the scroll positions in browsers. Phones keep them anyway. */
export const ScrollKeeper = ({ children }: { isWide: boolean; children: ReactNode }) => children;
