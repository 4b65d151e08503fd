import { fireEvent, screen } from '@testing-library/react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { clipboard } from '@/platform/clipboard'
import { renderScreen } from '@/testing/renderScreen'
import { DetailSheet } from './DetailSheet'

it('colours values by their sign, and copies an id unformatted', () => {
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
  screen.getByText('Sell')
  expect(screen.getByText('+2.00')).toHaveStyle({ color: ColorTheme.getTradeSheetUpColor() })
  expect(screen.getByText('-0.50')).toHaveStyle({ color: ColorTheme.getTradeSheetDownColor() })
  screen.getByText('700001')
  fireEvent.press(screen.getByRole('button', { name: 'Copy' }))
  expect([copy.mock.calls, page.toasts()]).toEqual([[['700001']], ['Copy successfully']])
})
