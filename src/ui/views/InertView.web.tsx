import type { InertViewProps } from './InertView';

export const InertView = ({ inert, fills = true, children }: InertViewProps) => (
  <div
    inert={inert}
    style={{ display: 'flex', flexDirection: 'column', flex: fills ? 1 : '0 1 auto', minHeight: 0 }}
  >
    {children}
  </div>
);
