import type { ComponentType } from 'react';
import type { Navigation } from '@/app/navigation/routes';

export type JournalsPart = ComponentType<JournalsScreen>;

/** The journals page, as each of its parts gets it. */
export type JournalsScreen = { navigation: Navigation; openSearch: () => void };
