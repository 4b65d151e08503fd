/*
 * Checks how `buttonLook` turns flags, sizes and explicit colours into styles, and which of them
 * wins when several are given.
 */
import { ColorTheme } from '../ColorTheme'
import { type ButtonLook, buttonLook } from './buttonLook'

// The rows pit rivals against each other: `fall` beats `rise`, `small` beats `large`, a given
// height beats `xsmall`, and a height of 0 counts as none. Without an expected colour, only the
// height is compared.
it.each<[ButtonLook, number, string | undefined]>([
  [{ small: true, large: true, rise: true, fall: true }, 36, '#8D3134'],
  [{ xsmall: true, height: 50, primary: true, themeRise: true }, 50, '#00A5FF'],
  [{ height: 0 }, 42, undefined],
  [{ color: '#123456', rise: true }, 42, '#123456'],
])('%j', (look, height, backgroundColor) => {
  expect(buttonLook(look).button).toMatchObject({ height, ...(backgroundColor && { backgroundColor }) })
})

it('draws outline and disabled buttons in the colour of their flag', () => {
  const outline = buttonLook({ type: 'outline', rise: true })
  expect([outline.button.borderColor, outline.title.color]).toEqual(['#00A5FF', '#00A5FF'])
  const chip = buttonLook({ type: 'outline', outlineColor: '#2A2A2A', titleColor: '#888888' })
  expect([chip.button.borderColor, chip.title.color]).toEqual(['#2A2A2A', '#888888'])
  const disabled = buttonLook({ rise: true }, true)
  expect([disabled.button.backgroundColor, disabled.title.color]).toEqual(['rgba(0,165,255,0.2)', '#888888'])
  expect(buttonLook({ color: '#123456' }, true).button.backgroundColor).toBe('rgba(25,25,25,0.2)')
})

it('follows the colour scheme of the user where asked to', () => {
  // The mode isn't set back here, and the table above expects `themeRise` to be #00A5FF, so this
  // test has to run after it.
  ColorTheme.setColorMode('1')
  expect(buttonLook({ themeRise: true }).button.backgroundColor).toBe('#8D3134')
  expect(buttonLook({ rise: true }).button.backgroundColor).toBe('#00A5FF')
})
