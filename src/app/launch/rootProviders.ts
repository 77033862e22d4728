import type { ComponentType, ReactNode } from 'react';
import { NotesProvider } from '@/data/entries/NotesContext';

/** What all screens share, from the outermost to the innermost: one line a provider. */
export const ROOT_PROVIDERS: readonly ComponentType<{ children: ReactNode }>[] = [NotesProvider];
