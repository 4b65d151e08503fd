/*
 * Renders the rows of an OptionData and hands a press to `choose`, which passes the value on
 * before closing. No selection is kept here: each row's value is compared with `data.selected`.
 */
import { observer } from 'mobx-react-lite'
import { FlatList, type StyleProp, type ViewStyle } from 'react-native'
import { Option } from './Option'
import { choose, isSelected, type OptionData } from './OptionData'

type Props = {
  /**
   * Also passed as `extraData`, so that a new selection redraws the rows.
   */
  data: OptionData
  onClose?: () => void
  isWithdraw?: boolean
  style?: StyleProp<ViewStyle>
}

/** A single-choice list for a sheet. */
export const Options = observer(({ data, onClose, isWithdraw = false, style }: Props) => (
  <FlatList
    data={data.list}
    extraData={data}
    keyExtractor={({ key }) => key}
    showsVerticalScrollIndicator={false}
    style={style}
    renderItem={({ item: { value, text, subText } }) => (
      <Option
        text={text}
        subText={subText}
        isSelected={isSelected(data, value)}
        isWithdraw={isWithdraw}
        onPress={() => choose(data, value, onClose)}
      />
    )}
  />
))
