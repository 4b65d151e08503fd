import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { SettingsBody } from './SettingsBody'
import { useTradeSettings } from './useTradeSettings'

/** What an order sheet shows in place of its form while the settings are open. */
export const TradeSettingsSheet = observer(() => {
  const { t } = useTranslation()
  const { page, user, panel, handleClose } = useTradeSettings()
  return (
    <>
      <SheetHeader onClose={handleClose}>
        <TouchableOpacity hitSlop={touchHeight(20)} onPress={handleClose}>
          <Text style={styles.title}>{t('tradeSheet.perpetual.tradeSettings')}</Text>
        </TouchableOpacity>
      </SheetHeader>
      {page && user && (
        <WhenKnown loader={user.settings}>
          <SettingsBody key={page.linkText} page={page} user={user} panel={panel} />
        </WhenKnown>
      )}
    </>
  )
})

const styles = StyleSheet.create({ title: { fontSize: 16, fontWeight: '600' } })
