import * as Orientation from 'expo-screen-orientation'

const lock = (to: Orientation.OrientationLock) =>
  // Desktop browsers refuse; there the window keeps the shape it has.
  Orientation.lockAsync(to).catch(() => {})

export const orientation = {
  lockPortrait: () => lock(Orientation.OrientationLock.PORTRAIT_UP),
  lockLandscape: () => lock(Orientation.OrientationLock.LANDSCAPE),
}
