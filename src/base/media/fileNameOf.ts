/** Returns the last part of a path or address. A bare name is returned as it is. */
export const fileNameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
