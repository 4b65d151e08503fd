/*
 * Draws an eye that acts as a switch. It holds no state: `isShown` picks the picture and the
 * colour, and the flip is left to `onPress`. The label is the same in both states, so a screen
 * reader learns the state from `aria-checked`.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { touchHeight } from '../press/touchTarget'

const { colors } = appTheme
/**
 * Both the drawn width and the `hitSlop` come from this, so that the touch area follows the icon
 * when it changes.
 */
const size = Screen.w(18)

/** Shows or hides a password. */
export function EyeIcon({ isShown, onPress }: { isShown: boolean; onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      aria-checked={isShown}
      accessibilityLabel={t('kit.showPassword')}
      hitSlop={touchHeight(size)}
      onPress={onPress}
    >
      <View style={{ justifyContent: 'center', paddingHorizontal: Screen.w(20) }}>
        <SvgXml
          xml={isShown ? Icons.eyeOn : Icons.eyeOff}
          width={size}
          color={isShown ? colors.cyan : colors.grey5}
        />
      </View>
    </TouchableOpacity>
  )
}
