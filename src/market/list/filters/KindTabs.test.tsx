/*
 * Checks that `KindTabs` sends the user from the margin tab to the favourites when margin products
 * are off, and leaves the spot tab alone.
 */
import { render } from '@testing-library/react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { initI18n } from '@/core/language/initI18n'
import { TAB_INDEX } from '@/market/TAB_INDEX'
import { KindTabs } from './KindTabs'

const { FAVORITE, MARGIN, SPOT } = TAB_INDEX
const texts = { 0: 'a', 1: 'b', 2: 'c', 3: 'd', 4: 'e' }

it.each([
  { value: MARGIN, changes: [[FAVORITE]] },
  { value: SPOT, changes: [] },
])('without margin products leaves only the margin tab: $value', async ({ value, changes }) => {
  await initI18n('en-US')
  RemoteConfig.setMarginEnable(false)
  const onChange = jest.fn()
  render(<KindTabs value={value} texts={texts} onChange={onChange} />)
  // The reaction in `useRemoteSwitches` fires on mount, so no press is needed.
  expect(onChange.mock.calls).toEqual(changes)
})
