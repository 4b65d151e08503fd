import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { AreaDropdown } from './country/AreaDropdown'
import type { CountryChoice } from './country/countries'
import { FormField } from './FormField'

const longestEmail = 50

type Props = {
  isPhone: boolean
  countryCode: number | string
  mobile: string
  email: string
  onCountry: (choice: CountryChoice) => void
  onMobile: (mobile: string) => void
  onEmail: (email: string) => void
}

/** A phone number behind its dialling code, or an e-mail address. */
export function AccountField({ isPhone, countryCode, mobile, email, onCountry, onMobile, onEmail }: Props) {
  const { t } = useTranslation()
  const handleEmail = (text: string) => {
    // A phone's keyboard puts a blank after an address that it suggests.
    const address = text.trim()
    if (address.length > longestEmail) toastMsgShow(t('user.emailLenLimitWarn'))
    else onEmail(address)
  }
  return (
    <>
      {/* Hidden, not unmounted, so that the chosen dialling code survives a switch to e-mail and back. */}
      <View style={[styles.phone, !isPhone && styles.hidden]}>
        <AreaDropdown countryCode={countryCode} onChange={onCountry} />
        <FormField
          containerStyle={styles.number}
          placeholder={t('user.phoneHint')}
          keyboardType="number-pad"
          autoComplete="tel-national"
          value={mobile}
          // Not by `maxLength`: a pasted number would lose digits for its blanks and brackets.
          onChangeText={(text) => onMobile(text.replace(/\D/g, '').slice(0, 15))}
        />
      </View>
      {!isPhone && (
        <FormField
          placeholder={t('user.emailHint')}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          autoCorrect={false}
          // One more than allowed, so that a too long address can be detected.
          maxLength={longestEmail + 1}
          value={email}
          onChangeText={handleEmail}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  phone: { flexDirection: 'row', gap: 12 },
  hidden: { display: 'none' },
  number: { flex: 1 },
})
