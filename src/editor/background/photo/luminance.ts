import type { ColorTheme } from '@/ui/theme/ThemeContext';

/** The photo as it is, or under a dark or a light veil. */
export type PhotoTone = 'asIs' | 'darker' | 'lighter';

/** In hundredths. */
const VEILS = { from: 35, to: 70 };
/** Far above what words on plain paper need: parts of the photo are darker or brighter than its mean. */
const WANTED_CONTRAST = 16;

/** From 0 for black to 1 for white, of channels up to 255. */
export const relativeLuminance = (r: number, g: number, b: number): number =>
  0.2126 * linear(r / 255) + 0.7152 * linear(g / 255) + 0.0722 * linear(b / 255);

/** Of a photo that is as bright as this all over. The veil is black or white, laid on as screens mix colours. */
export function veiledLuminance(luminance: number, tone: PhotoTone, veil: number): number {
  if (tone === 'asIs') return luminance;
  const grey = encoded(luminance) * (1 - veil);
  return linear(tone === 'lighter' ? grey + veil : grey);
}

/** The weakest veil under which words of this theme read well. */
export function veilFor(luminance: number, tone: PhotoTone, theme: ColorTheme): number {
  if (tone === 'asIs') return 0;
  const words = theme === 'light' ? 0 : 1;
  const contrast = (hundredths: number) => {
    const ground = veiledLuminance(luminance, tone, hundredths / 100);
    return (Math.max(words, ground) + 0.05) / (Math.min(words, ground) + 0.05);
  };
  for (let veil = VEILS.from; veil <= VEILS.to; veil += 1) {
    if (contrast(veil) >= WANTED_CONTRAST) return veil / 100;
  }
  return (contrast(VEILS.from) > contrast(VEILS.to) ? VEILS.from : VEILS.to) / 100;
}

const linear = (channel: number) =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
const encoded = (light: number) => (light <= 0.0031308 ? light * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055);
