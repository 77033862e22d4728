import type { Sharp, WebpOptions } from 'sharp';

/** "RIFF", the file's size, and "WEBP". */
const FILE_HEADER_BYTES = 12;
const EXTENDED_HEADER_BYTES = 18;
/** The frame replaces everything, and is removed before the next one. */
const INDEPENDENT = 0b11;
const ANIMATED_WITH_ALPHA = 0b10010;

/**
 * Encodes an animated WebP file in which every frame is a complete picture. Sharp leaves out what a frame has in common
 * with earlier ones, which Apple's devices don't put together correctly.
 */
export async function animatedWebp(
  frames: readonly Sharp[],
  { delay, loop, ...options }: WebpOptions & { delay: number; loop: number },
): Promise<Buffer> {
  const files = await Promise.all(
    frames.map((frame) => frame.webp(options).toBuffer({ resolveWithObject: true })),
  );
  const [{ info: size }] = files as [(typeof files)[0]];
  const sides = [uint24(size.width - 1), uint24(size.height - 1)];
  const chunks = files.map(({ data }) => {
    const isExtended = data.toString('latin1', FILE_HEADER_BYTES, FILE_HEADER_BYTES + 4) === 'VP8X';
    const picture = data.subarray(FILE_HEADER_BYTES + (isExtended ? EXTENDED_HEADER_BYTES : 0));
    return chunk('ANMF', uint24(0), uint24(0), ...sides, uint24(delay), Buffer.of(INDEPENDENT), picture);
  });
  return chunk(
    'RIFF',
    Buffer.from('WEBP'),
    chunk('VP8X', Buffer.of(ANIMATED_WITH_ALPHA, 0, 0, 0), ...sides),
    chunk('ANIM', Buffer.of(0, 0, 0, 0, loop, 0)),
    ...chunks,
  );
}

const uint24 = (value: number) => Buffer.of(value & 255, (value >> 8) & 255, value >> 16);

function chunk(name: string, ...parts: Buffer[]): Buffer {
  const data = Buffer.concat(parts);
  const length = Buffer.alloc(4);
  length.writeUInt32LE(data.length);
  return Buffer.concat([Buffer.from(name), length, data, Buffer.alloc(data.length % 2)]);
}
