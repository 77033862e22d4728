import type { ReactNode } from 'react';

export const InertView = ({ inert, children }: { inert: boolean; children: ReactNode }) => (
  <div inert={inert} style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}>
    {children}
  </div>
);
