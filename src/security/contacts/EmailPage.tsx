/*
 * Keeps the typed e-mail address and passes it to `ContactForm` as a new snapshot at each render.
 * The form sits inside `ForOneUser`, so that an address typed by one user is gone when the next
 * one signs in.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { SheetField } from '@/auth/SheetField'
import { ForOneUser } from '@/components/ForOneUser'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { ContactForm } from './ContactForm'
import { newEmail } from './newEmail'

/**
 * Counted after trimming: 50 characters are accepted, 51 are not.
 */
const longest = 50

/** Binds an e-mail address to the account, or replaces the bound one. */
export const EmailPage = ({ route }: ScreenProps<'emailPage'>) => (
  <ForOneUser>
    <EmailForm isChange={route.params === true} />
  </ForOneUser>
)

function EmailForm({ isChange }: { isChange: boolean }) {
  const { t } = useTranslation()
  const [emailAddress, setEmailAddress] = useState('')
  // A text that is too long is refused whole and not cut, so the field keeps the last accepted
  // address. Spaces around the address are dropped before it is stored.
  const handleChange = (text: string) => {
    const address = text.trim()
    if (address.length > longest) toastMsgShow(t('user.emailLenLimitWarn'))
    else setEmailAddress(address)
  }
  return (
    <ContactForm contact={newEmail(emailAddress)} isChange={isChange}>
      <SheetField
        title={t('security.email.emailLabel')}
        placeholder={t('security.email.emailPlaceholder')}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        value={emailAddress}
        onChangeText={handleChange}
      />
    </ContactForm>
  )
}
