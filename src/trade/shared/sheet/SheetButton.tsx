import { StyleSheet } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

type Props = {
  title: string
  color?: string
  /** Only a grey outline: a choice that is not the current one, or the lesser of two ways. */
  isOutlined?: boolean
  disabled?: boolean
  isSending?: boolean
  onPress: () => void
}

/** A button of a `FooterBar`. Several share its width evenly. */
export function SheetButton({
  title,
  color = colors.rise1,
  isOutlined,
  disabled,
  isSending,
  onPress,
}: Props) {
  return (
    <FlatButton
      title={title}
      type={isOutlined ? 'outline' : 'solid'}
      color={isOutlined ? colors.grey7 : color}
      titleColor={isOutlined ? colors.grey8 : colors.lightText}
      disabledColor={isSending ? color : colors.grey4}
      radius={8}
      containerStyle={styles.box}
      titleStyle={styles.title}
      disabled={disabled}
      loading={isSending}
      onPress={onPress}
    />
  )
}

const styles = StyleSheet.create({
  box: { flex: 3 },
  title: { fontSize: 15, fontWeight: '600' },
})
