import type { User } from '@exchange/Users'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { yiDunImageVerify } from '@/auth/captcha/yiDunImageVerify'
import { VerificationSheet } from '@/auth/verification/VerificationSheet'
import type { ParamsOf, ScreenName, ScreenProps } from '@/navigation/route/routeNames'
import { renderScreen, routeProps } from './renderScreen'
import { sendCode } from './sendCode'
import { answered } from './soon'
import { endApp, startApp, trader } from './startApp'

/** Signs the trader in before each test of the file, and gives the steps that the security screens share. */
export function securityScreens() {
  let app: Awaited<ReturnType<typeof startApp>>
  beforeEach(async () => {
    app = await startApp()
    yiDunImageVerify.setIsNedun(false)
    await app.session.login(trader)
    await answered()
  })
  afterEach(async () => {
    await act(() => endApp(app))
    jest.restoreAllMocks()
  })

  const books = () => app.exchange.users.all[0]!
  const settled = () => act(answered)
  const type = (hint: string | RegExp, text: string) =>
    fireEvent.changeText(screen.getAllByPlaceholderText(hint).at(-1)!, text)
  /** The last of its name: a sheet's button comes after the page's. */
  const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1)!
  const press = (name: string | RegExp) => {
    fireEvent.press(button(name))
    return settled()
  }

  return {
    app: () => app,
    books,
    settled,
    type,
    button,
    press,
    /** Signs the trader in again, while the exchange fails at these paths. */
    async signInWithout(...paths: string[]) {
      app.session.logout()
      await settled()
      for (const path of paths) app.exchange.faults.refuse(path)
      await app.session.login(trader)
      await settled()
    },
    /** Changes the exchange's record of the trader, and updates the app's copy. */
    async setAccount(record: Partial<User>) {
      Object.assign(books(), record)
      await act(() => app.session.user!.keepUpdate())
    },
    async open<Name extends ScreenName>(
      Page: ComponentType<ScreenProps<Name>>,
      route: Name,
      params?: ParamsOf<Name>,
    ) {
      const ui = (
        <>
          <Page {...routeProps(route, params)} />
          <VerificationSheet />
        </>
      )
      const page = renderScreen(ui, { route })
      await settled()
      return { ...page, top: () => page.currentRoute()?.name }
    },
    /** Asks for a code and types the one that reaches the account. */
    async typeCode(account = trader.account) {
      await press('Get code')
      await act(() => sendCode(app.exchange))
      type(/verification code$/, app.exchange.users.codes.last(account) ?? '')
    },
  }
}
