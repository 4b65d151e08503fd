/*
 * Keeps the chosen country and the typed number, and passes both to `ContactForm` as one snapshot.
 * The form sits inside `ForOneUser`, so that a number typed by one user is gone when the next one
 * signs in. The steps after typing are the same as for an e-mail address.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AreaDropdown } from '@/auth/country/AreaDropdown'
import type { CountryChoice } from '@/auth/country/countries'
import { ForOneUser } from '@/components/ForOneUser'
import { Input } from '@/components/inputs/Input'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { ContactForm } from './ContactForm'
import { newPhone } from './newPhone'

/** Until the countries have come. */
const noCountry: CountryChoice = { countryCode: '', countryId: 0 }

/** Binds a phone number to the account, or replaces the bound one. */
export const PhonePage = ({ route }: ScreenProps<'phonePage'>) => (
  <ForOneUser>
    <PhoneForm isChange={route.params === true} />
  </ForOneUser>
)

/**
 * `isChange` is true only for a route parameter of exactly `true`. Other parameters, such as an
 * object, lead to binding.
 */
function PhoneForm({ isChange }: { isChange: boolean }) {
  const { t } = useTranslation()
  // Starts with an empty dialling code, which `AreaDropdown` replaces through `onChange`. A number
  // typed before that is kept, because the two are stored apart.
  const [country, setCountry] = useState(noCountry)
  // Holds digits only: '21 91234-5678' is stored as '21912345678'. Digits after the sixteenth are
  // cut off without a message, unlike an e-mail address, which is refused when it is too long.
  const [phoneNumber, setPhoneNumber] = useState('')
  return (
    <ContactForm contact={newPhone(country, phoneNumber)} isChange={isChange}>
      <View style={styles.field}>
        <Text>{t('security.phone.phoneNumberLabel')}</Text>
        <View style={styles.row}>
          <View style={styles.area}>
            <AreaDropdown onChange={setCountry} />
          </View>
          <Input
            backdrop
            containerStyle={styles.number}
            inputHeight={height}
            inputFontSize={13}
            renderErrorMessage={false}
            placeholder={t('security.phone.phoneNumberPlaceholder')}
            placeholderTextColor={colors.grey5}
            keyboardType="number-pad"
            autoComplete="tel-national"
            value={phoneNumber}
            onChangeText={(text) => setPhoneNumber(text.replace(/\D/g, '').slice(0, 16))}
          />
        </View>
      </View>
    </ContactForm>
  )
}

const { colors, guide } = appTheme
/**
 * Shared by the country box and the input, so that the two stay level within their row.
 */
const height = guide.space.verificationSheetInput
const styles = StyleSheet.create({
  field: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  area: {
    justifyContent: 'center',
    height,
    paddingHorizontal: 10,
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: colors.greyOutline,
  },
  number: { flex: 1 },
})
