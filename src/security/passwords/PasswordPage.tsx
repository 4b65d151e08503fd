/*
 * Shows the two fields for a new login password in a `FormFrame`, with a note above the button.
 * `usePasswordPage` owns the values, their checks and the request.
 */
import { useTranslation } from 'react-i18next'
import { SheetField } from '@/auth/SheetField'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FormFrame } from '../shared/FormFrame'
import { Note } from '../shared/Note'
import { usePasswordPage } from './usePasswordPage'

/** Creates or changes the login password. */
export function PasswordPage({ route }: ScreenProps<'passwordPage'>) {
  const { t } = useTranslation()
  // The params may be absent, as for a first password; `edit` is then undefined and the hook's
  // default makes it false.
  const page = usePasswordPage(route.params?.edit)
  return (
    <FormFrame
      title={page.title}
      footer={<Note>{t('security.fund.desc')}</Note>}
      isDisabled={!page.isValid}
      isSending={page.isSending}
      onConfirm={page.handleConfirm}
    >
      <SheetField
        {...page.firstField}
        title={t('security.password.newPasswordTitle')}
        placeholder={t('security.password.newPassword')}
      />
      <SheetField
        {...page.secondField}
        title={t('security.password.confirmPasswordTitle')}
        placeholder={t('security.password.cfmPassword')}
      />
    </FormFrame>
  )
}
