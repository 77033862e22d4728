/** Plenty for a voice: more than an hour of it still fits into what travels between devices and into backups. */
export const VOICE_BITS_PER_SECOND = 64_000;
