/** Gives a picture whose background is transparent, as a temporary file. */
export type RemoveBackground = (uri: string) => Promise<{ uri: string }>;

let remover: RemoveBackground | null = null;

/** No model is connected that could tell a photo's subject from its background. */
export const cutout = {
  isSupported: (): boolean => remover !== null,
  removeBackground: async (uri: string): Promise<{ uri: string }> => {
    if (!remover) throw new Error('This device cannot remove backgrounds');
    return remover(uri);
  },
  /** Connects a model; tests connect their own. */
  connect(next: RemoveBackground | null) {
    remover = next;
  },
};
