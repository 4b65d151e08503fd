import { act, configure, fireEvent, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Captchas } from '@/auth/captcha/Captchas'
import { VerificationSheet } from '@/auth/verification/VerificationSheet'
import { LoadingOverlay } from '@/core/app/LoadingOverlay'
import type { ScreenName } from '@/navigation/route/routeNames'
import { renderScreen } from '../renderScreen'
import { answered } from '../soon'

// Finding out what is hidden takes most of a query's time, and closed sheets and dialogs render nothing.
configure({ defaultIncludeHiddenElements: true })

/** Longer than every slide, delayed reload and delayed toast, and shorter than the polls. */
const aWhile = 2000

export const settle = () => act(answered)

/** Advances the fake clock, and waits for the responses to all requests that this starts. */
export async function wait() {
  await settle()
  await act(() => jest.advanceTimersByTimeAsync(aWhile))
  await settle()
}

/** Renders a screen with the overlays that cover it in the app. */
export async function show(route: ScreenName, ui: ReactElement) {
  renderScreen(
    <>
      {ui}
      <LoadingOverlay />
      <Captchas />
      <VerificationSheet />
    </>,
    { route },
  )
  await settle()
}

/** The last button of that name: the topmost view is rendered last. */
export const buttonNamed = (name: string | RegExp) => screen.queryAllByRole('button', { name }).at(-1)

export const fieldNamed = (label: string) =>
  screen.getAllByLabelText(label).find(({ type }) => String(type) === 'TextInput')!

export const shownTexts = () =>
  screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''))

export async function press(name: string | RegExp) {
  const button = buttonNamed(name)
  if (!button) throw new Error(`The screen has no button "${name}"`)
  await act(async () => void fireEvent.press(button))
}
