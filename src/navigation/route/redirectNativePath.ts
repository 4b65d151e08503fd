import type { navigator } from './navigator'

/**
 * Opens the screen that a path of the server names, if the user may see it. `images` and `btnLinks` hold a text for
 * each language, joined by ";".
 */
export type Redirect = (
  navigate: typeof navigator.navigate,
  path?: string,
  images?: string,
  btnText?: string,
  btnLinks?: string,
) => Promise<void>

let router: Redirect | undefined

/** The router knows the market lists and panels, which stand above; the frame puts it in place when it is made. */
export const installRouter = (installed: Redirect) => {
  router = installed
}

export const redirectNativePath: Redirect = async (...link) => router?.(...link)
