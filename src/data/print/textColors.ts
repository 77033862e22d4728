import { channelsOf, contrastOf, relativeLuminance } from '@/ui/theme/colorMath';

/** The text colors that the editor offers. */
export const TEXT_COLORS = [
  { id: 1, value: '#000000' },
  { id: 2, value: '#666666' },
  { id: 3, value: '#543C7B' },
  { id: 4, value: '#784C4C' },
  { id: 5, value: '#FFE7E7' },
  { id: 6, value: '#FFFFFF' },
  { id: 7, value: '#FFF8E4' },
];

type PageTheme = 'light' | 'dark';

/**
 * The assumed luminance of a page, and the contrast that text needs on it. Dark pages need more contrast, since dark
 * photos behind the text are more uneven. `towards` is the color that text is moved towards: black (0) or white (255).
 */
const PAGE_CONTRASTS = {
  light: { luminance: 0.95, contrast: 4.5, towards: 0 },
  dark: { luminance: 0.016, contrast: 6, towards: 255 },
};
const STEPS = 20;

/** Returns CSS that makes colored words darker or lighter if they would be hard to read on this page. */
export function textColorsCss(content: string, body: string, pageTheme: PageTheme): string {
  const writtenColors = Array.from(body.matchAll(/\scolor="(#[\da-f]{6})"/gi), ([, color = '']) => color);
  const colors = new Set([...TEXT_COLORS.map(({ value }) => value), ...writtenColors]);
  return Array.from(colors, (color) => {
    const readable = readableColor(color, pageTheme);
    return readable === color ? '' : `${content} font[color="${color}" i] { color: ${readable}; }`;
  })
    .filter(Boolean)
    .join('\n');
}

/** Returns the color as it was written, or a darker or lighter one if it would be hard to read on this page. */
export function readableColor(written: string, pageTheme: PageTheme): string {
  const color = written.replace(/^#(.)(.)(.)$/, '#$1$1$2$2$3$3');
  if (!/^#[\da-f]{6}$/i.test(color)) return written;
  const { luminance, contrast, towards } = PAGE_CONTRASTS[pageTheme];
  const channels = channelsOf(color);
  for (let step = 0; step < STEPS; step++) {
    const [r = 0, g = 0, b = 0] = channels.map((value) => value + ((towards - value) * step) / STEPS);
    if (contrastOf(relativeLuminance(r, g, b), luminance) >= contrast)
      return step === 0 ? color : `rgb(${[r, g, b].map(Math.round).join(', ')})`;
  }
  return color;
}
