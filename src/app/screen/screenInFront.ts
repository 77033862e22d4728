type RouteTree = { index?: number; routes: readonly { name: string; state?: RouteTree }[] };

const LOCK = 'PasswordScreen';

const focusedRoute = ({ index, routes }: RouteTree) => routes[index ?? routes.length - 1];

/**
 * The innermost screen in front. While the journal is locked it is the lock, whichever of its
 * pages shows: whatever waits for the lock to open knows only that one name.
 */
export function screenInFront(root: RouteTree): string {
  let route = focusedRoute(root);
  while (route?.state && route.name !== LOCK) route = focusedRoute(route.state);
  return route?.name ?? '';
}
