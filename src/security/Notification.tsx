import dayjs from 'dayjs'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Message } from '@/account/user/answers'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { PagedListView } from '@/components/lists/PagedListView'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { failureMessage } from '@/core/net/failureMessage'
import { appTheme } from '@/core/theme/appTheme'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useOnePage } from './shared/useOnePage'

/** The server sends the oldest first. */
async function loadMessages() {
  const answer = await Core.Launcher.user.user?.getNotifications()
  return [...(answer?.data ?? [])].reverse()
}

function MessageRow({ content, time }: Message) {
  const day = dayjs(time ?? null)
  return (
    <View>
      <View style={styles.row}>
        <Text style={styles.content}>{content}</Text>
        {day.isValid() && <Text style={styles.day}>{day.format('YYYY-MM-DD')}</Text>}
      </View>
      <Divider />
    </View>
  )
}

/** The exchange's messages to the user. */
export function Notification() {
  const { t } = useTranslation()
  const messages = useOnePage(loadMessages, (failure) => toastMsgShow(failureMessage(failure)))
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('notification.title')} />
      <PagedListView
        list={messages}
        canRefresh={false}
        empty={<EmptyBox />}
        renderItem={({ item }) => <MessageRow content={item.content} time={item.time} />}
      />
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  row: { gap: 8, paddingHorizontal: 20, paddingVertical: 16 },
  content: { fontSize: guide.fontSize.M, lineHeight: 20 },
  day: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'], color: colors.grey5 },
})
