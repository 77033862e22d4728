import { createStore } from '@/app/runtime/store';

type RoomLight = 'on' | 'off';

const override = createStore<RoomLight | null>(null);

/** The light that developers set while they look at the room. Null lets the user's own light shine. */
export const getDevRoomLightOverride = override.get;
export const setDevRoomLightOverride = (light: RoomLight | null): void => override.set(light);
export const subscribeDevSky = override.subscribe;
