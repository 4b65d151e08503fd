/*
 * Checks where the Twitter page leads after an address has loaded or the user has gone back, and
 * which toast appears. The web view's load event is called by hand, so no page is fetched.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { WebPage } from '@/platform/WebPage'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { TwitterOauth } from './TwitterOauth'

const cancelled = ['TWITTER login cancelled']
const grant = { oauthToken: 'a', oauthVerifier: 'b' }

// The first address has a stray "%" and no answer, so the screen stays. The second can't be
// decoded either, yet its verifier counts for more than the word "denied".
it.each([
  ['https://x.test/login?next=100%', 'twitterOauth', undefined, []],
  ['https://y.test/back?oauth_token=a&oauth_verifier=b&denied=100%', 'thirdPartyPage', grant, []],
  ['https://y.test/back?oauth_token=a%26x&oauth_verifier=b%3Dy', 'thirdPartyPage', grant, []],
  ['https://y.test/back?denied=a', 'thirdPartyPage', undefined, cancelled],
])('after loading %s it is on %s', (address, name, params, toasts) => {
  const props = routeProps('twitterOauth', { url: 'https://x.test/', page: 'thirdPartyPage' })
  const page = renderScreen(<TwitterOauth {...props} />, { route: 'twitterOauth' })
  act(() => screen.UNSAFE_getByType(WebPage).props.onLoadEnd(address))
  expect([page.currentRoute()?.name, page.currentRoute()?.params, page.toasts()]).toEqual([
    name,
    params,
    toasts,
  ])
})

it('goes back one screen when a link has opened it', () => {
  // Without parameters there is no page to return to.
  const page = renderScreen(<TwitterOauth {...routeProps('twitterOauth')} />, { route: 'twitterOauth' })
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  expect([page.currentRoute()?.name, page.toasts()]).toEqual(['homeTab', cancelled])
})
