/*
 * Shows the dialling code as a button that opens the country list over the screen. useAreaDropdown
 * holds the loaded countries, the choice and the open state; this component only draws them and
 * hands the callbacks to the button and to CountryList. Its props pass straight through to the
 * hook, so the parent learns of a code through onChange alone.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { CountryList } from './CountryList'
import { type AreaDropdownProps, useAreaDropdown } from './useAreaDropdown'

/** The dialling code in front of a phone number. It reports its initial code and every choice. */
export const AreaDropdown = observer((props: AreaDropdownProps) => {
  const { t } = useTranslation()
  // The code is empty while the countries load, so the button then shows a bare plus.
  const { code, countries, isOpen, handleOpen, handleClose, handleChoose } = useAreaDropdown(props)
  return (
    <>
      <PressableOpacity
        style={styles.button}
        accessibilityLabel={`${t('bottomSheet.areaTitle')} +${code}`}
        onPress={handleOpen}
      >
        <Text style={styles.code}>+{code}</Text>
        <Svg source={Svgs.other.down} width={8} height={6} fill={colors.grey5} />
      </PressableOpacity>
      <CountryList isOpen={isOpen} countries={countries} onChoose={handleChoose} onClose={handleClose} />
    </>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minWidth: 56,
    height: 48,
    borderBottomWidth: 1,
    borderBottomColor: colors.greyOutline,
  },
  code: { fontSize: guide.fontSize.M },
})
