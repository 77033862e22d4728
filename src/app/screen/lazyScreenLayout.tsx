import { Suspense, type ReactElement } from 'react';

/** For navigators whose screens load when they are first opened. */
export const lazyScreenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={null}>{children}</Suspense>
);
