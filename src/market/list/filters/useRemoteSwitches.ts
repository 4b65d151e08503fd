import { reaction } from 'mobx'
import { useEffect } from 'react'
import { useLatest } from '@/components/useLatest'
import { RemoteConfig } from '@/core/config/RemoteConfig'

/** Reports whether margin products are enabled: on mount, and again when the remote switches arrive. */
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
