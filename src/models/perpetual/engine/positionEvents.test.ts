/*
 * Checks how lists of exchange events become a notice for the user and the decisions to reload
 * positions or settings. Most cases are rows of one table, which runs `noticeOf` and
 * `changesPositions` on the same events.
 */
import { changesPositions, changesSettings, noticeOf, type PositionEvent } from './positionEvents'

/**
 * Spelled out here rather than imported, so that a changed prefix in the module fails the tests.
 */
const tip = (name: string) => `tradeSheet.perpetual.tips.${name}`

// Each row holds the title, the events, the expected key, the icon and whether positions reload. A
// known refusal code wins over the type, an unknown one falls back to it, and an event without a
// notice leaves it to the next.
it.each<[string, PositionEvent[], string | undefined, boolean, boolean]>([
  ['nothing in particular', [], undefined, false, true],
  ['an order', [{ type: 'ADD_BOOK', code: '200' }], tip('submitSuccessfully'), false, true],
  ['a refused order', [{ type: 'ADD_BOOK', code: '100012' }], tip('insufficientMargin'), false, true],
  ['a refusal by number', [{ type: 'ADD_BOOK', code: 100012 }], tip('insufficientMargin'), false, true],
  ['a refused close', [{ type: 'CLOSED', code: '100007' }], tip('positionLockedError'), true, true],
  ['a code that nobody knows', [{ type: 'CLOSED', code: '999' }], tip('revokeSuccess'), true, true],
  ['a failed cancellation', [{ type: 'CANCEL_FAILED' }], tip('cancelFailed'), false, false],
  [
    'a fill, then a cancellation',
    [{ type: 'MATCHED' }, { type: 'CANCELLED' }],
    tip('revokeOrderSuccess'),
    true,
    true,
  ],
  ['a transfer', [{ type: 'TRANSFER_IN' }], undefined, false, false],
  ['a transfer that went well', [{ type: 'TRANSFER_IN', code: 200 }], undefined, false, true],
])('%s', (_, events, key, hasIcon, isReloading) => {
  // Without a key the whole expectation is undefined: no notice at all.
  expect(noticeOf(events)).toEqual(key && { key, hasIcon, values: undefined })
  expect(changesPositions(events)).toBe(isReloading)
})

it('counts what became of all positions', () => {
  expect(noticeOf([{ type: 'CLOSED_ALL', s: 3, f: 1 }])).toEqual({
    key: tip('revoke'),
    hasIcon: true,
    values: { success: 3, fail: 1 },
  })
})

it('reloads the settings after a change of margin only', () => {
  expect(changesSettings([{ type: 'MATCHED' }, { type: 'LEVERAGE_AND_MARGIN' }])).toBe(true)
  expect(changesSettings([{ type: 'MATCHED' }])).toBe(false)
})
