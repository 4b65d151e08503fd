import { useTranslation } from 'react-i18next'
import { Options } from '@/components/lists/Options'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { navigator } from '@/navigation/route/navigator'

type Props = {
  visible: boolean
  onClose: () => void
  coin: string
  configName?: string
  /** Whether the coin may go out over its network. */
  withdraw?: boolean
  /** Whether it may go to another user. */
  transfer?: boolean
}

const titleHeight = 49
const rowHeight = 71

/** The withdrawal options for a coin. Render it last in its screen: it slides over its parent view. */
export function WithdrawSheet({ visible, onClose, coin, configName, withdraw, transfer }: Props) {
  const { t } = useTranslation()
  const byNetwork = { key: '1', value: 1, text: t('assets.currency.16'), subText: t('assets.currency.18') }
  const byName = { key: '2', value: 2, text: t('assets.currency.17'), subText: t('assets.currency.19') }
  const list = [...(withdraw ? [byNetwork] : []), ...(transfer ? [byName] : [])]

  const handleChoice = (value: number) => {
    navigator.navigate(value === byNetwork.value ? 'withdrawPage' : 'sendPage', { coin, configName })
    onClose()
  }
  return (
    <BottomSheet
      title={t('assets.currency.6')}
      isVisible={visible}
      close={onClose}
      style={{ height: titleHeight + rowHeight * list.length }}
    >
      <Options isWithdraw data={{ list, showSelected: false, updateValue: handleChoice }} />
    </BottomSheet>
  )
}
