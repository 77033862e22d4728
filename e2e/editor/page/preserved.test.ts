import { afterAll, beforeAll, expect, test } from 'vitest';
import { closeEditorPages, openEditorPage, type EditorPageTest } from './openPage.ts';

const BOX = '<span contenteditable="false" class="x-todo-box"><input type="checkbox"></span>';
const TICKED = BOX.replace('type="checkbox"', 'type="checkbox" checked=""');
const PHOTO = '<img src="" data-uri="/a" data-filename="a" style="width:90px; height:60px;">';

let editor: EditorPageTest;

beforeAll(async () => {
  editor = await openEditorPage({ firstFocusEnd: true });
});
afterAll(async () => {
  await editor.close();
  await closeEditorPages();
});

const withTypedLetter = (text: string) => text.replace(/(?=(?:<\/\w+>)+$)/, 'x');

test.each<[what: string, text: string, written?: string]>([
  ['nested formats', '<div dir="rtl"><b>a <i>b</i></b> <a href="https://a.example/?b=1&amp;c">c</a> d</div>'],
  [
    'spaces',
    '<div>a&nbsp; b «&nbsp;c&nbsp;»&nbsp; &nbsp;d</div>',
    '<div>a&nbsp; b «&nbsp;c&nbsp;»&nbsp;&nbsp; d</div>',
  ],
  ['line breaks and photos next to words', `<div>a<br><br>${PHOTO} b<br>c</div>`],
  [
    'fonts and styles that are nested',
    '<p><font size="5" color="red">a<font face="Lobster">b<span style="color: blue;">c</span></font></font></p>',
    '<p><font size="5" color="red">a</font><font size="5" color="red" face="Lobster">b</font><font size="5" face="Lobster" style="color: blue;">c</font></p>',
  ],
  [
    'normal words among bold ones',
    '<div><b>a <span style="font-weight: normal;">b</span> c</b></div>',
    '<div><b>a </b><span style="font-weight: normal;">b</span><b> c</b></div>',
  ],
  [
    'formats that the toolbar doesn’t offer',
    '<h2 class="y">a<sub>b</sub><mark>c</mark><ruby>d<rt>e</rt></ruby><abbr title="f">g</abbr></h2>',
  ],
  [
    'lines in nested blocks',
    '<blockquote class="z"><p>a</p><section><h3>b</h3><div>c</div></section></blockquote>',
  ],
  [
    'nested to-dos, each with its own tick,',
    `<ol class="x-todo"><li>${BOX}a<ol class="x-todo"><li>${TICKED}b</li><li>${BOX}c</li></ol></li></ol>`,
    `<ol class="x-todo"><li>${BOX}a</li><ol class="x-todo"><li>${TICKED}b</li><li>${BOX}c</li></ol></ol>`,
  ],
  [
    'lines within list items',
    '<ol start="3"><li><h3>a</h3><p>b</p></li><li><p>c</p></li><li>d</li></ol>',
    '<ol start="3"><li><h3>a</h3></li><p>b</p><li>c</li><li>d</li></ol>',
  ],
  [
    'a leading space, but no invisible line,',
    '<blockquote>&nbsp; <b>a</b> b<p>c</p><p></p><p>d</p></blockquote>',
    '<blockquote><div>&nbsp; <b>a</b> b</div><p>c</p><p>d</p></blockquote>',
  ],
  ['separate lines of a list item', '<ul><li><p>a</p>\n<p>b</p></li></ul>', '<ul><li>a</li><p>b</p></ul>'],
])('keeps %s when the text is edited', async (_what, text, written = text) => {
  await editor.set(text);
  await editor.focus();
  await editor.type('x');
  expect(await editor.html()).toBe(withTypedLetter(written));
});

test('keeps a table when a cell is changed', async () => {
  const table =
    '<table class="t"><caption>a</caption><thead><tr><th colspan="2">b</th></tr></thead><tbody><tr><td><ul><li>c</li></ul></td><td>d</td></tr></tbody></table>';
  await editor.set(table);
  await editor.page.getByText('d', { exact: true }).click();
  await editor.type('x');
  expect((await editor.html())?.replace('x', '')).toBe(`${table}<div><br></div>`);
});

test('leaves the lines around a changed one as they were', async () => {
  const lines = `<DIV CLASS=x>a&#8364;</DIV>b<br><ol class="x-todo"><li>${TICKED}<b>c</b><p>d</p></li></ol>`;
  await editor.set(`${lines}<p>e</p>`);
  await editor.focus();
  await editor.type('x');
  expect(await editor.html()).toBe(`<div class="x">a€</div>${lines.slice(lines.indexOf('b<br>'))}<p>ex</p>`);
});

test('text keeps its formatting and its elements when a browser extension darkens the page', async () => {
  const line = '<div style="color: red;"><span style="color: blue;">a</span> b</div>';
  const text = `<blockquote style="margin-inline-start:40px;border:none;">${line}</blockquote>`;
  await editor.set(text);
  await editor.page.locator('#content [style]').evaluateAll((coloured) => {
    for (const element of coloured as HTMLElement[]) {
      element.dataset.darkened = '';
      element.style.border = '1px solid pink';
      element.style.background = 'black';
    }
  });
  await editor.focus();
  await editor.press('x');
  expect(await editor.html()).toBe(withTypedLetter(text));
  expect(await editor.page.locator('[data-darkened]').count()).toBe(3);
});
