export type Disposable = { dispose: () => void };

/** What a painter has to keep of a thing, so that it is freed with the whole picture. It gives the thing back. */
export type Keep = <Thing extends Disposable>(thing: Thing) => Thing;
