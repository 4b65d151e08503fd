/*
 * Shows the three steps of an invitation side by side, with an arrow between neighbours.
 */
import { Fragment } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/**
 * The order is the order on screen, and the caption is also the key, so it must be unique.
 */
const steps = [
  { picture: Icons.referInv, caption: 'refer.inviteFriends' },
  { picture: Icons.referReg, caption: 'refer.friendsRegAndTrade' },
  { picture: Icons.referEarn, caption: 'refer.getCommission' },
]

/**
 * An arrow goes before each step but the first, so three steps get two. The Fragment carries the
 * key and adds no view, which leaves arrows and steps as direct children of the row.
 */
export function ReferSteps() {
  const { t } = useTranslation()
  return (
    <View style={styles.steps}>
      {steps.map(({ picture, caption }, at) => (
        <Fragment key={caption}>
          {at > 0 && <SvgXml xml={Icons.referArrow} width={9} height={52} />}
          <View style={styles.step}>
            <SvgXml xml={picture} height={52} />
            <Text style={styles.caption}>{t(caption)}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  steps: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: 2 },
  caption: { textAlign: 'center', fontSize: guide.fontSize.XS10, color: colors.grey5 },
})
