import type { ComponentType } from 'react';

/** Pages beside the app, by path. There are none: test builds take `testPages` in place of this file. */
export const pages: Record<string, ComponentType> = {};
