export type Photo = {
  /** The device's own name for the photo, if it has one. */
  id: string | null;
  uri: string;
  /** 0 where the device doesn't tell. */
  width: number;
  height: number;
};

export type LibraryPhoto = Photo & {
  id: string;
  /** In milliseconds since 1970. */
  takenAt: number | null;
};

export type LibraryAccess = 'none' | 'limited' | 'all';

export type LibraryQuery = {
  from: 'recents' | 'favorites' | { albumId: string };
  offset: number;
  limit: number;
};

export type Photos = {
  /** Opens the system's picker. Null when the user cancels; some devices let the user choose more than `limit`. */
  pick: (options: { limit: number; quality: number }) => Promise<Photo[] | null>;
  /** Asks the user if the device still may. */
  askToRead: () => Promise<LibraryAccess>;
  /** The latest changed first. An image view shows a library photo by its `uri`; its bytes come from `fileOf`. */
  query: (query: LibraryQuery) => Promise<LibraryPhoto[]>;
  albums: () => Promise<{ id: string; title: string }[]>;
  fileOf: (id: string) => Promise<string>;
  askToSave: () => Promise<boolean>;
  save: (address: string) => Promise<void>;
};
