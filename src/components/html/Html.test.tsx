/*
 * Renders fragments through the real parser and compares the blocks that come out, then tries
 * links and pictures. The fragments include unclosed tags, odd entities and very deep nesting.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import * as browser from '@/platform/browser'
import { Html } from './Html'

type Drawn = string | { children: Drawn[] | null }
/**
 * Joins all texts below a node, so nested styles don't split a block.
 */
const textOf = (node: Drawn): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(textOf).join('')

/** The texts of the blocks, from top to bottom. */
function blocksOf(html: string) {
  const drawn = render(<Html html={html} />).toJSON()
  // The rendered root may be missing, single or a list; each child of a root counts as one block.
  return [drawn ?? []].flat().flatMap(({ children }) => (children ?? []).map(textOf))
}

// Entities are decoded once, so "&amp;lt;" ends as "&lt;" and not as "<". The name "&what;" and a
// number beyond Unicode's range stay as written.
it.each([
  ['<p>One <b>two</b><br>three</p>\n<p>four', ['One two\nthree', 'four']],
  ['bare <h2>Head</h2> tail', ['bare ', 'Head', 'tail']],
  ['<ol>\n<li>a<li>b</ol>', ['1.a2.b']],
  [
    '1 &lt; 2 < 3 &amp;lt; &#x41;&#66; n&atilde;o &what; &#99999999;',
    ['1 < 2 < 3 &lt; AB não &what; &#99999999;'],
  ],
  ['a<script>alert("<p>x</p>")</script><style>p{}</style><!-- <p>c</p> -->b', ['ab']],
  ['a<script>never closed', ['a']],
  ['<marquee onstart="x > 1">kept</marquee></div></p>', ['kept']],
  [`${'<span>'.repeat(5000)}deep`, ['deep']],
])('reads fragment %#', (html, blocks) => expect(blocksOf(html)).toEqual(blocks))

it('follows only web links', () => {
  const open = jest.spyOn(browser, 'openBrowser').mockResolvedValue()
  render(
    <Html html={'<a href="javascript:alert(1)">bad</a> <a href="https://a.test/?x=1&amp;y=2">good</a>'} />,
  )
  fireEvent.press(screen.getByText('bad'))
  fireEvent.press(screen.getByText('good'))
  // One call in all: the first tap opened nothing, and the "&amp;" in the other address was
  // decoded.
  expect(open.mock.calls).toEqual([['https://a.test/?x=1&y=2']])
})

it('takes a missing picture out', () => {
  render(<Html html={'<p><img src="https://a.test/gone.png"><img src="file:///secret.png"></p>'} />)
  // The query expects exactly one image, so it also proves that the "file:" address drew none.
  fireEvent(screen.UNSAFE_getByType(Image), 'error')
  expect(screen.UNSAFE_queryByType(Image)).toBeNull()
})
