/*
 * Lists the phone and the identity check in a bottom sheet, each with its current state, and sends
 * the user to the page for whichever is open. The states come from `useVerified` through the
 * props, so the sheet reads nothing itself and follows the caller's values.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { BottomSheet } from '@/components/sheetKit'
import { Svgs, Text } from '@/components/uiKit'
import { navigator } from '@/navigation/route/navigator'
import { walletStyles } from '../../walletStyles'
import type { useVerified } from '../useVerified'
import { Option } from './Option'

/**
 * Tied to the return type of `useVerified`, so a field renamed there fails to compile here. The
 * import is type-only and does not run the hook.
 */
type Props = ReturnType<typeof useVerified> & { visible: boolean; onClose: () => void }

/** What the user still has to do before buying through ChipPay. */
export function RequirementsSheet({ visible, onClose, ...verified }: Props) {
  const { t } = useTranslation()
  return (
    <BottomSheet
      title={t('assets.buy.chippayVerificationTitle')}
      isVisible={visible}
      close={onClose}
      style={styles.sheet}
    >
      <Requirements {...verified} />
    </BottomSheet>
  )
}

/**
 * An identity check under review arrives as both accepted and pending, so its line shows the
 * pending text and can't be pressed. `fetchCerified` goes along to the KYC page, which can use it
 * to read the user's state again.
 */
function Requirements({ fetchCerified, ...verified }: ReturnType<typeof useVerified>) {
  const { t } = useTranslation()
  return (
    <View style={styles.content}>
      <Text style={[walletStyles.label, styles.text]}>{t('assets.buy.chippayVerificationContent')}</Text>
      <Option
        iconSource={Svgs.security.phone}
        iconSize={18}
        text={t('assets.buy.chippayVerificationPhone')}
        status={verified.isPhoneBound}
        onPress={() => navigator.navigate('phonePage', false)}
      />
      <Option
        iconSource={Svgs.security.kyc}
        iconSize={20}
        text="KYC"
        status={verified.isIdentityAccepted}
        pending={verified.isIdentityPending}
        onPress={() => navigator.navigate('kycPage', { fetchCerified })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { height: 350 },
  content: { padding: 20 },
  text: { marginBottom: 12, lineHeight: 20 },
})
