export type Answer = { picture: Blob } | { error: string };

/** Sends the picture to `askOnce`, which started this worker for it. */
export async function answer(picture: Promise<Blob>): Promise<void> {
  self.postMessage(
    await picture.then(
      (made): Answer => ({ picture: made }),
      (error): Answer => ({ error: String(error) }),
    ),
  );
}
