/*
 * Renders the hook against a fresh i18next instance in each case and waits for its catalogue to
 * load. The first two cases change the language after and before that load has been awaited. The
 * last one mocks a catalogue that fails twice, and moves fake timers to reach the retries.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createInstance } from 'i18next'
import { initReactI18next } from 'react-i18next'
import { useCatalogue } from './useCatalogue'

/**
 * `initReactI18next` makes this instance the one that `useTranslation` finds without a provider,
 * so it must run before the hook is rendered.
 */
async function start(lng: string) {
  const i18n = createInstance().use(initReactI18next)
  await i18n.init({
    lng,
    fallbackLng: 'en-US',
    resources: { 'en-US': { translation: {} } },
    nsSeparator: false,
    react: { useSuspense: false },
  })
  return i18n
}

it('answers empty texts until the catalogue is there, then in the language of the user', async () => {
  const i18n = await start('en-US')
  const { result } = renderHook(() => useCatalogue('productInfo'))
  // It reads `result.current` at each call, so the same function gives the text of the latest
  // render.
  const overnight = () => result.current.text('BTCUSDT.overnight', { clearTime: '05:55 UTC+8' })

  expect(result.current.isLoading).toBe(true)
  expect(overnight()).toBe('')
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  const english = overnight()
  expect(english).toContain('05:55 UTC+8')
  // An unknown key gives an empty text, where i18next by default would answer with the key itself.
  expect(result.current.text('NOSUCHCOIN.overnight')).toBe('')
  expect(result.current.has('NOSUCHCOIN.name')).toBe(false)

  await act(() => i18n.changeLanguage('zh-CN'))
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(overnight()).toContain('05:55 UTC+8')
  expect(overnight()).not.toBe(english)
})

it('follows a switch of language while the catalogue is on its way', async () => {
  const i18n = await start('en-US')
  const { result } = renderHook(() => useCatalogue('perpetualInfo'))
  await act(() => i18n.changeLanguage('zh-CN'))
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.text('SAND-USDT.name')).toBe('沙盒')
})

it('tries again after the network has failed, as long as the screen is open', async () => {
  jest.useFakeTimers()
  let tries = 0
  // Unlike `jest.mock`, `doMock` is not hoisted above the code, so its factory can use `tries`.
  // Attempts 1 and 2 throw and the third succeeds.
  jest.doMock('@/i18n/catalogues/spotProductInfo.en-US.json', () => {
    tries++
    if (tries < 3) throw new Error('Network request failed')
    return { BTCUSDT_CC: { totalSupply: '21,000,000' } }
  })
  await start('en-US')

  const closed = renderHook(() => useCatalogue('spotProductInfo'))
  await act(() => jest.advanceTimersByTimeAsync(0))
  closed.unmount()
  // Unmounting stops the retry, so even a minute later the only attempt is the first.
  await jest.advanceTimersByTimeAsync(60_000)
  expect(tries).toBe(1)

  const { result } = renderHook(() => useCatalogue('spotProductInfo'))
  await act(() => jest.advanceTimersByTimeAsync(0))
  expect(result.current.text('BTCUSDT_CC.totalSupply')).toBe('')
  // The second attempt has failed by now, and the third has to come within these three seconds.
  await act(() => jest.advanceTimersByTimeAsync(3000))
  expect(result.current.text('BTCUSDT_CC.totalSupply')).toBe('21,000,000')
  jest.useRealTimers()
})
