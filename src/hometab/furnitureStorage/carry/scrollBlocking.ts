import type { ComponentRef, RefCallback } from 'react';
import type { View } from 'react-native';

/**
 * Keeps the list from scrolling while the user drags a piece out of it. Does nothing on phones, which need no help with
 * that.
 */
export function setPieceCarried(_isCarried: boolean) {}

export const blockScrollWhileDragging: RefCallback<ComponentRef<typeof View>> | null = null;
