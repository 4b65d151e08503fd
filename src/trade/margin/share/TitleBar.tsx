/*
 * Lays out the top line of the shared picture: the avatar, the user's name over a formatted time,
 * and the logo. It observes the stores it reads, so a login or a changed name redraws it.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { HomeIcons } from '@/assets/HomeIcons'
import { Avatar } from '@/components/pictures/Avatar'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'

const { colors } = appTheme

/** Who made the trade, when it ended, and where. */
export const TitleBar = observer(({ time }: { time: number }) => {
  const { t } = useTranslation()
  // A logged-in user whose data is not there yet gives undefined, so the name stays empty rather
  // than asking for a login.
  return (
    <View style={styles.bar}>
      <Avatar size={30} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {Store.login ? Core.Launcher.user.user?.username : t('header.loginRegister')}
        </Text>
        <Text style={styles.time}>{TimeZone.formatTime(time)}</Text>
      </View>
      <SvgXml xml={HomeIcons.yavroWhiteIcon} width={40} height={20.9} fill={colors.black} />
    </View>
  )
})

/**
 * The words take the width that the avatar and the logo leave, so a long name is cut to one line
 * instead of pushing the logo out.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
  time: { fontSize: 11, lineHeight: 15, color: colors.grey8 },
})
