/*
 * Follows a fetched logo through both renderers by reporting heights in place of a real web view.
 */
import { act, render, screen } from '@testing-library/react-native'
import { readLogo } from '@/account/content/coinLogo'
import { launch } from '@/core/app/Launcher'
import { CoinLogo } from './CoinLogo'
import { SvgWeb } from './SvgWeb'

const logo = readLogo('<svg width="32" height="32"><circle r="16"/></svg>')!
/**
 * Gives `undefined` when no SvgWeb is on screen, as when the brand is drawn.
 */
const drawn = () => screen.UNSAFE_queryByType(SvgWeb)?.props
const measure = (height: number) => act(() => drawn()!.updateSize(height))

it('tries both renderers, then shows the brand, and remembers which one worked', async () => {
  const { app } = launch()
  const { unmount } = render(<CoinLogo code="odd" size={20} />)
  expect(drawn()).toBeUndefined()
  await act(async () => app.setLogos({ ODD: logo }))
  expect(drawn()).toMatchObject({ isCSS: true, logo })
  measure(-1)
  expect(drawn()).toMatchObject({ isCSS: false })
  measure(-1)
  expect(drawn()).toBeUndefined()
  unmount()
  expect(app.currency.logo.ODD!.type).toBe('NONE')

  // A new mount starts unmeasured. A height of -1 rules out the first renderer, 20 confirms the
  // second, and unmounting then stores "SVG".
  const again = render(<CoinLogo code="ODD" size={20} />)
  await act(async () => {})
  measure(-1)
  measure(20)
  again.unmount()
  expect(app.currency.logo.ODD!.type).toBe('SVG')
})
