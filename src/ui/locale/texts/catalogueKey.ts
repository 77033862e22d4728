import type { PlainTextKey } from './Texts';

/** For texts named after pieces of a catalogue, which grows without the compiler; a test holds that all are there. */
export const catalogueKey = (key: string): PlainTextKey => key as PlainTextKey;
