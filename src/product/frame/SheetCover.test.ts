/*
 * Checks SheetCover around the point where a part of the page meets the edge of the trade sheet.
 */
import { sheetEdge } from '@/trade/shared/sheet/sheetEdge'
import { SheetCover } from './SheetCover'

// The edge is shared state, so it is cleared for the next case.
afterEach(() => sheetEdge.setTop())

it.each([
  ['without a sheet', undefined, 0, true],
  ['under the sheet', 500, 0, false],
  ['scrolled up to the edge of the sheet', 500, 60, false],
  ['scrolled one point past the edge', 500, 61, true],
  ['above a lower sheet', 561, 0, true],
])('tells whether a part of the page is in sight: %s', (_, edge, scrolled, isInSight) => {
  // The part begins at 48 + 512 = 560. Scrolled by 60 it is at 500, level with the edge and still
  // covered; by 61 it is at 499 and in sight.
  const cover = new SheetCover()
  cover.setListTop(48)
  cover.setTop(512)
  cover.setScrolled(scrolled)
  sheetEdge.setTop(edge)
  expect(cover.isInSight).toBe(isInSight)
})
