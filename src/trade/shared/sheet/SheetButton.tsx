import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Icon, type IconName } from '@/assets/Icon'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

type Props = {
  title: string
  /** Shown before the title. */
  icon?: IconName
  color?: string
  /** Of several choices, whether this is the one that holds. */
  isChosen?: boolean
  /** Only a grey outline: an unselected choice, or a secondary action. */
  isOutlined?: boolean
  disabled?: boolean
  isSending?: boolean
  /** For an order's button, which goes on resting for a moment after the answer. */
  isAwaiting?: boolean
  onPress: () => void
}

/** A button of a `FooterBar`. Several share its width evenly. */
export const SheetButton = observer(
  ({
    title,
    icon,
    color = colors.rise1,
    isChosen,
    isOutlined,
    disabled,
    isSending,
    isAwaiting,
    onPress,
  }: Props) => {
    const titleColor = isOutlined ? colors.grey8 : colors.lightText
    return (
      <FlatButton
        title={title}
        type={isOutlined ? 'outline' : 'solid'}
        color={isOutlined ? colors.grey7 : color}
        accessibilityLabel={title}
        aria-selected={isChosen}
        titleColor={titleColor}
        disabledColor={isSending ? color : colors.grey4}
        radius={8}
        containerStyle={styles.box}
        titleStyle={styles.title}
        disabled={disabled}
        loading={isSending}
        isAwaiting={isAwaiting}
        onPress={onPress}
      >
        {icon && (
          <>
            <Icon name={icon} size={14} color={titleColor} />
            <Text style={[styles.title, styles.afterIcon, { color: titleColor }]}>{title}</Text>
          </>
        )}
      </FlatButton>
    )
  },
)

const styles = StyleSheet.create({
  box: { flex: 3 },
  afterIcon: { marginLeft: 6 },
  title: { fontSize: 15, fontWeight: '600' },
})
