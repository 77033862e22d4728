import type { ReactNode } from 'react';

export type OverKeyboardProps = { children: ReactNode; onBack: () => void };
