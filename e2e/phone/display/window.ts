import { workerData } from 'node:worker_threads';

export type Size = { width: number; height: number };
export type Box = Size & { x: number; y: number };

/** The size of the phone's screen, in points. */
export const WINDOW: Size = workerData?.size ?? { width: 412, height: 892 };
