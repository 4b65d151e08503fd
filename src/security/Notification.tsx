/*
 * Shows the exchange's messages with the newest on top. useLoader runs loadMessages and keeps the
 * outcome, whose value feeds the list. While the list is empty, WhenKnown stands in its place, so
 * that loading or a failure isn't taken for having no messages.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import type { Message } from '@/account/user/answers'
import type { User } from '@/account/user/User'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'

/** The server sends the oldest first. */
async function loadMessages(user: User | null, isRepeat: boolean) {
  try {
    // Without a user there is no request, and the result is an empty list rather than a failure.
    const answer = await user?.getNotifications(!isRepeat)
    // Copied first, because reverse works in place and would turn the answer's own array around.
    return [...(answer?.data ?? [])].reverse()
  } catch (failure) {
    // Only a first load reports its failure to the user; repeats fail without a toast.
    if (!isRepeat) tellFailure(failure)
    // Thrown on so that the loader learns of the failure too. Otherwise it would see a finished
    // load without a value.
    throw failure
  }
}

/**
 * Keeps no state, which matters because the list's keys are positions: a new message on top moves
 * the content of each row to the next key.
 */
function MessageRow({ content, time }: Message) {
  // dayjs takes undefined as the current time but null as an invalid date. A message without a
  // time therefore shows no day instead of today's.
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
export const Notification = observer(() => {
  const { t } = useTranslation()
  const { user } = Core.Launcher.user
  const messages = useLoader((isRepeat) => loadMessages(user, isRepeat), Store.shownLoginTurn)
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('notification.title')} />
      <FlatList
        data={messages.value}
        keyExtractor={(_, at) => String(at)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <WhenKnown loader={messages}>
            <EmptyBox />
          </WhenKnown>
        }
        renderItem={({ item }) => <MessageRow content={item.content} time={item.time} />}
      />
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * flexGrow on the list's content lets the empty box use the full height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  list: { flexGrow: 1 },
  row: { gap: 8, paddingHorizontal: 20, paddingVertical: 16 },
  content: { fontSize: guide.fontSize.M, lineHeight: 20 },
  day: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'], color: colors.grey5 },
})
