/** Whatever the file's own kind: who draws it looks for itself. */
export const asPicture = (base64: string) => ({ uri: `data:image/png;base64,${base64}` });
