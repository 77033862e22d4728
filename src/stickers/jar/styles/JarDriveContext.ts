import { createContext } from 'react';
import type { JarDrive } from './types';

/** The jar gives it to its art. */
export const JarDriveContext = createContext<JarDrive | null>(null);
