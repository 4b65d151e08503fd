import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useRef, useState } from 'react'
import type { Task } from '@/account/user/answers'
import { useScreenFocus } from '@/components/useScreenFocus'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { failureMessage } from '@/core/net/failureMessage'
import { sendMoney } from '@/core/net/sendMoney'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { groupTasks } from './groupTasks'

/** The server's messages for a second check-in on the same day. There is no error code for it. */
const duplicateTexts = ['Duplicate check-in', 'Check-in duplicado', '重复签到']

async function fetchTasks() {
  const session = Core.Launcher.user
  return Store.login && session.user ? session.user.getTaskList() : (await session.getTaskList()).data
}

/** The reward tasks and their actions. The tasks reload whenever the screen gets focus. */
export function useReward() {
  const { user } = Core.Launcher.user
  const [taskList, setTaskList] = useState<Task[] | undefined>(user?.taskList)
  const [hasFailed, setHasFailed] = useState(false)
  const [disabledCheckIn, setDisabledCheckIn] = useState(false)
  const screen = useContext(NavigationContext)
  const isFocused = useScreenFocus()
  const lastTurn = useRef(0)
  const rewardData = groupTasks(taskList ?? [])

  const reload = async () => {
    const turn = ++lastTurn.current
    setHasFailed(false)
    const tasks = await fetchTasks().catch(() => undefined)
    if (turn !== lastTurn.current) return
    if (tasks) setTaskList(tasks)
    else setHasFailed(true)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each user has their own list.
  useEffect(() => {
    if (isFocused) reload()
  }, [isFocused, user])

  const checkIn = useSending(async () => {
    if (!Store.login) return navigator.navigate('loginPage')
    if (!user) return toastMsgShow('Unexpected Error.')
    try {
      await user.postCheckIn()
    } catch (failure) {
      if (duplicateTexts.includes(failureMessage(failure))) setDisabledCheckIn(true)
      return tellFailure(failure)
    }
    setDisabledCheckIn(true)
    user.keepUpdate()
    // A late response must not open a dialog over another screen.
    if (screen && !screen.isFocused()) return
    navigator.navigate('gottenCheckInBonusModal', { task: rewardData.checkInTask[0] })
  })

  const claim = useSending(async ({ userActivityId }: Task) => {
    if (!Store.login || !user || userActivityId === undefined) return
    const showResult = () => {
      user.keepUpdate()
      return reload()
    }
    const { status } = await sendMoney(() => user.takeReward(userActivityId), {
      reload: showResult,
      onRefused: () => {},
    })
    if (status === 'done') await showResult()
  })

  return {
    rewardData,
    isLoaded: !!taskList,
    hasFailed,
    disabledCheckIn,
    reload,
    checkInButtonPress: checkIn.handlePress,
    handleClaim: claim.handlePress,
  }
}
