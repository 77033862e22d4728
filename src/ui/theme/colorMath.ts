/** Red, green and blue, 0 to 255, of a colour such as "#FFE08A". How much shines through doesn't matter. */
export function channelsOf(hex: string): [red: number, green: number, blue: number] {
  const value = Number.parseInt(hex.replace('#', '').slice(0, 6), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** The colour `a` moved toward `b` by the share `t`. */
export const mixHex = (a: string, b: string, t: number): string =>
  mixChannels(a, b, (one, other) => one + (other - one) * t);

/** A colour as a coloured light shows it. */
export const multiplyColor = (color: string, light: string): string =>
  mixChannels(color, light, (own, lit) => (own * lit) / 255);

function mixChannels(a: string, b: string, mix: (one: number, other: number) => number): string {
  const others = channelsOf(b);
  const mixed = channelsOf(a).map((channel, at) => Math.round(mix(channel, others[at] ?? channel)));
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

/** From 0 for black to 1 for white, of channels up to 255. */
export const relativeLuminance = (red: number, green: number, blue: number): number =>
  0.2126 * linear(red / 255) + 0.7152 * linear(green / 255) + 0.0722 * linear(blue / 255);

/** Of two luminances: from 1, where nothing can be read, to 21. */
export const contrastOf = (one: number, other: number): number =>
  (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

/** As much light as a channel from 0 to 1 stands for. */
export const linear = (channel: number): number =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
