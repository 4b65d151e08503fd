/*
 * Shows a line's colour as a button and lets the user replace it. A press sets the local open
 * flag, which makes the picker visible; a choice goes straight to the parent through onChange, and
 * the new colour returns as a prop. The flag is cleared only when the picker reports that it has
 * closed.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { appTheme } from '@/core/theme/appTheme'
import { ColorPicker } from './ColorPicker'

type Props = { label: string; color: string; onChange: (color: string) => void }

/** The colour of a line; a press opens the palette. */
export function Swatch({ label, color, onChange }: Props) {
  const { t } = useTranslation()
  const [isPicking, setIsPicking] = useState(false)
  // The picker gets this ref to the wrapping view. collapsable={false} matters on Android, where
  // React Native may otherwise drop a view that only does layout, leaving the ref without a native
  // view.
  const box = useRef<View>(null)
  return (
    <View ref={box} collapsable={false}>
      <TouchableOpacity
        style={styles.button}
        accessibilityLabel={`${label} ${t('tradingview.ma.color')}`}
        onPress={() => setIsPicking(true)}
      >
        <View style={[styles.color, { backgroundColor: color }]} />
        <SvgXml xml={Icons.down} width={8} color={colors.grey5} />
      </TouchableOpacity>
      <ColorPicker
        visible={isPicking}
        pickerRef={box}
        onSelect={onChange}
        onClosed={() => setIsPicking(false)}
      />
    </View>
  )
}

/**
 * Swatch uses these constants although they stand below it: it reads them at render, when the
 * module has been evaluated.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.grey1,
  },
  color: {
    width: 16,
    height: 16,
    borderRadius: 3,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey6,
  },
})
