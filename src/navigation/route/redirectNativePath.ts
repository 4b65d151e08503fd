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

/** The router imports the market lists and panels from higher layers, so it is installed at start-up. */
export const installRouter = (installed: Redirect) => {
  router = installed
}

export const redirectNativePath: Redirect = async (...link) => router?.(...link)
