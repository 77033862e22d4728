/** The last part of a path or address; a bare name as it is. */
export const fileNameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
