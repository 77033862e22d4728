import { expect, it } from 'vitest';
import { mediaStorage } from '@/data/media/mediaStorage';
import { WHOLE_PHOTO } from './crop';
import { newPageBackgroundPhoto, withPageBackground } from './pageBackgroundPhoto';
import { deleteReplacedPhotos, photoReplaced } from './replacedPhotos';

const items = (file: string) => {
  const photo = { file, photoWidth: 4, photoHeight: 3, luminance: 0.5 };
  const look = { blur: 'soft', tone: 'asIs', text: 'auto' } as const;
  return withPageBackground({}, newPageBackgroundPhoto(photo, WHOLE_PHOTO, look));
};

it('deletes a replaced photo only once no stored or shown page needs it', async () => {
  for (const name of ['a', 'b', 'other']) await mediaStorage.put('entry', name, { text: name });
  photoReplaced('a', 'entry');
  photoReplaced('other', 'another entry');
  const left = async () => (await mediaStorage.list('entry')).toSorted().join(' ');

  await deleteReplacedPhotos('entry', { written: items('a'), shown: items('b') });
  expect(await left()).toBe('a b other');
  await deleteReplacedPhotos('entry', { written: items('b'), shown: items('a') });
  expect(await left()).toBe('a b other');
  await deleteReplacedPhotos('entry', { written: items('b'), shown: items('b') });
  expect(await left()).toBe('b other');
});
