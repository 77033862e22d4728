import { createContext } from 'react';
import type { FocalZoom } from './sceneTransform';

/** Lets the scene grow towards a point of it, as for whoever bends down there, and leads on meanwhile. */
export const SceneZoom = createContext<(focus: FocalZoom, leadOn: () => void) => void>((_, leadOn) =>
  leadOn(),
);
