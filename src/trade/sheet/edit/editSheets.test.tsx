import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import { AddMarginSheet } from './AddMarginSheet'
import { LeverageSheet } from './LeverageSheet'
import { TpslSheet } from './TpslSheet'

const frame = { visible: true, height: 300, pair: 'BTC/USDT', setVisible: jest.fn() }
const button = (name: string) => screen.getByRole('button', { name })
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)
const confirm = () => act(async () => void fireEvent.press(button('Confirm')))

beforeAll(() => initI18n('en-US'))
afterEach(() => jest.useRealTimers())

it('adds margin once: not again while it is sent, nor while the sheet slides out', async () => {
  const answers: ((isAccepted: boolean) => void)[] = []
  const onConfirm = jest.fn(async (_amount: string, close: () => void) => {
    if (await new Promise((resolve) => answers.push(resolve))) close()
  })
  const onChange = jest.fn()
  const limits = { digit: 2, errMsg: 'Too much', checkExceeded: (amount: string) => Number(amount) > 500 }
  render(<AddMarginSheet {...frame} {...limits} label="Margin" onChange={onChange} onConfirm={onConfirm} />)
  await confirm()
  type('Margin', '600')
  screen.getByText('Too much')
  await confirm()
  expect(onConfirm).not.toHaveBeenCalled()

  type('Margin', '100.')
  await confirm()
  await confirm()
  await act(async () => answers[0]?.(false))
  await confirm()
  const sent = button('Confirm')
  await act(async () => answers[1]?.(true))
  await act(async () => void fireEvent.press(sent))
  expect(onConfirm.mock.calls.map(([amount]) => amount)).toEqual(['100', '100'])
  await waitFor(() => expect(frame.setVisible).toHaveBeenCalledWith(false))
  screen.unmount()
  expect(onChange.mock.calls.flat()).toEqual(['', '600', '100.', ''])
})

it.each(['closed', 'left with its page'])(
  'ignores the answer after it was %s: the next sheet may be open',
  async (way) => {
    let answer = () => {}
    const onConfirm = async (_amount: string, close: () => void) => {
      await new Promise<void>((resolve) => {
        answer = resolve
      })
      close()
    }
    const limits = { digit: 2, errMsg: '', checkExceeded: () => false, onChange() {} }
    const setVisible = jest.fn(() => screen.unmount())
    render(
      <AddMarginSheet {...frame} {...limits} label="Margin" setVisible={setVisible} onConfirm={onConfirm} />,
    )
    type('Margin', '100')
    await confirm()
    if (way === 'closed') fireEvent.press(button('Close'))
    else screen.unmount()
    await waitFor(() => expect(setVisible).toHaveBeenCalledTimes(way === 'closed' ? 1 : 0))
    setVisible.mockClear()
    answer()
    await new Promise((resolve) => setTimeout(resolve, 500))
    expect(setVisible).not.toHaveBeenCalled()
  },
)

it('steps the leverage within its range, also while a button is held', async () => {
  jest.useFakeTimers()
  const onChange = jest.fn()
  const limits = {
    range: { min: 1, max: 100 },
    checkExceeded: (text: string) => !(+text >= 1 && +text <= 100),
  }
  render(<LeverageSheet {...frame} {...limits} label="Leverage" value={95} onChange={onChange} />)
  expect(button('Confirm')).toBeDisabled()
  fireEvent(button('More'), 'longPress')
  act(() => jest.advanceTimersByTime(1500))
  fireEvent(button('More'), 'pressOut')
  fireEvent.press(button('Less'))
  act(() => jest.advanceTimersByTime(1500))
  screen.getByDisplayValue('99')

  type('Leverage', '0')
  expect(button('Confirm')).toBeDisabled()
  type('Leverage', '01a2')
  await confirm()
  expect(onChange.mock.calls).toEqual([['12', expect.any(Function)]])
})

it('confirms triggers only when they are changed, whole and in range', async () => {
  const onConfirm = jest.fn()
  const price = 'Take Profit Price (USDT)'
  render(
    <TpslSheet
      {...frame}
      isPerp
      priceTypeVisible
      base="PRICE"
      info={{ isBuy: true }}
      entryPrice={100}
      totalOrPositionAmount={2}
      margin={50}
      digits={{ price: 2, rate: 2, total: 2 }}
      data={{ tpPrice: 110, slPrice: 95 }}
      errMsg={{ tpPrice: 'Price out of range', profitRate: 'Rate out of range' }}
      checkPnlExceeded={(amount) => Number(amount) < 0}
      // Such as a stop that the liquidation price has passed.
      checkLossExceeded={() => true}
      onConfirm={onConfirm}
    />,
  )
  for (const text of ['110', '.', '90']) {
    type(price, text)
    expect(button('Confirm')).toBeDisabled()
  }
  screen.getByText('Price out of range')
  fireEvent(screen.getByDisplayValue('-40.00'), 'focus')
  screen.getByText('Rate out of range')

  type(price, '110')
  type('Stop Loss Price (USDT)', '94')
  expect(button('Confirm')).toBeDisabled()
  type('Stop Loss Price (USDT)', '95')
  fireEvent.press(screen.getAllByRole('button', { name: 'Switch from Last price' })[1]!)
  await confirm()
  expect(onConfirm).toHaveBeenCalledWith(
    {
      tpPrice: '110',
      profitRate: '40.00',
      profit: '20.00',
      slPrice: '95',
      lossRate: '-20.00',
      loss: '-10.00',
    },
    expect.any(Function),
    { tpPrice: 'LAST', slPrice: 'MARK' },
  )
})
