import type { ThanksPaperLook } from './ThanksPaperLook';

type Row = readonly [id: string, background: ThanksPaperLook['background'], decor?: ThanksPaperLook['decor']];

const papers = (textColor: string, dateColor: string, ...rows: readonly Row[]): readonly ThanksPaperLook[] =>
  rows.map(([id, background, decor]) => ({ id, background, decor, textColor, dateColor }));

/**
 * The papers of each jar style except the classic one. Never add a paper to an existing list: that would change the
 * papers of existing notes. New papers need a new list.
 */
export const THEME_PAPERS = {
  strawberry: papers(
    '#5A2E42',
    '#7F5467',
    ['jam', ['#FFE3EC', '#FFD0E0'], 'berries'],
    ['picnic', '#FFF3F6', 'gingham'],
    ['cream', '#FFF0CF', 'bow'],
    ['leaf', '#DDEFC9', 'berry'],
    ['milkshake', ['#FFE9DC', '#FFD3DF']],
    ['blossom', '#FBD3E4', 'bow'],
  ),
  moonlit: papers(
    '#3D3566',
    '#5E5686',
    ['crescent', ['#E6DBFF', '#CFD6FB'], 'moon'],
    ['cloud', ['#D3E2FB', '#E6E0FC'], 'clouds'],
    ['starlight', '#E0D6F8', 'stars'],
    ['lantern', ['#FFF0C4', '#FBE0CF'], 'moon'],
    ['dusk', ['#DCD0F8', '#F6D6E6'], 'clouds'],
    ['mist', '#D6E3F7', 'stars'],
  ),
  ornament: papers(
    '#55302F',
    '#7E524E',
    ['tartan', '#FBF1E0', 'plaid'],
    ['gift', '#F9D9D8', 'ribbon'],
    ['holly', '#E3EDD8', 'holly'],
    ['wrap', '#F4CFCF', 'plaidRed'],
    ['candle', ['#FFF0CC', '#FBDDC4'], 'ribbon'],
    ['fir', '#D5E6D6', 'sprigs'],
  ),
  snow: papers(
    '#334A63',
    '#4D6178',
    ['flakes', ['#DCEAFA', '#C9DCF2'], 'flakes'],
    ['jumper', '#FBEAD9', 'knit'],
    ['frost', '#D3EAEA', 'sprigs'],
    ['mitten', '#F8D6D8', 'flakes'],
    ['cocoa', '#F0DFCF', 'knit'],
    ['evening', ['#DAD8F4', '#CBDDF3'], 'flakes'],
  ),
};
