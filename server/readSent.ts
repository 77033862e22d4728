import type { IncomingMessage } from 'node:http';
import type { Answer, Call } from './call.ts';

/** The app sends no more at once: a diary of fifty years. */
const MOST_BYTES = 64 * 1024 * 1024;

const JSON_TYPE = /^application\/json\s*(;|$)/i;

/** What came with a call, or the answer to what can't be taken. */
export async function readSent(
  request: IncomingMessage,
): Promise<Pick<Call, 'body' | 'bytes'> | { refusal: Answer }> {
  const pieces: Uint8Array[] = [];
  let size = 0;
  for await (const piece of request) {
    size += piece.length;
    // The rest is read all the same: a browser that is still sending hears no answer.
    if (size <= MOST_BYTES) pieces.push(piece);
  }
  if (size > MOST_BYTES) return { refusal: { status: 413, body: { error: 'too_large' } } };
  const bytes = Buffer.concat(pieces);
  if (size === 0 || !JSON_TYPE.test(request.headers['content-type'] ?? '')) return { bytes, body: undefined };
  try {
    return { bytes, body: JSON.parse(bytes.toString()) };
  } catch {
    return { refusal: { status: 400, body: { error: 'not_json' } } };
  }
}
