import wasm from 'libheif-js/libheif-wasm/libheif.wasm';
import { makePictureInWorker } from '../appDownloads/makePictureInWorker';

const start = () => new Worker(new URL('./heic.worker', window.location.href));

export const heicToJpeg = (photo: Blob): Promise<Blob> =>
  makePictureInWorker({ start, files: { wasm }, message: { photo } });
