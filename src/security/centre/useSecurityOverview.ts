/*
 * Works out the security level and the rows of the security centre. While the screen is shown it
 * has the identity and the passkeys read again, and it derives the rest from the user and
 * `Biometrics` at each render. What the server has not told yet stays undefined or reads '--', so
 * that nothing wrong is shown meanwhile.
 */
import { useTranslation } from 'react-i18next'
import { Platform } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Biometrics } from '@/auth/Biometrics'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'
import type { SecurityItemProps } from './SecurityItem'
import { securityFactors } from './securityFactors'

const drawings = Svgs.security

/** Call it from an observer. */
export function useSecurityOverview() {
  const { t } = useTranslation()
  const { user } = Core.Launcher.user

  // The results are not used here: they arrive through the user and `Biometrics`, which are read
  // below. The restart makes a newly signed-in user get reads of their own.
  useWhileShown(
    () => {
      user?.checkKYCStatus()
      Biometrics.syncPasskeyList()
    },
    { restartOn: user },
  )

  const factors = securityFactors(user)
  // From 0 to 5. With only a password and an e-mail address it is 2, which gives 40 percent and
  // the text `level2`.
  const met = Object.values(factors).filter(Boolean).length
  const isIdentityKnown = !!user?.identity.isKnown
  // The identity has a record of its own beside the profile. With just one of the two loaded, the
  // missing factors would count as unmet and the rating would come out too low.
  const isRated = isIdentityKnown && !!user?.profile.isKnown
  // The flag becomes the last digit of the text key: `password1` when a password is set and
  // `password0` when not. The identity is excluded because its row has one fixed title.
  const setting = (name: Exclude<keyof typeof factors, 'identity'>) => ({
    title: t(`security.home.${name}${Number(factors[name])}`),
    status: factors[name],
  })

  /** Their names and their pages depend on what the account has. */
  const ownItems: SecurityItemProps[] = [
    {
      ...setting('password'),
      icon: drawings.password,
      onPress: () => navigator.navigate('passwordPage', { edit: factors.password }),
    },
    {
      ...setting('fundPassword'),
      icon: drawings.loginPassword,
      onPress: () => navigator.navigate('fundPage', { edit: factors.fundPassword }),
    },
    {
      ...setting('phone'),
      icon: drawings.phone,
      // `PhonePage` compares this parameter with `true`: a bound number is changed, a missing one
      // is bound for the first time. The e-mail page does the same.
      onPress: () => navigator.navigate('phonePage', factors.phone),
    },
    {
      ...setting('email'),
      icon: drawings.email,
      onPress: () => navigator.navigate('emailPage', factors.email),
    },
  ]
  // These titles don't depend on the account, so the rows can show before anything has loaded. An
  // undefined status only leaves out the mark.
  const otherItems: SecurityItemProps[] = [
    {
      title: t('security.home.kyc'),
      status: isIdentityKnown ? factors.identity : undefined,
      icon: drawings.kyc,
      onPress: () => navigator.navigate('kycPage'),
    },
    {
      title: t('security.home.passkey'),
      status: Biometrics.passkeys.isKnown ? Biometrics.passkeyList.length > 0 : undefined,
      icon: 'fa-light fa-key',
      onPress: () => navigator.navigate('passkeyPage'),
    },
    Platform.OS === 'ios'
      ? {
          title: t('security.home.deleteAccount'),
          icon: drawings.deleteAccount,
          onPress: () => navigator.navigate('deleteAccountPage'),
        }
      : {
          title: t('security.home.thirdParty'),
          icon: drawings.book,
          onPress: () => navigator.navigate('thirdPartyPage'),
        },
  ]

  return {
    /** Undefined while a part of it is unknown. */
    percentage: isRated ? 20 * met : undefined,
    level: `${t('security.home.lvName')} ${isRated ? t(`security.home.level${met}`) : '--'}`,
    profile: user?.profile,
    ownItems,
    otherItems,
  }
}
