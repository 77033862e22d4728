export type Disposable = { dispose: () => void };

/** Registers a Skia object to be freed together with the whole picture, and returns it. */
export type RegisterDisposable = <Thing extends Disposable>(thing: Thing) => Thing;
