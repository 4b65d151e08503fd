/*
 * Renders a spot tab over a `ShownRows` that the test refills while the list is mounted. It checks
 * that a place follows the row that moves into it, that a press reports that row, and that a
 * change of rate alone draws nothing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { initI18n } from '@/core/language/initI18n'
import { MarketRow, type Quote } from '../rows/MarketRow'
import { TAB_INDEX } from '../TAB_INDEX'
import { ListItem } from '../tab/ListItem'
import { List } from './List'
import { ShownRows } from './live/ShownRows'

const row = (code: string, quote: Partial<Quote> = {}) => {
  const facts = { name: [code, 'USDT', '/{0}'], type: 'spot', chartKey: code, check: true }
  return new MarketRow({ code, price: '5', total: '1', rate: '+1.00%', ...quote }, facts as never)
}
const data = new ShownRows()
const press = jest.fn()

beforeAll(() => initI18n('en-US'))

it('renders the row at each position, and nothing for a tick with the same price', () => {
  const show = (...rows: MarketRow[]) => act(() => data.replace(rows))
  RemoteConfig.setMarginEnable(true)
  show(row('AAA'), row('BBB'))
  render(
    <List
      data={data}
      tabIndex={TAB_INDEX.SPOT}
      Item={ListItem}
      onItemFavor={() => {}}
      handleItemPress={press}
    />,
  )
  screen.getByText(/AAA/)
  // Two rows with the same price swap places.
  show(row('BBB'), row('AAA'))
  // Both rows cost 5, so the swap can only be noticed by the product, not by the price. The first
  // place must now open BBB.
  fireEvent.press(screen.getAllByText(/USDT/)[0]!)
  expect(press).toHaveBeenCalledWith('spot', 'BBB', TAB_INDEX.SPOT)

  // BBB stays at 5, so its new rate is not drawn. AAA goes from 5 to 6, so its +3.00% is.
  show(row('BBB', { rate: '+2.00%' }), row('AAA', { rate: '+3.00%', price: '6' }))
  expect(screen.queryByText('+2.00%')).toBeNull()
  screen.getByText('+3.00%')

  // The prices are the same as in the last step, so the kind labels must come from the rows being
  // marked for the mixed list.
  show(row('BBB').inAll(), row('AAA', { price: '6' }).inAll())
  expect(screen.getAllByText('Spot')).toHaveLength(2)
})
