import * as Orientation from 'expo-screen-orientation'

const lock = (to: Orientation.OrientationLock) =>
  // Desktop browsers refuse; there the window keeps the shape it has.
  Orientation.lockAsync(to).catch(() => {})

export const orientation = {
  lockPortrait: () => lock(Orientation.OrientationLock.PORTRAIT_UP),
  /** Reports on every rotation whether the device is in portrait. Returns an unsubscribe function. */
  onChange(report: (isPortrait: boolean) => void): () => void {
    const listening = Orientation.addOrientationChangeListener(({ orientationInfo }) =>
      report(orientationInfo.orientation === Orientation.Orientation.PORTRAIT_UP),
    )
    return () => listening.remove()
  },
  lockLandscape: () => lock(Orientation.OrientationLock.LANDSCAPE),
}
