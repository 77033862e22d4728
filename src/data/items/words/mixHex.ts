/** The colour `a` moved toward `b` by the share `t`; both as "#" and six digits. */
export function mixHex(a: string, b: string, t: number): string {
  const from = channelsOf(a);
  const to = channelsOf(b);
  const mixed = from.map((channel, i) => Math.round(channel + ((to[i] ?? channel) - channel) * t));
  return `#${mixed.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

/** Red, green and blue, 0 to 255. */
export function channelsOf(hex: string): number[] {
  const value = Number.parseInt(hex.replace('#', ''), 16);
  return [16, 8, 0].map((shift) => (value >> shift) & 255);
}
