import { treasureCell } from '@/gifts/catalogue/treasureCell';
import { loadGiftSheet } from './giftSheets';
import { paintSprite, type SpriteLook } from './paintSprite';

/** The address of a treasure's drawing; empty when there is none or it can't be read. */
export async function treasurePicture(treasure: string, look: SpriteLook): Promise<string> {
  const cell = treasureCell(treasure);
  const sheet = cell && (await loadGiftSheet(cell.sheet));
  return sheet ? paintSprite(sheet, cell, look) : '';
}
