import { expect, it } from 'vitest';
import { sanitizeHtml } from './sanitizeHtml';

it.each([
  ['<div>a<script>steal()</script>b</div>', '<div>ab</div>'],
  ['<img src="x.png" onerror="steal()">', '<img>'],
  ['<img src=x onerror=steal()>', '<img>'],
  ['<a href="javascript:steal()">words</a>', '<a>words</a>'],
  ['<a href="&#106;avascript:steal()">words</a>', '<a>words</a>'],
  ['<iframe src="https://a.example"></iframe><svg onload="steal()">words</svg>', 'words'],
  ['<p style="color:red;background:url(https://a.example/seen)">words</p>', '<p>words</p>'],
  ['<p style="background:u\\72l(https://a.example/seen)">words</p>', '<p>words</p>'],
  ['<p style="background:url&lpar;https://a.example/seen)">words</p>', '<p>words</p>'],
  ['I <3 you', 'I &lt;3 you'],
])('removes everything that could run code or load something from %j', (html, harmless) => {
  expect(sanitizeHtml(html)).toBe(harmless);
});
