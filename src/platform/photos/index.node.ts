export { photos } from './index.web';
export type { LibraryAccess, LibraryPhoto, LibraryQuery, Photo, Photos } from './types';
