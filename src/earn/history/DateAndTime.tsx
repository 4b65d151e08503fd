import { StyleSheet } from 'react-native'
import { Text } from '@/components/uiKit'
import { dateConvertWithFormat } from '@/core/time/dateHelpers'
import { earnStyles } from '../earnStyles'

/** The day over the time, by the device's clock. Both are blank without a time. */
export const DateAndTime = ({ time = null }: { time?: number | null }) => (
  <>
    <Text style={[earnStyles.figure, styles.date]}>{dateConvertWithFormat(time)}</Text>
    <Text style={earnStyles.caption}>{dateConvertWithFormat(time, 'HH:mm')}</Text>
  </>
)

// Fits its column on a narrow phone.
const styles = StyleSheet.create({ date: { fontSize: 13, lineHeight: 18 } })
