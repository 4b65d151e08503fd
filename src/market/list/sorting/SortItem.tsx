import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { type SortState, SortView } from './SortView'

type Props = SortState & {
  sortId: number
  title: string
  onSortItemPress?: (sortId: number, ascDesc: number) => void
  onSortButtonPress?: (sortId: number, direction: number) => void
  /** Without arrows the title is only a label. */
  hasArrows?: boolean
  itemStyle?: StyleProp<ViewStyle>
  /** The first replaces the row's style, the second extends it. */
  innerWrapStyle?: StyleProp<ViewStyle>
  extraInnerWrapStyle?: StyleProp<ViewStyle>
  /** The first replaces the title's style, the second extends it. */
  textStyle?: StyleProp<TextStyle>
  extraTextStyle?: StyleProp<TextStyle>
}

/** The heads of the lists are low, and have neighbours on every side: touches reach to the middle between them. */
const roomAround = { top: 10, bottom: 10, left: 2, right: 2 }

/** A column's title by which a list can be sorted. */
export function SortItem({ title, onSortItemPress, onSortButtonPress, hasArrows = true, ...props }: Props) {
  const { sortId, sortBy, ascDesc } = props
  return (
    <View style={[props.innerWrapStyle ?? [styles.row, props.extraInnerWrapStyle], props.itemStyle]}>
      <PressableOpacity hitSlop={roomAround} onPress={() => onSortItemPress?.(sortId, ascDesc)}>
        <Text style={props.textStyle ?? [styles.title, props.extraTextStyle]}>{title}</Text>
      </PressableOpacity>
      {hasArrows && (
        <SortView
          sortBy={sortBy}
          ascDesc={ascDesc}
          sortId={sortId}
          title={title}
          onSortButtonPress={onSortButtonPress}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { fontSize: appTheme.guide.fontSize.S, color: appTheme.colors.grey5 },
})
