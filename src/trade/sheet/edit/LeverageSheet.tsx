import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { type Field, TextInput } from '@/components/inputs/TextInput'
import { Pressable } from '@/components/press/Pressable'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { FieldNote } from '../../shared/form/FieldNote'
import { popupWindow } from '../../shared/popupWindow'
import { EditSheetFrame, type EditSheetProps } from './EditSheetFrame'
import { type LeverageOptions, useLeverageSheet } from './useLeverageSheet'

const { colors } = appTheme

type LeverageSheetProps = EditSheetProps &
  LeverageOptions & {
    label: string
    placeholder?: string
    errMsg?: string
    tip1?: string
    tip2?: string
    /** The largest position value that a leverage allows. Shown at the end of the first tip. */
    getMaxVolume?: (leverage: string) => string
    /** Both are called on Confirm, one after the other; one of them closes the sheet. */
    onChange: (leverage: string, close: () => void) => unknown
    onConfirm?: (close: () => void) => unknown
  }

const OpenSheet = observer((props: LeverageSheetProps) => {
  const { label, tip1 = '', getMaxVolume } = props
  const { t } = useTranslation()
  const form = useLeverageSheet(props)
  const input = useRef<Field>(null)
  const [hasFocus, setHasFocus] = useState(false)

  const stepButton = (step: -1 | 1) => (
    <PressableOpacity
      accessibilityLabel={t(step > 0 ? 'tradeSheet.controls.more' : 'tradeSheet.controls.less')}
      style={styles.step}
      onPress={() => form.handleStep(step)}
      onLongPress={() => form.handleHold(step)}
      onPressOut={form.handleRelease}
    >
      <Icon name={step > 0 ? 'fa-regular fa-plus' : 'fa-regular fa-minus'} color={colors.black} />
    </PressableOpacity>
  )
  return (
    <EditSheetFrame
      {...props}
      disabled={form.disabled}
      onConfirm={(close) => Promise.all([props.onChange(form.leverage, close), props.onConfirm?.(close)])}
      onClosed={() => props.setVisible(false)}
    >
      <View style={[styles.box, hasFocus && styles.focused, form.isExceeded && styles.wrong]}>
        {stepButton(-1)}
        <Pressable
          role="none"
          accessible={false}
          tabIndex={-1}
          style={styles.middle}
          onPress={() => input.current?.focus()}
        >
          <Text style={styles.label}>{label}</Text>
          <TextInput
            innerRef={input}
            accessibilityLabel={label}
            aria-invalid={form.isExceeded}
            value={form.leverage}
            placeholder={props.placeholder}
            placeholderTextColor={colors.grey7}
            maxLength={3}
            keyboardType="number-pad"
            returnKeyType="done"
            style={styles.input}
            onChangeText={form.handleLeverageChange}
            onFocus={() => setHasFocus(true)}
            onBlur={() => setHasFocus(false)}
          />
        </Pressable>
        {stepButton(1)}
      </View>
      {form.isExceeded && <FieldNote isError text={props.errMsg} />}
      <FieldNote text={getMaxVolume ? `${tip1}${getMaxVolume(form.leverage)}\u00a0USDT` : tip1} />
      <FieldNote text={props.tip2} />
    </EditSheetFrame>
  )
})

/** Asks for a whole-number leverage, typed or stepped. */
export const LeverageSheet = (props: LeverageSheetProps) => (props.visible ? <OpenSheet {...props} /> : null)

const styles = StyleSheet.create({
  box: { ...popupWindow.box, flexDirection: 'row', marginBottom: 4 },
  focused: { borderColor: colors.black },
  wrong: { borderColor: colors.fall0 },
  step: { width: 56, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, justifyContent: 'center' },
  label: { fontSize: 10, lineHeight: 13, textAlign: 'center', color: colors.grey8 },
  input: {
    height: 20,
    padding: 0,
    fontSize: 15,
    fontWeight: '500',
    textAlign: 'center',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
})
