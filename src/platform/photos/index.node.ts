export { photos } from './index.web';
export type { Drop, LibraryAccess, LibraryPhoto, LibraryQuery, Photo, Photos } from './types';
