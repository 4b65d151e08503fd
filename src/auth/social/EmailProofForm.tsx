/*
 * Renders the form for both e-mail sheets of a social sign-in, with the EmailProof object as the
 * source of its values. The link sheet shows an editable address above the code, and the verify
 * sheet shows the code alone. Typing and code requests go to the proof directly, whereas
 * confirming goes to the parent's onSubmit.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { SheetField } from '../SheetField'
import type { EmailProof } from './EmailProof'
import { ThirdParty } from './ThirdParty'

/**
 * The parent supplies the subtitle and the submit action, so the form needs to know the sheet just
 * to decide on the address field.
 */
type Props = { proof: EmailProof; subTitle: string; onSubmit: () => void }

export const EmailProofForm = observer(({ proof, subTitle, onSubmit }: Props) => {
  const { t } = useTranslation()
  // The error line under the code also carries the proof's message about a code that went to
  // another address. The confirm button checks merely that both values are filled; the address is
  // compared in the proof's submit.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <Text style={styles.subTitle}>{subTitle}</Text>
      {proof.sheet === 'link' && (
        <SheetField
          title={t('user.third.emailLabel')}
          placeholder={t('user.third.emailPlaceholder')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          value={proof.email}
          onChangeText={(text) => proof.setEmail(text.trim())}
        />
      )}
      <SheetField
        // A new address needs a new code, so the countdown restarts.
        key={proof.email}
        type="code"
        title={t('user.third.emailVerificationCodeLabel')}
        link={{ text: t('verifySheet.2'), onPress: () => ThirdParty.setIsShowEmailVerify(true) }}
        placeholder={t('user.third.emailVerificationCodePlaceholder')}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={proof.verify}
        errorMessage={proof.errMsg}
        codeProps={{ disabled: !proof.email, activeOpacity: 0.5 }}
        onChangeText={proof.setVerify}
        onGetCode={proof.handleCode}
      />
      <FlatButton rise disabled={!proof.email || !proof.verify} loading={proof.isSending} onPress={onSubmit}>
        {t('app.confirm')}
      </FlatButton>
    </ScrollView>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  form: { gap: 16, paddingHorizontal: 20, paddingVertical: 16 },
  subTitle: { fontSize: guide.fontSize.S, lineHeight: 17, color: colors.grey8 },
})
