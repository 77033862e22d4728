/** A colour as a coloured light shows it. Both are a hash sign and six hexadecimal digits. */
export function multiplyColor(color: string, light: string): string {
  const channels = [1, 3, 5].map((at) => {
    const product = (channelAt(color, at) * channelAt(light, at)) / 255;
    return Math.round(product).toString(16).padStart(2, '0');
  });
  return `#${channels.join('')}`.toUpperCase();
}

const channelAt = (color: string, at: number) => parseInt(color.slice(at, at + 2), 16);
