/** What `require` gives for a built-in file: a number on phones, an address or a record of one in the browser. */
export type BuiltInFile = number | string | { uri: string };

export type Assets = {
  /** The file's address on this device, fit for `files.readHandedBase64` and `files.put`. */
  addressOf: (file: BuiltInFile) => Promise<string>;
};
