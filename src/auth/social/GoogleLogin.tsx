/*
 * Shows the Google logo as a button whose press starts a Google sign-in and passes the outcome to
 * `callback`. The label is on the touchable and the image is hidden from accessibility.
 */
import { useTranslation } from 'react-i18next'
import { LoginImages } from '@/assets/img/LoginImages'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { useSending } from '@/components/useSending'
import { Screen } from '@/core/theme/Screen'
import { googleLogin, googleLogout, type ProviderCallback } from './providers'

export function GoogleLogin({ size = 30, callback }: { size?: number; callback: ProviderCallback }) {
  const { t } = useTranslation()
  const side = Screen.w(size)
  const { handlePress } = useSending(() => {
    // Has to run before googleLogin, which waits for the sign-out promise stored here and so asks
    // for an account again.
    googleLogout()
    return googleLogin(callback)
  })
  return (
    <TouchableOpacity
      hitSlop={touchTarget(side)}
      accessibilityLabel={t('auth.continueWith', { thirdParty: 'Google' })}
      onPress={() => handlePress()}
    >
      <Image source={LoginImages.google} size={side} contentFit="contain" accessible={false} />
    </TouchableOpacity>
  )
}
