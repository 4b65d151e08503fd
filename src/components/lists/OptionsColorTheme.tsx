import { observer } from 'mobx-react-lite'
import { FlatList } from 'react-native'
import { OptionColorTheme } from './OptionColorTheme'
import { choose, isSelected, type OptionData } from './OptionData'

/** The list of colour schemes. */
export const OptionsColorTheme = observer(({ data, onClose }: { data: OptionData; onClose?: () => void }) => (
  <FlatList
    data={data.list}
    extraData={data}
    keyExtractor={({ key }) => key}
    showsVerticalScrollIndicator={false}
    renderItem={({ item: { value, text } }) => (
      <OptionColorTheme
        value={String(value)}
        text={text}
        isSelected={isSelected(data, value)}
        onPress={() => choose(data, value, onClose)}
      />
    )}
  />
))
