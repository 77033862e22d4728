import { expect, it, vi } from 'vitest';
import { crash } from '@/platform/crash';
import { harmlessHtml } from './harmlessHtml';
import { decodeNoteText, encodeNoteText } from './noteText';

const photo =
  '<img src="" data-uri="file:///app/photo.jpg" data-filename="photo.jpg" style="width: 200px; height:150px;border-radius:5px;" loading="lazy">';
const drawing =
  '<img src="" data-uri="/files/document/d" data-filename="d" data-drawing="1" data-rev="7" style="width:90px; height:40px;border-radius:5px;" loading="lazy">';
const voice =
  '<div class="voice-note" data-filename="v.m4a" data-uri="v.m4a" data-duration="6500"><audio controls=""></audio></div>';

it.each([
  [
    'lines',
    '<div>a &lt; b &amp; c&nbsp; d</div><div><br></div><div><font size="4" face="Hi Melody">e</font></div>',
  ],
  ['lists', '<ul><li>one</li><li><b>two</b></li></ul><ol><li>three</li></ol>'],
  ['a photo beside words', `<div>before ${photo} after</div>`],
  ['a drawing and a voice note', `<div>${drawing}</div>${voice}<div><br></div>`],
  ['emoji and right-to-left', '<div dir="rtl">مرحبا 👩‍👩‍👧‍👦 \u200fשלום</div>'],
  [
    'a pasted page',
    '<div><span style="color: rgb(1, 2, 3); font-family: &quot;Segoe UI&quot;;">data: kept</span> <a href="https://a.example/?b=1&amp;c=2">link</a> <img src="https://a.example/x.png" alt="data: a view"> words</div>',
  ],
])('carries %s to the editor page and back unchanged', async (_, body) => {
  const { html } = await decodeNoteText(body, false);
  expect(harmlessHtml(html)).toBe(body);
  expect(encodeNoteText(html)).toBe(body);
});

it('leaves out what the page adds for showing a body', () => {
  const shown = `<div>a\uFFFC${photo
    .replace('src=""', 'src="data:image/svg+xml,<svg>/"')
    .replace(' loading', ' class="unavailable" loading')}</div>${voice
    .replace('"voice-note"', '"voice-note unavailable"')
    .replace('controls=""', 'controls="" src="blob:x"')}`;
  expect(encodeNoteText(shown)).toBe(`<div>a${photo}</div>${voice}`);
});

it('shows pictures by name only, whatever address was stored', async () => {
  const stored = `<div>${photo.replace('src=""', 'src="file:///old/photo.jpg"')}</div>`;
  expect(await decodeNoteText(stored, false)).toEqual({ html: `<div>${photo}</div>` });
});

it('gives the text back when it fails, and reports it', () => {
  const report = vi.spyOn(crash, 'report');
  vi.spyOn(String.prototype, 'replaceAll').mockImplementationOnce(() => {
    throw new Error('No memory');
  });
  expect(encodeNoteText('<div>a</div>')).toBe('<div>a</div>');
  expect(report).toHaveBeenCalledWith(expect.any(Error), {
    tags: { component: 'NoteTextAdapter', function: 'encodeNoteText' },
    extra: { textLength: 12, errorMessage: 'No memory' },
  });
  vi.restoreAllMocks();
});
