import { expect, it } from 'vitest';
import { embedPicturesOnce } from './embedPicturesOnce';

it('stores a picture only once if it is shown twice', () => {
  const html = embedPicturesOnce(
    '<!doctype html><img src="data:image/a,$&" alt=""><img src="data:image/a,$&">',
  );
  expect(html).toBe(
    '<!doctype html><style>[data-picture-0]{content:url("data:image/a,$&")}</style>' +
      '<img data-picture-0 alt=""><img data-picture-0>',
  );
});
