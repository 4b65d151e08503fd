/*
 * Draws one entry of the sign-in history: an icon and a name for the kind of device, then the
 * address, the place and the time. The entry of the current session stands out by its colour and
 * an added word.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { LoginRecord } from '@/account/user/answers'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'

/** One sign-in: on what, from where and when. */
export const DeviceRow = observer(({ login }: { login: LoginRecord }) => {
  const { t } = useTranslation()
  const { isCurrent, device, terminal, ip, location, time } = login
  // The web site reports itself as "H5" on every device, and names the browser only on a computer.
  const isComputer = terminal === 'pc' || (terminal === 'H5' && !/^unknown/i.test(device))
  // An 'H5' entry from 'Chrome' is named 'pc', one from 'UNKNOWN browser' stays 'H5', and 'iOS' is
  // kept as it is. An 'H5' entry without a device counts as a computer, because the pattern then
  // tests the text 'undefined'.
  const name = isComputer ? 'pc' : terminal
  // The icon takes this colour in both cases. The name takes it only for the current session and
  // otherwise keeps the default text colour.
  const color = isCurrent ? colors.cyan : colors.grey5
  return (
    <View style={styles.row}>
      <Svg source={Svgs.security[isComputer ? 'pc' : 'mobile']} width={18} fill={color} stroke={color} />
      <View style={styles.lines}>
        <Text style={isCurrent && { color }}>
          {isCurrent ? `${name} (${t('security.home.current')})` : name}
        </Text>
        <Text style={styles.detail}>{ip}</Text>
        <Text style={styles.detail}>{`${location} ${TimeZone.formatTime(Number(time))}`}</Text>
      </View>
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginBottom: 15, paddingHorizontal: 20 },
  lines: { flex: 1, gap: 4 },
  detail: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'], color: colors.grey5 },
})
