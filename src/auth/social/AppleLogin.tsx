/*
 * Offers the Apple sign-in as a pressable logo that passes the given callback on to appleLogin,
 * wrapped in useSending.
 */
import { useTranslation } from 'react-i18next'
import { Pressable } from '@/components/press/Pressable'
import { touchTarget } from '@/components/press/touchTarget'
import { useSending } from '@/components/useSending'
import { Screen } from '@/core/theme/Screen'
import { AppleLogo } from './AppleLogo'
import { appleLogin, type ProviderCallback } from './providers'

/**
 * One size for the logo and for its hitSlop, so that the touch area follows the drawn picture.
 */
const size = Screen.w(30)

export function AppleLogin({ callback }: { callback: ProviderCallback }) {
  const { t } = useTranslation()
  const { handlePress } = useSending(() => appleLogin(callback))
  return (
    <Pressable
      hitSlop={touchTarget(size)}
      accessibilityLabel={t('auth.continueWith', { thirdParty: 'Apple' })}
      onPress={() => handlePress()}
    >
      <AppleLogo size={size} />
    </Pressable>
  )
}
