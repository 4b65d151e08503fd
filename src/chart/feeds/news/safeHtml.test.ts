/*
 * Pins the exact output of safeHtml for ordinary, disguised and broken markup.
 */
import { safeHtml } from './safeHtml'

// In the case that starts with two brackets, a script tag would form once the inner tag is
// removed; the outer bracket has become "&lt;" by then, so it stays text.
it.each([
  ['<P style=\'color:"red"\'>a &amp; b < c</P>', '<p style="color:&quot;red&quot;">a &amp; b &lt; c</p>'],
  [
    '<a href="http://x">1</a><a href=\'http://x\'>2</a><a HREF=javascript:x()>3</a>',
    '<a>1</a><a>2</a><a>3</a>',
  ],
  ['<img src="https://x/a.png" onerror="x()" height=4>', '<img src="https://x/a.png" height="4">'],
  ['<img/src=" javascript:x()"/onload=x()>', '<img>'],
  ['a<script>x()</script>b<svg onload=x()></svg>c<iframe src=x>', 'abc'],
  ['<meta http-equiv=refresh content="0;url=http://x"><form action=x><button>Go</button></form>', 'Go'],
  ['<<x>script>x()<<!-- -->/script>', '&lt;script>x()'],
  ['<img src=x onerror=x() ', '&lt;img src=x onerror=x() '],
])('writes %s as %s', (html, safe) => expect(safeHtml(html)).toBe(safe))
