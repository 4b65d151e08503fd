/*
 * Gives FlatButton the small outlined look of the reward tasks. A finished task's button is
 * disabled and loses its outline, so it reads as a label; isSending shows as loading.
 */
import { FlatButton } from '@/components/press/FlatButton'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

type Props = {
  title: string
  isAccented?: boolean
  isFinished?: boolean
  isSending?: boolean
  onPress: () => void
}

export const TaskButton = ({ title, isAccented, isFinished, isSending, onPress }: Props) => (
  <FlatButton
    type="outline"
    title={title}
    width={110}
    height={30}
    fontSize={guide.fontSize.S}
    color={isAccented ? colors.cyan : colors.black}
    outlineWidth={isFinished ? 0 : 1}
    disabled={isFinished}
    loading={isSending}
    disabledColor={colors.grey3}
    onPress={onPress}
  />
)
