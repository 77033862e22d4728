import { isValidElement, type ReactNode } from 'react';

/** Returns the text within a text component, or null if it also contains buttons or anything else without text. */
export function plainTextOf(children: ReactNode): string | null {
  if (typeof children === 'string' || typeof children === 'number') return String(children);
  if (Array.isArray(children)) {
    const parts = children.map(plainTextOf);
    return parts.includes(null) ? null : parts.join('');
  }
  if (!isValidElement<{ children?: ReactNode; onPress?: unknown }>(children)) return '';
  const { onPress, children: inner } = children.props;
  return onPress || inner === undefined ? null : plainTextOf(inner);
}
