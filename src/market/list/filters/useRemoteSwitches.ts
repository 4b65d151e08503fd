import { reaction } from 'mobx'
import { useEffect } from 'react'
import { useLatest } from '@/components/useLatest'
import { RemoteConfig } from '@/core/config/RemoteConfig'

/** Tells a tab bar, at first and when the remote switches arrive, whether there are margin products. */
export function useRemoteSwitches(onKnown: (isMarginOn: boolean) => void) {
  const handler = useLatest(onKnown)
  useEffect(
    () =>
      reaction(
        () => RemoteConfig.isRemoteConfigFetchDone,
        (isDone) => handler.current(isDone && RemoteConfig.marginEnable),
        { fireImmediately: true },
      ),
    [handler],
  )
}
