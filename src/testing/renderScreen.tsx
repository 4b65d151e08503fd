import { render } from '@testing-library/react-native'
import i18next from 'i18next'
import type { ReactElement, ReactNode } from 'react'
import Toast from 'react-native-toast-message'
import { initI18n } from '@/core/language/initI18n'
import { PageView } from '@/core/PageView'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { containerRef } from '@/navigation/route/navigator'
import type { ParamsOf, ScreenName, ScreenProps } from '@/navigation/route/routeNames'
import { TestFrame } from './TestFrame'

type Options<Name extends ScreenName> = { route?: Name; params?: ParamsOf<Name> }

/** The props that the stack gives a screen. */
export const routeProps = <Name extends ScreenName>(
  name: Name,
  params?: ParamsOf<Name>,
): ScreenProps<Name> => ({ route: { key: name, name, params } })

/** Renders a screen or a part of one as the app would: with its texts, navigation, sheets and toasts. */
export function renderScreen<Name extends ScreenName>(
  ui: ReactElement,
  { route, params }: Options<Name> = {},
) {
  // English is in the bundle, so the texts are there before this returns.
  if (!i18next.isInitialized) initI18n('en-US')
  if (route) PageView.setPage(route)
  // What the last screen has told is read by now.
  toastMsgShow('')
  const show = jest.spyOn(Toast, 'show')
  show.mockClear()
  const wrapper = ({ children }: { children: ReactNode }) => (
    <TestFrame route={route ?? 'homeTab'} params={params}>
      {children}
    </TestFrame>
  )
  return {
    ...render(ui, { wrapper }),
    /** The texts of the toasts so far, the newest last. */
    toasts: () => show.mock.calls.map(([{ text1 }]) => text1),
    /** Name and parameters of the route on top. */
    currentRoute: () => containerRef.getCurrentRoute(),
  }
}
