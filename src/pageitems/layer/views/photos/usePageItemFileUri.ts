import { pageItemFileUri } from '@/data/media/mediaRefs';

/** Where a page item's file can be shown from. */
export const usePageItemFileUri = (file: string): string => pageItemFileUri(file);
