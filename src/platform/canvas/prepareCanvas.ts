/** On phones Skia is native: there is nothing to load. */
export const prepareCanvas = async (): Promise<void> => undefined;
