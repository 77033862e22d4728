type ShareFilesOptions = {
  /** Such as "image/png"; all files are of this type. */
  type: string;
  /** Apple's name for the same type, such as "public.png". */
  appleType?: string;
  title?: string;
  /** Words that go with the files, where the device can send both. */
  message?: string;
};

export type Share = {
  hasSheet: () => boolean;
  /** Rejects where the device has no share sheet. */
  text: (message: string) => Promise<void>;
  /** Answers whether the user shared, as far as the device tells. */
  files: (addresses: string[], options: ShareFilesOptions) => Promise<boolean>;
};
