import { createContext, useContext, type ReactNode } from 'react';

const HiddenContext = createContext(false);

export const useInHiddenScope = (): boolean => useContext(HiddenContext);

/** Tells everything below that it can't be seen: pages of a pager other than the current one. */
export function HiddenScope(props: { hidden: boolean; children: ReactNode }) {
  const outer = useInHiddenScope();
  return <HiddenContext value={outer || props.hidden}>{props.children}</HiddenContext>;
}
