/*
 * Shows numbered tips to a user whose code has not arrived. The channel's number ends most
 * translation keys, so channel 2 reads `verifySheet.dialog3_2`, and each key needs a text for both
 * channels. The parent holds the visibility; closing is only reported through `onClose`.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import type { Channel } from './VerificationCall'

type Props = {
  isVisible: boolean
  channel: Channel
  /** Where the code went, masked. */
  account: string
  mentionsSpam?: boolean
  onClose: () => void
}

/** What to try when a code has not come. */
export function CodeHelpDialog({ isVisible, channel, account, mentionsSpam, onClose }: Props) {
  const { t } = useTranslation()
  // Numbers come from the position in this list: with the spam tip the last one is 3, without it
  // 2. The text also serves as the React key, so no two tips may read the same.
  const tips = [
    t(`verifySheet.dialog3_${channel}`, { account }),
    ...(mentionsSpam ? [t('verifySheet.dialog4')] : []),
    t(`verifySheet.dialog5_${channel}`),
  ]
  return (
    <MessageDialog
      isVisible={isVisible}
      source={Svgs.drawer.notification}
      title={t(`verifySheet.dialog1_${channel}`)}
      close={onClose}
      content={
        <View style={styles.lines}>
          <Text style={styles.line}>{t(`verifySheet.dialog2_${channel}`)}</Text>
          {tips.map((tip, at) => (
            <Text key={tip} style={styles.line}>{`${at + 1}.${tip}`}</Text>
          ))}
        </View>
      }
    />
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  lines: { gap: 6, marginBottom: 20 },
  line: { fontSize: guide.fontSize.M, lineHeight: 20, color: colors.grey8 },
})
