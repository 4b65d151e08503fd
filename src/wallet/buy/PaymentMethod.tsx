import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { PaymentMethod as Method } from '@/account/Payment'
import { FlatButton, Svg, Svgs } from '@/components/uiKit'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FormPage } from '../form/FormPage'
import { fetchCurrencyConfig } from './fetchCurrencyConfig'
import { ProviderRow } from './ProviderRow'

const { buy_selected_icon, buy_unselected_icon } = Svgs.assets

function useMethods(coin: string, fiat: string) {
  const [methods, setMethods] = useState<Method[]>([])
  const { payment } = Core.Launcher.user
  useEffect(() => {
    if (!payment || !fiat) return
    let isWanted = true
    fetchCurrencyConfig(payment, coin, fiat, 'first').then(
      (loaded) => isWanted && setMethods(loaded),
      () => {},
    )
    return () => {
      isWanted = false
      setMethods([])
    }
  }, [payment, coin, fiat])
  return methods
}

/** The providers that sell a coin for a fiat currency, to choose one. */
export const PaymentMethod = observer(({ route }: ScreenProps<'PaymentMethod'>) => {
  const { t } = useTranslation()
  const { coin = 'USDT', fait = '', code, onSelectCode } = route.params ?? {}
  const methods = useMethods(coin, fait)
  const [selected, setSelected] = useState(code)

  const handleConfirm = () => {
    navigator.goBack()
    // A link opens this screen without a purchase under it.
    if (!onSelectCode) navigator.navigate('buyPage', { coin, fait, method: selected })
    else if (selected) onSelectCode(selected)
  }
  return (
    <FormPage
      title={t('assets.buy.paymentMethodTitle')}
      footer={<FlatButton rise title={t('assets.buy.paymentConfirm')} onPress={handleConfirm} />}
    >
      <View role="radiogroup" style={styles.list}>
        {methods.map((method) => (
          <ProviderRow
            key={method.code}
            accessibilityRole="radio"
            aria-checked={method.code === selected}
            method={method}
            coin={coin}
            fiat={fait}
            mark={
              <Svg source={method.code === selected ? buy_selected_icon : buy_unselected_icon} width={15} />
            }
            onPress={() => setSelected(method.code)}
          />
        ))}
      </View>
    </FormPage>
  )
})

const styles = StyleSheet.create({ list: { gap: 15, marginTop: 12 } })
