/*
 * Lists the providers for one coin and fiat currency as radio buttons and hands the chosen code
 * on. A press on a row changes only local state; the choice takes effect on Confirm. It then goes
 * to the purchase form through its callback, or through new route parameters if no callback was
 * given.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { FlatButton, Svg, Svgs } from '@/components/uiKit'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FormPage } from '../form/FormPage'
import { fetchCurrencyConfig } from './fetchCurrencyConfig'
import { ProviderRow } from './ProviderRow'

const { buy_selected_icon, buy_unselected_icon } = Svgs.assets

/** The providers that sell a coin for a fiat currency, to choose one. */
export const PaymentMethod = observer(({ route }: ScreenProps<'PaymentMethod'>) => {
  const { t } = useTranslation()
  const { coin = 'USDT', fait = '', code, onSelectCode } = route.params ?? {}
  const { payment } = Core.Launcher.user
  // The key, such as "USDT CNY", ties the result to its coin and currency. It is undefined without
  // a payment object or a fiat, and the assertion on payment relies on nothing being loaded then.
  const methods = useLoader(
    (isRepeat) => fetchCurrencyConfig(payment!, coin, fait, 'first', isRepeat),
    payment && fait ? `${coin} ${fait}` : undefined,
  )
  // Starts with the provider the caller already uses, and may be undefined; Confirm then just goes
  // back if a purchase form is waiting.
  const [selected, setSelected] = useState(code)

  // Goes back first in both cases, so that this screen doesn't remain under a purchase form opened
  // from a link.
  const handleConfirm = () => {
    navigator.goBack()
    // A link opens this screen without a purchase under it.
    if (!onSelectCode) navigator.navigate('buyPage', { coin, fait, method: selected })
    else if (selected) onSelectCode(selected)
  }
  // The rows are built before WhenKnown decides whether to show them, so the value may still be
  // undefined here.
  return (
    <FormPage
      title={t('assets.buy.paymentMethodTitle')}
      footer={<FlatButton rise title={t('assets.buy.paymentConfirm')} onPress={handleConfirm} />}
    >
      <WhenKnown loader={methods}>
        <View role="radiogroup" style={styles.list}>
          {methods.value?.map((method) => (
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
      </WhenKnown>
    </FormPage>
  )
})

const styles = StyleSheet.create({ list: { gap: 15, marginTop: 12 } })
