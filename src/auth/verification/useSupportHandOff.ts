import { reaction } from 'mobx'
import { useWhileShown } from '@/components/useWhileShown'
import { navigator } from '@/navigation/route/navigator'
import { VerificationStore } from './VerificationStore'

/** Opens support when the verification sheet over this screen asks for it. A screen under another stays out. */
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
