/** A colour as "#rrggbb", moved towards white by a share. Others stay. */
export function fadeToWhite(hex: string, amount: number): string {
  const digits = hex.replace('#', '');
  if (digits.length !== 6) return hex;
  const faded = [0, 2, 4].map((at) => {
    const channel = Number.parseInt(digits.slice(at, at + 2), 16);
    return Math.round(channel + (255 - channel) * amount)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${faded.join('')}`;
}
