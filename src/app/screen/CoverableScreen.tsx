import { useNavigationState, useRoute } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { InertView } from '@/ui/views/InertView';

/** Screens of tabs and of the side menu stay mounted behind the chosen one: the keyboard mustn't find them there. */
export function CoverableScreen({
  isCovered = false,
  ...props
}: {
  isCovered?: boolean;
  children: ReactElement;
}) {
  const { key } = useRoute();
  const isChosen = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  return <InertView inert={isCovered || !isChosen}>{props.children}</InertView>;
}
