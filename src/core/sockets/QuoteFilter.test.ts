/*
 * Checks which quote channels take a frame on each screen, and how many frames are held back after
 * a page or tab change or by the skip count. The screen is described through the shared `Storage`,
 * which the filters read afresh for each frame, so a filter can be built on one screen and asked
 * on another.
 */
import { Storage } from '../Storage'
import { QuoteFilter } from './QuoteFilter'

type Screen = {
  page?: string
  isMulti?: boolean
  isDrawerOpen?: boolean
  marketTab?: number
  alertTab?: string
  positionTab?: string
}

/**
 * Every field is written, defaults included, so nothing of the previous screen stays in `Storage`.
 */
const show = ({ page = '', isMulti, isDrawerOpen, marketTab = 0, alertTab = '', positionTab }: Screen) => {
  Storage.setCurrentPage(page)
  Storage.setIsInMultiPage(!!isMulti)
  Storage.setIsDrawerOpen(!!isDrawerOpen)
  Storage.setMarketTab(marketTab)
  Storage.setAlertTab(alertTab)
  Storage.setPositionTab(positionTab)
}

const passed = (filter: QuoteFilter, count: number) =>
  Array.from({ length: count }, () => (filter.passes() ? '+' : '-')).join('')

/**
 * A new filter lets its first 13 frames pass on pages that don't show its channel. They are used
 * up here, or even 'loginPage' would pass.
 */
const warmFilter = (key: string) => {
  show({ page: 'marketTab' })
  const filter = new QuoteFilter(key)
  passed(filter, 13)
  return filter
}

// `show` leaves these alone. With a change flag still set, held frames wouldn't count towards the
// 13 of `warmFilter`.
beforeEach(() => {
  Storage.setSocketMessageSkipCountNumber(0)
  Storage.setIsPageChange(false)
  Storage.setIsTabChange(false)
})

// The last column names the channels that take a frame. Market tab 3 is the spot list, which
// leaves out 'swap'; the favourites' 0 belongs to no kind, so both pass.
it.each<[string, Screen, string]>([
  ['the home tab', { page: 'homeTab' }, 'qts swap'],
  ['a spot product', { page: 'spotPage' }, 'qts'],
  ['a perpetual product', { page: 'perpetualPage' }, 'swap'],
  [
    'a perpetual product over open margin positions',
    { page: 'perpetualPage', positionTab: 'MARGIN_POSITION' },
    'qts swap',
  ],
  ['a page without prices', { page: 'loginPage' }, ''],
  ['the assets', { page: 'assetsTab' }, 'qts swap'],
  ['the favourites', { page: 'marketTab' }, 'qts swap'],
  ['the list of spot products', { page: 'marketTab', marketTab: 3 }, 'qts'],
  ['the list of perpetual products', { page: 'marketTab', marketTab: 4 }, 'swap'],
  [
    'margin positions over the list of perpetual products',
    { page: 'marketTab', isMulti: true, marketTab: 4, positionTab: 'MARGIN_POSITION' },
    'qts swap',
  ],
  [
    'perpetual positions over the list of spot products',
    { page: 'marketTab', isMulti: true, marketTab: 3, positionTab: 'PERP_POSITION' },
    'qts swap',
  ],
  [
    'the drawer with perpetual products over the home tab',
    { page: 'homeTab', isMulti: true, isDrawerOpen: true, marketTab: 4 },
    'swap',
  ],
  [
    'the drawer with spot products over a perpetual one',
    { page: 'perpetualPage', isMulti: true, isDrawerOpen: true, marketTab: 3 },
    'qts',
  ],
  [
    'a closed drawer over a perpetual product',
    { page: 'perpetualPage', isMulti: true, marketTab: 3 },
    'swap',
  ],
  ['the alerts', { page: 'alertPage' }, ''],
  ['a new alert for a spot product', { page: 'alertPage', isMulti: true, alertTab: 'spot' }, 'qts'],
  [
    'a new alert for a perpetual product',
    { page: 'alertPage', isMulti: true, alertTab: 'perpetual' },
    'swap',
  ],
])('on %s', (_, screen, expected) => {
  // Both filters come before `show(screen)`, because `warmFilter` sets a screen of its own.
  const filters = ['qts', 'swap'].map((key) => [key, warmFilter(key)] as const)
  show(screen)
  expect(
    filters
      .filter(([, filter]) => filter.passes())
      .map(([key]) => key)
      .join(' '),
  ).toBe(expected)
})

it('leaves a new page and a new tab time to render', () => {
  const filter = warmFilter('qts')
  Storage.setIsPageChange(true)
  expect(passed(filter, 13)).toBe(`${'-'.repeat(11)}++`)
  Storage.setIsTabChange(true)
  expect(passed(filter, 8)).toBe(`${'-'.repeat(6)}++`)
  show({ page: 'optionsPage' })
  Storage.setIsPageChange(true)
  // Three frames wait for the page, then the options page's own throttle passes three and holds
  // one, although the skip count is 0.
  expect(passed(filter, 9)).toBe('---+++-++')
})

it('drops one frame after every N', () => {
  const filter = warmFilter('qts')
  Storage.setSocketMessageSkipCountNumber(1)
  expect(passed(filter, 6)).toBe('+-+-+-')
})
