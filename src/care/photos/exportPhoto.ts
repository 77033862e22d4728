import {
  captureViewToCache,
  saveCaptureToPhotos,
  shareImageFiles,
  type ImageSaveOutcome,
} from '@/ui/share/imageFiles';
import { CARE_PHOTO_EXPORT_PX, type CarePhotoMode } from './photoGeometry';
import type { PhotoLayer } from './takeCarePhoto';

const FILE = 'Nollo-photo.png';

/** From a hidden view that draws the picture at its full size, and has loaded it. */
const capturePhoto = (view: PhotoLayer, mode: CarePhotoMode): Promise<string> =>
  captureViewToCache(view, FILE, CARE_PHOTO_EXPORT_PX[mode]);

/** Rejects when there is no picture. */
export const sharePhoto = async (view: PhotoLayer, mode: CarePhotoMode): Promise<boolean> =>
  shareImageFiles([await capturePhoto(view, mode)]);

export const savePhoto = (view: PhotoLayer, mode: CarePhotoMode): Promise<ImageSaveOutcome> =>
  saveCaptureToPhotos(() => capturePhoto(view, mode));
