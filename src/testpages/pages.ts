import type { ComponentType } from 'react';

/** Additional pages, by path. The app has none; test builds replace this file with `testPages`. */
export const pages: Record<string, ComponentType> = {};
