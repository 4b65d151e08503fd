/*
 * Offers two choices in a bottom sheet and hides the route's menu while the sheet is visible. The
 * parent owns the visibility: a choice first asks it to close the sheet and then calls the handler
 * for that option.
 */
import { useContext, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Options } from '@/components/lists/Options'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { RouteContext } from '@/navigation/route/RouteContext'

type Props = { isVisible: boolean; onClose: () => void; onSwiftBuy: () => void; onC2c: () => void }

/** The two ways to buy coins: from a payment provider or from another user. */
export function QuickBuySheet({ isVisible, onClose, onSwiftBuy, onC2c }: Props) {
  const { t } = useTranslation()
  const { setShowMenu } = useContext(RouteContext)
  // The cleanup runs both when the sheet is hidden and when it unmounts while visible, so the menu
  // comes back in either case. A sheet that was never visible doesn't touch the menu.
  useEffect(() => {
    if (!isVisible) return
    setShowMenu(false)
    return () => setShowMenu(true)
  }, [isVisible, setShowMenu])

  const swift = { key: '1', value: 1, text: t('assets.spot.quickBuy'), subText: t('assets.spot.quickBuySub') }
  const c2c = { key: '2', value: 2, text: t('assets.spot.c2c'), subText: t('assets.spot.c2cSub') }
  const handleChoice = (value: number) => {
    onClose()
    // Value 1 leads to onSwiftBuy; the only other entry, value 2, falls through to onC2c.
    if (value === swift.value) onSwiftBuy()
    else onC2c()
  }
  return (
    <BottomSheet
      title={t('assets.spot.quickBuyTitle')}
      isVisible={isVisible}
      close={onClose}
      style={styles.sheet}
    >
      <Options isWithdraw data={{ list: [swift, c2c], showSelected: false, updateValue: handleChoice }} />
    </BottomSheet>
  )
}

const styles = StyleSheet.create({ sheet: { height: 191 } })
