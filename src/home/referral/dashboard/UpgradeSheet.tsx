/*
 * Draws the sheet in which a team member's commission rate is typed and confirmed. The state and
 * the sending live in useUpgrade, whose whole result is passed in; the sheet itself only holds a
 * handle on the input, to deal with the keyboard. The input reports each change to handleRate and
 * gets the text back as its value.
 */
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Input, type InputHandle } from '@/components/inputs/Input'
import { FlatButton } from '@/components/press/FlatButton'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { useUpgrade } from './useUpgrade'

/**
 * Only fills the upper end of the range text. It contains the percent sign, as the lower end does
 * once it is put together below.
 */
const highestRate = '40%'

/**
 * The prop type is derived from the hook, so a field renamed there fails to compile here.
 */
export function UpgradeSheet({ upgrade }: { upgrade: ReturnType<typeof useUpgrade> }) {
  const { t } = useTranslation()
  // Null until the input is mounted, hence the optional calls in closeKeyboard.
  const input = useRef<InputHandle>(null)
  /** A tap beside the sheet closes the keyboard first. */
  const closeKeyboard = () => {
    // Has to be read before the blur, which takes the focus away and would make the answer false.
    const wasOpen = input.current?.isFocused()
    input.current?.blur()
    // True tells the sheet to stay open for this tap. The next tap finds the input without focus,
    // gets false and lets the sheet close.
    return wasOpen
  }
  return (
    <BottomSheet
      title={t('refer.upgrade.title')}
      isVisible={upgrade.isVisible}
      close={upgrade.handleClose}
      getStopClose={closeKeyboard}
      style={styles.sheet}
    >
      <View style={styles.body}>
        <View style={styles.row}>
          <Text style={styles.label}>{t('refer.upgrade.rate')}</Text>
          <Input
            innerRef={input}
            accessibilityLabel={t('refer.upgrade.rate')}
            keyboardType="decimal-pad"
            onFocusfixToEnd
            inputHeight={40}
            inputFontSize={guide.fontSize.M}
            renderErrorMessage={false}
            inputContainerStyle={styles.field}
            style={styles.typed}
            rightIcon={<Text style={styles.percent}>%</Text>}
            value={upgrade.commissionRate}
            onChangeText={upgrade.handleRate}
          />
        </View>
        <Text style={styles.range}>
          {t('refer.upgrade.description', { min: `${upgrade.originCommissionRate}%`, max: highestRate })}
        </Text>
        <FlatButton rise loading={upgrade.isSending} onPress={upgrade.handleConfirm}>
          {t('refer.upgrade.confirm')}
        </FlatButton>
      </View>
    </BottomSheet>
  )
}

/**
 * Also read inside the component, for the input's font size; that works because rendering starts
 * after the module has been evaluated.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  sheet: { height: 248 },
  body: { flex: 1, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  field: { width: 187, paddingHorizontal: 12, borderBottomWidth: 0, backgroundColor: colors.grey4 },
  typed: { textAlign: 'right' },
  percent: { marginLeft: 4, fontSize: guide.fontSize.S },
  range: { flex: 1, marginTop: 8, textAlign: 'right', fontSize: guide.fontSize.S, color: colors.grey5 },
})
