import { createContext } from 'react';
import type { JarMotionState } from './types';

/** Tells a jar's art how the jar moves. Null if the art shouldn't move. */
export const JarMotionContext = createContext<JarMotionState | null>(null);
