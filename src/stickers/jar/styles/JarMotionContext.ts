import { createContext } from 'react';
import type { JarMotionState } from './types';

/** Provided by a jar to its art. */
export const JarMotionContext = createContext<JarMotionState | null>(null);
