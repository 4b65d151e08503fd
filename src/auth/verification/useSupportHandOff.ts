import { reaction } from 'mobx'
import { useWhileShown } from '@/components/useWhileShown'
import { navigator } from '@/navigation/route/navigator'
import { VerificationStore } from './VerificationStore'

/** Opens support when the verification sheet asks for it. Only the focused screen responds. */
export function useSupportHandOff() {
  useWhileShown(() =>
    reaction(
      () => VerificationStore.isNeedGotoContractUs,
      (isWanted) => {
        if (!isWanted) return
        VerificationStore.setIsNeedGotoContractUs(false)
        navigator.navigate('supportPage')
      },
      { fireImmediately: true },
    ),
  )
}
