/*
 * Checks what a detail page draws from its props and how its footer reacts when the buttons
 * change.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { clipboard } from '@/platform/clipboard'
import { renderScreen } from '@/testing/renderScreen'
import { DetailSheet } from './DetailSheet'

it('colours values by their sign, and copies an id unformatted', () => {
  // Replaces the real clipboard and reports success, which the toast expected below depends on.
  const copy = jest.spyOn(clipboard, 'copy').mockResolvedValue(true)
  const profits = [
    { label: 'Profit', text: '+2.00', isNegative: false },
    { label: 'Fee', text: '-0.50', isNegative: true },
  ]
  const page = renderScreen(
    <DetailSheet
      badge={{ isBuy: false, types: '', status: false }}
      sections={[profits, [{ label: 'Order', text: 700001, isCopy: true }]]}
    />,
  )
  // A false `isBuy` must still draw a tag, unlike the empty `types` and the false `status` beside
  // it.
  screen.getByText('Sell')
  expect(screen.getByText('+2.00')).toHaveStyle({ color: ColorTheme.getTradeSheetUpColor() })
  expect(screen.getByText('-0.50')).toHaveStyle({ color: ColorTheme.getTradeSheetDownColor() })
  screen.getByText('700001')
  fireEvent.press(screen.getByRole('button', { name: 'Copy' }))
  expect([copy.mock.calls, page.toasts()]).toEqual([[['700001']], ['Copy successfully']])
})

it('lets its buttons rest when one of them goes: Close would move to where another was', async () => {
  const page = (titles: string[]) => <DetailSheet btns={titles.map((title) => ({ title }))} />
  // The shield has rendered children only while it covers the buttons.
  const isCovered = () => screen.UNSAFE_getByType(DoubleTapShield).children.length > 0
  const { rerender } = renderScreen(page(['Margin', 'TP/SL', 'Close']))
  // The shield may also cover the footer just after mounting. Unless that has passed, the last
  // check could succeed without any renewal.
  await waitFor(() => expect(isCovered()).toBe(false))
  rerender(page(['TP/SL', 'Close']))
  expect(isCovered()).toBe(true)
})
