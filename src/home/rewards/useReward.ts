import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState } from 'react'
import type { Task } from '@/account/user/answers'
import { useLoader } from '@/components/useLoader'
import { useScreenFocus } from '@/components/useScreenFocus'
import { useSending } from '@/components/useSending'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { failureMessage } from '@/core/net/failureMessage'
import { sendMoney } from '@/core/net/sendMoney'
import { Store } from '@/core/Store'
import { serverDay } from '@/core/time/serverTime'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { groupTasks } from './groupTasks'

/** The server's messages for a second check-in on the same day. There is no error code for it. */
const duplicateTexts = ['Duplicate check-in', 'Check-in duplicado', '重复签到']

async function fetchTasks(isRepeat: boolean) {
  const session = Core.Launcher.user
  // The user's own request shows the loading overlay, which a repeat must not.
  const user = Store.login && !isRepeat && session.user
  return user ? user.getTaskList() : (await session.getTaskList()).data
}

/** The reward tasks and their actions. The tasks reload whenever the screen gets focus. */
export function useReward() {
  const { user } = Core.Launcher.user
  const tasks = useLoader(fetchTasks, Store.shownLoginTurn)
  const taskList = tasks.value ?? user?.taskList
  // Whoever signs in next has a check-in of their own, and so has each day.
  const [checkedIn, setCheckedIn] = useState<{ loginTurn: number; day: string }>()
  const markCheckedIn = () => setCheckedIn({ loginTurn: Store.loginTurn, day: serverDay() })
  const screen = useContext(NavigationContext)
  const isFocused = useScreenFocus()
  const rewardData = groupTasks(taskList ?? [])

  useEffect(() => {
    if (isFocused) tasks.load()
  }, [isFocused, tasks])

  useWhileShown(() => setCheckedIn((mark) => (mark?.day === serverDay() ? mark : undefined)))

  const checkIn = useSending(async () => {
    if (!Store.login) return navigator.navigate('loginPage')
    if (!user) return toastMsgShow('Unexpected Error.')
    const { status } = await sendMoney(() => user.postCheckIn(), {
      reload: () => user.keepUpdate(),
      onRefused(failure) {
        const message = failureMessage(failure)
        if (duplicateTexts.includes(message)) markCheckedIn()
        toastMsgShow(message)
      },
    })
    if (status !== 'done') return
    markCheckedIn()
    user.keepUpdate()
    // A late response must not open a dialog over another screen.
    if (screen && !screen.isFocused()) return
    navigator.navigate('gottenCheckInBonusModal', { task: rewardData.checkInTask[0] })
  })

  const claim = useSending(async ({ userActivityId }: Task) => {
    if (!Store.login || !user || userActivityId === undefined) return
    const showResult = () => {
      user.keepUpdate()
      return tasks.reload()
    }
    const { status } = await sendMoney(() => user.takeReward(userActivityId), {
      reload: showResult,
      onRefused: () => {},
    })
    if (status === 'done') await showResult()
  })

  return {
    rewardData,
    /** The tasks, unless they are there from before. */
    loader: taskList ? undefined : tasks,
    disabledCheckIn: checkedIn?.loginTurn === Store.shownLoginTurn,
    isCheckingIn: checkIn.isSending,
    checkInButtonPress: checkIn.handlePress,
    handleClaim: claim.handlePress,
  }
}
