/*
 * Draws two tiles side by side, one of them marked as chosen, and tells the parent the index of
 * the tile that is pressed. The choice lives in local state that starts from `value`. A press
 * updates that state and then calls `onChange` with the same index, so the marking changes without
 * the parent having to pass anything back.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { LoginImages } from '@/assets/img/LoginImages'
import { Image } from '@/components/pictures/Image'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/**
 * The order matters: a tile's index is the number that `onChange` passes, so the phone must stay
 * at 0 and e-mail at 1.
 */
const tiles = [
  { text: 'user.phone', active: LoginImages.mobileActive, inactive: LoginImages.mobileInactive },
  { text: 'user.email', active: LoginImages.emailActive, inactive: LoginImages.emailInactive },
]

type Props = {
  /** The kind of account to begin with: 0 a phone, 1 an e-mail address. */
  value?: number
  onChange: (kind: number) => void
}

export function PhoneEmail({ value = 0, onChange }: Props) {
  const { t } = useTranslation()
  // `value` is read on the first render only. To move the selection from outside later, the parent
  // has to remount the component, for example with another `key`.
  const [chosen, setChosen] = useState(value)
  const handlePress = (kind: number) => {
    setChosen(kind)
    onChange(kind)
  }
  return (
    <View style={styles.row} accessibilityRole="tablist">
      {tiles.map(({ text, active, inactive }, kind) => {
        const isChosen = kind === chosen
        return (
          <PressableOpacity
            key={text}
            accessibilityRole="tab"
            aria-selected={isChosen}
            style={[styles.tile, isChosen && styles.chosen]}
            onPress={() => handlePress(kind)}
          >
            <Image source={isChosen ? active : inactive} size={28} contentFit="contain" accessible={false} />
            <Text style={[styles.text, isChosen && styles.chosenText]}>{t(text)}</Text>
          </PressableOpacity>
        )
      })}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14 },
  tile: {
    flex: 1,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.background,
    backgroundColor: colors.grey2,
  },
  chosen: { borderColor: colors.black },
  text: { fontSize: guide.fontSize.S, color: colors.grey5 },
  chosenText: { color: colors.black },
})
