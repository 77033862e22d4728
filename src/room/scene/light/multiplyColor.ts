/** A colour as a coloured light shows it. Both are a hash sign and six hexadecimal digits. */
export const multiplyColor = (color: string, light: string): string =>
  mixChannels(color, light, (own, lit) => (own * lit) / 255);

/** Red, green and blue of two colours, each mixed by itself. */
export function mixChannels(one: string, other: string, mix: (one: number, other: number) => number): string {
  const channels = [1, 3, 5].map((at) =>
    Math.round(mix(channelAt(one, at), channelAt(other, at)))
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${channels.join('')}`.toUpperCase();
}

export const channelAt = (color: string, at: number) => parseInt(color.slice(at, at + 2), 16);
