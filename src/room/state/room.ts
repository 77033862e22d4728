import { dayKey } from '@/app/runtime/dayKey';
import { keyValueStore } from '@/data/store/keyValueStore';
import { resolveRoomCharacter } from '@/room/catalogue/characters';
import { sanitizeOutfit } from '@/room/catalogue/wardrobe';
import { createHeldLedger } from './heldLedger';
import { createLook } from './look';
import { roomState } from './roomState';

export const heldLedger = createHeldLedger(roomState);
export const roomLook = createLook(roomState);

let loading: Promise<void> | undefined;

/** Loads what is stored, once for all who ask. Screens see it when it is complete. */
export const loadRoom = (): Promise<void> => (loading ??= load());

async function load(): Promise<void> {
  const store = keyValueStore;
  const [placements, spot, outfit, roof, floor, wall, window, character, drawDay, light, { homes }] =
    await Promise.all([
      store.getRoomPlacementsAsync(),
      store.getRoomNolloSpotAsync(),
      store.getNolloOutfitAsync(),
      store.getNolloRoofAsync(),
      store.getNolloFloorAsync(),
      store.getNolloWallAsync(),
      store.getNolloWindowAsync(),
      store.getNolloCharacterAsync(),
      store.getRoomStickerDrawDayAsync(),
      store.getRoomLightAsync(),
      store.readRoomHomesAsync(),
      heldLedger.load(),
    ]);
  roomState.set((room) => ({
    ...room,
    isHydrated: true,
    look: { placements: placements ?? [], roof, floor, wall, window },
    outfit: sanitizeOutfit(outfit),
    character: resolveRoomCharacter(character),
    nolloSpot: spot,
    roomLight: light ?? 'on',
    // A sticker may have been drawn before the room was here.
    drawDay: (room.drawDay ?? '') > (drawDay ?? '') ? room.drawDay : drawDay,
    homes,
  }));
}

/** After a draw: the sticker row of the daily rewards is done. */
export function markStickerDraw(now = new Date()) {
  const drawDay = dayKey(now);
  roomState.set((room) => ({ ...room, drawDay }));
  void keyValueStore.setRoomStickerDrawDayAsync(drawDay);
}
