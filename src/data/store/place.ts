import { mediaStorage } from '@/data/media/mediaStorage';
import { keepText, readText, writeTold } from './keptTexts';
import { keepUnreadable, textOrMissing } from './unreadable';

/** Where one text is kept. */
export type Place = {
  /** Its key, or the name of its file. */
  name: string;
  /** Null when nothing is kept. Rejects when the device refuses. */
  read: () => Promise<string | null>;
  /** Never rejects: the user is told of a full storage, the caller whether the text is kept. */
  keep: (text: string, label?: string) => Promise<boolean>;
};

/** With the key under which older versions kept it, if that was another. */
export const underKey = (key: string, formerKey?: string): Place => ({
  name: key,
  read: async () => (await readText(key)) ?? (formerKey === undefined ? null : readText(formerKey)),
  keep: (text, label) => keepText(key, text, label),
});

/** For what would fill the storage of small texts. */
export const inFile = (name: string): Place => ({
  name,
  read: async () => textOrMissing(name, await mediaStorage.readText({ area: 'appData', name })),
  keep: (text, label) =>
    writeTold(
      [name],
      async () => {
        await keepUnreadable(name, besideFile);
        await mediaStorage.put('appData', name, { text });
      },
      label,
    ),
});

async function besideFile(name: string, text: string): Promise<void> {
  const aside = { area: 'appData', name: `${name}.unreadable` } as const;
  if ((await mediaStorage.status(aside)) === 'missing')
    await mediaStorage.put(aside.area, aside.name, { text });
}
