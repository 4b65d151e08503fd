/*
 * Gives the task rows a common frame: texts in the user's language above, the prize and whatever
 * button the caller passes as children below. It decides nothing about the task's state.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Task } from '@/account/user/answers'
import { Text } from '@/components/text/Text'
import { Lang } from '@/core/language/Lang'
import { parseRemoteLang } from '@/core/language/parseRemoteLang'
import { appTheme } from '@/core/theme/appTheme'

type Props = { task: Task; prize?: string; children: ReactNode }

/** A task's name and description, over its prize and its button. */
export const TaskBox = observer(({ task, prize, children }: Props) => {
  const language = Lang.getLang(Lang.language)
  // Kept in a variable because it serves twice, as the visible title and as the label of the group
  // for screen readers.
  const name = parseRemoteLang(task.name, language)
  return (
    <View style={styles.box} role="group" aria-label={name}>
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
      <Text style={styles.subname} numberOfLines={2}>
        {parseRemoteLang(task.subname, language)}
      </Text>
      <View style={styles.foot}>
        <Text style={styles.prize}>{prize}</Text>
        {children}
      </View>
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * The box has a fixed height, and the description takes up what is left, which keeps the foot at
 * the bottom. The prize stretches likewise, so the button stays at the right even without a prize.
 */
const styles = StyleSheet.create({
  box: { gap: 6, height: 135, padding: 16, borderRadius: 10, backgroundColor: colors.headerTitleBg },
  name: { fontSize: guide.fontSize.L, fontWeight: '500' },
  subname: { flex: 1, fontSize: guide.fontSize.S, lineHeight: 17, color: colors.grey8 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  prize: { flex: 1, fontSize: 18, fontWeight: '600', color: colors.yellowLight },
})
