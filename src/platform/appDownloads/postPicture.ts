export type PictureResult = { picture: Blob } | { error: string };

/** Sends the picture to `askOnce`, which started this worker for it. */
export async function postPicture(picture: Promise<Blob>): Promise<void> {
  self.postMessage(
    await picture.then(
      (blob): PictureResult => ({ picture: blob }),
      (error): PictureResult => ({ error: String(error) }),
    ),
  );
}
