/** Of text in which each character stands for a byte, as `atob` gives it. */
export function bytesOf(text: string): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(text.length);
  // `Uint8Array.from` takes twenty times as long, which a large picture shows.
  for (let at = 0; at < bytes.length; at += 1) bytes[at] = text.charCodeAt(at);
  return bytes;
}
