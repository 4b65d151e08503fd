import * as SplashScreen from 'expo-splash-screen'

const quietly = (work: Promise<unknown>) =>
  work.then(
    () => {},
    () => {},
  )

/** The picture that the phone shows while the app starts. */
export const splashScreen = {
  /** Keeps it until `hide`. */
  hold: () => quietly(SplashScreen.preventAutoHideAsync()),
  hide: () => quietly(SplashScreen.hideAsync()),
}
