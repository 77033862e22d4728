import type { Piece } from './types';

/** The pieces of the season in force. */
export type SeasonShelf = {
  gifts: ReadonlySet<string>;
  seasonal: ReadonlySet<string>;
  evergreen: ReadonlySet<string>;
};

const NONE: ReadonlySet<string> = new Set();
export const NO_SEASON_SHELF: SeasonShelf = { gifts: NONE, seasonal: NONE, evergreen: NONE };

type Sold = Pick<Piece, 'id' | 'availableFrom'>;

/** What one day says about the pieces of all catalogues. */
export type CatalogGate = {
  today: string;
  availableNow: (piece: Sold) => boolean;
  onSaleNow: (piece: Sold) => boolean;
  /** A present of the season. What one owns is none. */
  giftNow: (piece: Sold, owned?: boolean) => boolean;
  seasonLook: (piece: Sold) => 'seasonal' | 'new' | undefined;
  seasonLive: boolean;
};

export type GateMarks = { giftNow?: true; look?: 'seasonal' | 'new' };

export const isAvailableNow = ({ availableFrom }: Sold, day: string): boolean =>
  availableFrom === undefined || availableFrom <= day;

/** `unsold` are pieces that the season gives away: nobody pays for a present. */
export function catalogGate(
  today: string,
  shelf: SeasonShelf = NO_SEASON_SHELF,
  unsold: ReadonlySet<string> = NONE,
): CatalogGate {
  const availableNow = (piece: Sold) => isAvailableNow(piece, today);
  return {
    today,
    availableNow,
    onSaleNow: (piece) => availableNow(piece) && !unsold.has(piece.id),
    giftNow: ({ id }, owned = false) => !owned && shelf.gifts.has(id),
    seasonLook({ id }) {
      if (shelf.seasonal.has(id)) return 'seasonal';
      return shelf.evergreen.has(id) ? 'new' : undefined;
    },
    seasonLive: shelf.seasonal.size + shelf.evergreen.size > 0,
  };
}

export function gateMarks(gate: CatalogGate, piece: Sold, owned = false): GateMarks {
  const look = gate.seasonLook(piece);
  return { ...(gate.giftNow(piece, owned) && { giftNow: true }), ...(look && { look }) };
}
