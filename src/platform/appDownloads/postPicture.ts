export type PictureResult = { picture: Blob } | { error: string };

/** Sends a worker's picture, or its error, to `makePictureInWorker`. */
export async function postPicture(picture: Promise<Blob>): Promise<void> {
  self.postMessage(
    await picture.then(
      (blob): PictureResult => ({ picture: blob }),
      (error): PictureResult => ({ error: String(error) }),
    ),
  );
}
