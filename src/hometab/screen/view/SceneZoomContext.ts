import { createContext } from 'react';
import type { FocalZoom } from './sceneTransform';

/** Provides a function that zooms into a point of the scene, and calls `openScreen` before the zoom has ended. */
export const SceneZoomContext = createContext<(focus: FocalZoom, openScreen: () => void) => void>(
  (_, openScreen) => openScreen(),
);
