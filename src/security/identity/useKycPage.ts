import { NavigationContext } from '@react-navigation/native'
import { reaction } from 'mobx'
import { useContext, useEffect, useState } from 'react'
import { Linking } from 'react-native'
import { useLatest } from '@/components/useLatest'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { UnreadableAnswer } from '@/core/net/answers'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { isWebAddress } from '@/platform/isWebAddress'

/** A user who has left the page meanwhile is not taken out of the app. */
async function openIdentitySite(isInFront: () => boolean) {
  if (!userOrLogin()) return
  try {
    const address = await Core.Launcher.user.getKycDomain()
    if (!isWebAddress(address)) throw new UnreadableAnswer()
    if (isInFront()) await Linking.openURL(address)
  } catch (failure) {
    tellFailure(failure)
  }
}

/** The user returns from the site, where they may have submitted their documents. */
const checkOnReturn = () =>
  reaction(
    () => Store.appState,
    (state) => state === 'active' && Core.Launcher.user.user?.checkKYCStatus(),
  )

/** Call it from an observer. `onLeave` is called once, however the user goes back. */
export function useKycPage(onLeave?: () => void) {
  const { user } = Core.Launcher.user
  const isVerified = user?.kycLevel === 3
  const isUnderReview = user?.kycStatus.kyc3Status === 0
  const [hasSubmitted, setHasSubmitted] = useState(false)
  if (isUnderReview && !hasSubmitted) setHasSubmitted(true)

  const latestOnLeave = useLatest(onLeave)
  useEffect(() => () => latestOnLeave.current?.(), [latestOnLeave])
  useEffect(checkOnReturn, [])

  const screen = useContext(NavigationContext)
  const { isSending, handlePress } = useSending(() => openIdentitySite(() => !!screen?.isFocused()))
  return {
    awaited: user?.identity,
    isVerified,
    isUnderReview,
    canSubmit: user?.identity.isKnown !== false && !isVerified && !hasSubmitted,
    isSending,
    handleSubmit: handlePress,
  }
}
