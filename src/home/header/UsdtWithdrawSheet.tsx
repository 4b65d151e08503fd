import { observer } from 'mobx-react-lite'
import { Core } from '@/core/Core'
import { WithdrawSheet } from './WithdrawSheet'

/** The withdraw choice of the shortcuts, which name no coin. */
export const UsdtWithdrawSheet = observer((props: { visible: boolean; onClose: () => void }) => {
  const usdt = Core.Launcher.user.wallet?.toCrypto.find(({ code }) => code === 'USDT')
  return <WithdrawSheet {...props} coin="USDT" withdraw={usdt?.withdrawAble} transfer={usdt?.transferAble} />
})
