/*
 * Checks which addresses the phone's page view may request during its life: its own until the
 * first load, none after it, and its own again once a new view has replaced one whose process
 * ended.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { WebView } from 'react-native-webview'
import { LocalPage } from './LocalPage'

/**
 * Looked up anew at each use, since the view after an ended process is another instance.
 */
const page = () => screen.UNSAFE_getByType(WebView)
const mayLoad = (url: string) => page().props.onShouldStartLoadWithRequest({ url })

it.each(['contentProcessDidTerminate', 'renderProcessGone'])(
  'loads its own page once, and again after %s',
  (end) => {
    const props = { title: 'Chart', html: '<p>', background: '#000', onMessage() {}, onLoad: jest.fn() }
    render(<LocalPage {...props} origin="https://yavro.test" />)
    expect([mayLoad('https://yavro.test/'), mayLoad('https://other.test/')]).toEqual([true, false])
    fireEvent(page(), 'load')
    expect(mayLoad('https://yavro.test/')).toBe(false)

    act(() => void fireEvent(page(), end))
    expect(mayLoad('https://yavro.test/')).toBe(true)
    fireEvent(page(), 'load')
    expect(props.onLoad).toHaveBeenCalledTimes(2)
  },
)
