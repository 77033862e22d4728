import { expect, it, vi } from 'vitest';
import { mediaFetcher } from '@/base/media/mediaFetcher';
import { mediaStorage } from '@/base/media/mediaStorage';
import { pageItemFileToken } from '@/data/items/pageItemTokens';
import { resolveNoteExportAssets } from './resolveNoteExportAssets';

it('waits for pictures that are still being downloaded', async () => {
  const arrived = new Set<string>();
  const entryOpened = async (names: string[]) => names.forEach((name) => arrived.add(name));
  mediaFetcher.set({ entryOpened, fileShown: vi.fn() });
  vi.spyOn(mediaStorage, 'readBase64').mockImplementation(async ({ name }) =>
    arrived.has(name) ? btoa(name) : null,
  );
  // Fonts can't be loaded here.
  vi.spyOn(mediaStorage, 'readHandedBase64').mockResolvedValue('');
  const { images, stickers } = await resolveNoteExportAssets({
    fontLocale: 'en',
    title: '',
    bodyHtml: '<img src="" data-filename="in-text.jpg" data-uri="/files/document/in-text.jpg">',
    background: null,
    moodSticker: null,
    attachedStickers: [
      { html: pageItemFileToken(0), htmlFiles: ['placed.jpg'], size: { width: 10, height: 10 } },
      { isCustom: true, imageUri: '/files/document/sticker.png' },
    ],
  });
  expect(images).toMatchObject([{ dataUri: `data:image/jpeg;base64,${btoa('in-text.jpg')}` }]);
  expect(stickers).toMatchObject([
    { html: `data:image/jpeg;base64,${btoa('placed.jpg')}` },
    { dataUri: `data:image/png;base64,${btoa('sticker.png')}` },
  ]);
});
