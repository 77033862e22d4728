// TODO: The room's sounds; until they play there is nothing to mix with recordings.
export const SoundPlayer = { getState: () => ({ enabled: false }) };
