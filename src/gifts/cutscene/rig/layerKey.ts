'worklet';

/** Names the layers of a pose, mirrored or not, with the treasure or without it. */
export const layerKey = (frame: string, mirror: boolean, carry: boolean): string =>
  `${frame}|${mirror ? 1 : 0}|${carry ? 1 : 0}`;
