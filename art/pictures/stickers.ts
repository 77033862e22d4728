import { fileNameOf } from '../catalogue/read.ts';
import { decoration, packs, stickers } from '../catalogue/stickers.ts';
import type { Drawings, Family } from '../machine/entry.ts';

/** Every sticker of a pack by its id, drawn or not. */
export async function stickersOf(pack: string): Promise<Family> {
  const { drawings }: { drawings: Drawings } = await import(`./stickers/${fileNameOf(pack)}.ts`);
  const look = packs.find(({ name }) => name === pack)?.idea ?? '';
  const rows = [
    ...stickers.map(({ direction, tier, ...row }) => ({ ...row, brief: `${tier}: ${direction}` })),
    ...decoration.map((row) => ({ ...row, brief: look })),
  ].filter((row) => row.pack === pack);
  const strays = Object.keys(drawings).filter((id) => !rows.some((row) => row.id === id));
  if (strays.length) throw new Error(`${pack} has no sticker ${strays.join(', ')}`);
  return Object.fromEntries(
    rows.map(({ id, name, brief }) => [
      `${id}.webp`,
      { size: [160, 160], seen: [60, 26], draw: drawings[Number(id)], brief: `${name}, ${brief}` },
    ]),
  );
}
