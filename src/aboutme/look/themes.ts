import { mixHex } from '@/ui/theme/colorMath';

/** What a sky and all that lies over it is coloured with. */
type Seeds = {
  sky: string;
  sheet: string;
  /** Its upper edge. */
  sheetTop: string;
  ink: string;
  soft: string;
  accent: string;
  button: readonly [from: string, to: string];
  edge: string;
  litEdge: string;
  danger: string;
  bar: string;
  kindName: string;
};

export type AboutMeTheme = ReturnType<typeof themeOf>;

const themeOf = (seeds: Seeds) => {
  const { sky, sheet, sheetTop, ink, soft, accent, edge, litEdge, danger, bar } = seeds;
  const well = mixHex(sheet, '#000000', 0.45);
  return {
    ...seeds,
    starName: '#FFFFFF',
    veil: mixHex(sky, '#000000', 0.5),
    headerVeil: [clear(sky, 0.92), clear(sky, 0.72), clear(sky, 0)] as const,
    barGlass: clear(bar, 0.78),
    barRim: clear(litEdge, 0.28),
    gold: '#FFD98A',
    goldWash: 'rgba(255,217,138,0.22)',
    ground: [mixHex(sheet, sheetTop, 0.72), mixHex(sheet, sheetTop, 0.14), sheet] as const,
    rim: [clear(litEdge, 0.85), clear(edge, 0.5), clear(edge, 0.35), clear(litEdge, 0.45)] as const,
    grab: clear(ink, 0.26),
    line: clear(ink, 0.1),
    wash: clear(ink, 0.12),
    faint: clear(ink, 0.45),
    field: clear(well, 0.5),
    fieldRim: clear(ink, 0.16),
    chipRim: clear(ink, 0.2),
    chipGround: clear(ink, 0.06),
    dashedRim: clear(accent, 0.6),
    accentWash: clear(accent, 0.12),
    dangerWash: clear(danger, 0.16),
    menu: mixHex(sheet, sheetTop, 0.55),
    switchOff: clear(ink, 0.2),
    softInk: mixHex(ink, soft, 0.4),
    /** The tab bar while this sky is in front. */
    tabBar: {
      skin: {
        blurTint: 'dark',
        wash: clear(bar, 0.6),
        solid: clear(bar, 0.94),
        rim: clear(litEdge, 0.3),
        shadow: '#000000',
      },
      pill: clear(ink, 0.14),
      ink: soft,
      chosenInk: '#FFFFFF',
    },
    bubble: '#FFFDF9',
    bubbleInk: '#3A2D5C',
  };
};

function clear(hex: string, alpha: number): string {
  const channels = [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));
  return `rgba(${channels.join(',')},${alpha})`;
}

const NIGHT = themeOf({
  sky: '#130C30',
  sheet: '#1B1340',
  sheetTop: '#33266B',
  ink: '#F6F1FF',
  soft: '#B9ADDF',
  accent: '#C9B5FF',
  button: ['#8053EE', '#651DFF'],
  edge: '#5C4A9E',
  litEdge: '#B79BFE',
  danger: '#FF9DB2',
  bar: '#2A1F57',
  kindName: '#BDAAF5',
});

// TODO: let users choose the sea, the pink evening and the winter.
export const useAboutMeTheme = (): AboutMeTheme => NIGHT;
