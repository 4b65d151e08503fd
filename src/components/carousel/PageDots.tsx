import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { touchHeight } from '../press/touchTarget'

const { colors } = appTheme

type Props = {
  count: number
  page: number
  /** The colour of the current page's dot. */
  color?: string
  /** When set, the dots are pressable and further apart. */
  onPress?: (page: number) => void
}

/** A dot for each page of a carousel. A single page shows none but keeps the space. */
export function PageDots({ count, page, color = colors.primary, onPress }: Props) {
  const { t } = useTranslation()
  const pages = Array.from({ length: count > 1 ? count : 0 }, (_, at) => at)
  const dot = (at: number) => (
    <View key={at} style={[styles.dot, { backgroundColor: at === page ? color : colors.grey5 }]} />
  )
  const button = (at: number) => (
    <TouchableOpacity
      key={at}
      style={styles.button}
      accessibilityLabel={t('kit.page', { number: at + 1 })}
      aria-current={at === page}
      hitSlop={touchHeight(22)}
      onPress={() => onPress?.(at)}
    >
      {dot(at)}
    </TouchableOpacity>
  )
  return <View style={styles.row}>{pages.map(onPress ? button : dot)}</View>
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', minHeight: 10 },
  dot: { width: 6, height: 6, margin: 2, borderRadius: 3 },
  button: { padding: 6 },
})
