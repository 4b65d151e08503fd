/*
 * Shows a sheet with the ways to add a coin: deposit, transfer or purchase. The coin lists of the
 * earn account decide which are offered, and a press merely hands a modal name to the parent,
 * which acts on it. Both parts read the account during an observed render, so rows and height
 * follow when a list arrives.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { BottomSheet } from '@/components/sheetKit'
import { PressableOpacity, Svg, Svgs, Text } from '@/components/uiKit'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { EARN_MODAL_TYPE, type EarnModal } from '../earnConstants'
import { earnStyles } from '../earnStyles'

type Props = { currency: string; visible: boolean; showModal: (name?: EarnModal) => void }

/** An option's name is also the key of its icon and its texts. */
function fundingOptions(currency: string) {
  const { earn } = Core.Launcher.user
  // Without an account or its lists the arrays are empty, and only the transfer is left, which
  // depends on none.
  const { rechargeArray = [], banxaArray = [], c2cArray = [] } = earn?.depositMethodDependencies ?? {}
  const options = [
    { name: 'depositCrypto', modal: EARN_MODAL_TYPE.DEPOSIT, isOffered: rechargeArray.includes(currency) },
    { name: 'transfer', modal: EARN_MODAL_TYPE.NAVIGATE_TRANSFER, isOffered: true },
    {
      name: 'buyCrypto',
      modal: EARN_MODAL_TYPE.BUY_CRYPTO,
      isOffered: [...banxaArray, ...c2cArray].includes(currency),
    },
  ] as const
  const offered = options.filter(({ isOffered }) => isOffered)
  // A spinner row makes sense only if an option is absent and a list that could still bring it is
  // unknown. With all three offered it is left out, even if a list is outstanding.
  const mayGrow = offered.length < options.length && earn?.depositMethods.some(({ isKnown }) => !isKnown)
  return { offered, mayGrow }
}

/** The options for adding a coin to the account. */
export const EarnDetailAddFundsModal = observer(({ currency, visible, showModal }: Props) => {
  const { t } = useTranslation()
  const { offered, mayGrow } = fundingOptions(currency)
  return (
    <BottomSheet
      title={t('earn.addFundsSheet.title')}
      isVisible={visible}
      close={() => showModal()}
      style={{ height: 74 + rowHeight * (offered.length + (mayGrow ? 1 : 0)) }}
    >
      <View style={earnStyles.gutter}>
        {offered.map(({ name, modal }) => (
          <PressableOpacity
            key={name}
            style={[earnStyles.row, styles.option]}
            onPress={() => showModal(modal)}
          >
            <Svg source={Svgs.earn[name]} height={30} stroke={colors.black} />
            <View style={styles.texts}>
              <Text numberOfLines={1}>{t(`earn.addFundsSheet.${name}`)}</Text>
              <Text style={earnStyles.caption} numberOfLines={1}>
                {t(`earn.addFundsSheet.${name}Description`)}
              </Text>
            </View>
            <Icon name="fa-solid fa-chevron-right" size={14} color={colors.yellow} />
          </PressableOpacity>
        ))}
        {mayGrow && <ActivityIndicator style={styles.option} color={colors.grey5} />}
      </View>
    </BottomSheet>
  )
})

/**
 * Options and spinner share this height because the sheet's own height is computed from it: two
 * options and the spinner give 74 + 64 × 3 = 266. A row of another height would no longer fit. The
 * constant may stand below the component, which reads it only when rendering.
 */
const rowHeight = 64
const { colors } = appTheme
const styles = StyleSheet.create({
  option: { gap: 16, height: rowHeight },
  texts: { flex: 1, gap: 3 },
})
