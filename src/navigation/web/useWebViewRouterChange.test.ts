/*
 * Tests how the back button of the app works with the history that a page keeps for itself. `open`
 * mounts the hook with a fake navigator and page handle; the tests then play the page, reporting
 * its history changes and either answering a request to go back or staying silent. The clock is
 * fake, so they can pass the hook's waiting time at once.
 */
import { runInNewContext } from 'node:vm'
import { act, renderHook } from '@testing-library/react-native'
import { useWebViewRouterChange } from './useWebViewRouterChange'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function open() {
  const goBack = jest.fn()
  const postMessage = jest.fn()
  const { result, unmount } = renderHook(() => useWebViewRouterChange({ goBack }))
  const { pageHandle, onPageMessage } = result.current.webViewProps
  pageHandle.current = { postMessage, goBack() {} }
  const report = (...actions: string[]) => {
    for (const action of actions) onPageMessage({ type: 'historyChange', msg: { action } })
  }
  const back = () => act(() => result.current.handleBack())
  return { goBack, postMessage, report, back, unmount }
}

it('steps back in the page as far as that has moved on, and then leaves', () => {
  const { goBack, postMessage, report, back } = open()
  // Two steps forward, one back and a replacement leave one step to undo in the page.
  report('PUSH', 'PUSH', 'POP', 'REPLACE')
  back()
  expect(postMessage).toHaveBeenCalledWith('{"type":"goBack","msg":"goBack"}')
  // The page's answer: it keeps the hook from leaving and uses up the last step, so the next press
  // leaves.
  report('POP')
  jest.advanceTimersByTime(1000)
  expect(goBack).not.toHaveBeenCalled()
  back()
  jest.advanceTimersByTime(1000)
  expect(goBack).toHaveBeenCalledTimes(1)
})

it('leaves a page that does not answer, once, and nothing after the screen has gone', () => {
  const silent = open()
  silent.report('PUSH')
  silent.back()
  // A second press during the wait must not leave twice.
  silent.back()
  jest.advanceTimersByTime(1000)
  expect(silent.goBack).toHaveBeenCalledTimes(1)
  silent.back()
  // Unmounting has to cancel the wait, so the count stays at one.
  silent.unmount()
  jest.advanceTimersByTime(1000)
  expect(silent.goBack).toHaveBeenCalledTimes(1)
})

it.each(['Mozilla (Linux; Android 15)', 'Mozilla (iPhone)'])('is heard in the pages of %s', (userAgent) => {
  const { result } = renderHook(() => useWebViewRouterChange({ goBack() {} }))
  const heard: Record<string, (event: { data: string }) => void> = {}
  const target = (name: string) => ({
    addEventListener: (_: string, listen: (typeof heard)[string]) => Object.assign(heard, { [name]: listen }),
  })
  const history = { back: jest.fn() }
  const log = jest.fn()
  runInNewContext(result.current.webViewProps.afterLoadScript, {
    navigator: { userAgent },
    document: target('document'),
    window: target('window'),
    history,
    console: { log },
  })
  const [name, listen] = Object.entries(heard)[0]!
  expect(name).toBe(userAgent.includes('Android') ? 'document' : 'window')
  // The page's cookies can arrive as a message, and their text must not reach the log.
  listen({ data: 'TOKEN=secret' })
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret')
  listen({ data: '{"msg":"goBack"}' })
  expect(history.back).toHaveBeenCalledTimes(1)
})
