/*
 * Builds the form for a new e-mail address or phone number around the field that the page passes
 * in. The state and the steps live in `useContactForm`, and what differs between the two kinds
 * comes from `contact`, so this component only connects them to the fields, the confirm button and
 * the help dialog.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { SheetField } from '@/auth/SheetField'
import { CodeHelpDialog } from '@/auth/verification/CodeHelpDialog'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { FormFrame } from '../shared/FormFrame'
import type { NewContact } from './NewContact'
import { useContactForm } from './useContactForm'

type Props = {
  /**
   * The pages build a new one at each render, so this prop is how typed text reaches the hook.
   */
  contact: NewContact
  /**
   * True to replace a bound address, false to bind one.
   */
  isChange: boolean
  /** The field for the new address. */
  children: ReactNode
}

/** What the e-mail page and the phone page share. */
export const ContactForm = observer(({ contact, isChange, children }: Props) => {
  const { t } = useTranslation()
  const form = useContactForm(contact, isChange)
  // The fields wait for `form.awaited`, while the frame and the help dialog stand outside
  // `WhenKnown`. The button that requests a code is disabled as long as the address is empty.
  return (
    <FormFrame
      title={form.title}
      isDisabled={form.isDisabled}
      isSending={form.isSending}
      onConfirm={form.handleConfirm}
    >
      <WhenKnown loader={form.awaited}>
        {children}
        {form.hasAddress && (
          <SheetField
            type="code"
            title={t('verifySheet.1')}
            link={{ text: t('verifySheet.2'), onPress: form.handleHelp }}
            placeholder={t(`security.${contact.kind}.verifyCode`)}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            value={form.verifyCode}
            codeProps={{ disabled: !contact.address }}
            onChangeText={form.handleCode}
            onGetCode={form.handleGetCode}
          />
        )}
      </WhenKnown>
      <CodeHelpDialog
        isVisible={form.isHelpShown}
        channel={contact.channel}
        account={contact.masked}
        mentionsSpam={contact.kind === 'email'}
        onClose={form.handleHelpClose}
      />
    </FormFrame>
  )
})
