/*
 * Turns the server's flat task list into the three groups of the reward page: filter, mark the
 * surprises, sort, then split.
 */
import dayjs from 'dayjs'
import type { Task } from '@/account/user/answers'
import { edition } from '@/platform/edition'

export type ListedTask = Task & { hidePrize: boolean }

const checkInType = 5
const newUserCategory = 2
const surpriseTasks = ['949981177585221632', '952627868801466368']

/**
 * A missing time becomes NaN, which fails each comparison, so such a task is not offered.
 */
const timeOf = (time: Task['createTime']) => dayjs(time ?? Number.NaN).valueOf()

function isOffered({ createTime, expireTime, platform, isVisible }: Task, now: number) {
  const isRunning = timeOf(createTime) <= now && now <= timeOf(expireTime)
  // The parts are compared whole and untrimmed: 'web, android' holds ' android', not 'android'.
  return isVisible && isRunning && platform.split(',').includes(edition.taskTag)
}

/** The tasks on offer here and now, by kind; the claimed ones first, then those to be claimed. */
export function groupTasks(tasks: Task[], now = Date.now()) {
  // Filter and map build a new array, so the sort leaves the caller's list alone.
  const listed: ListedTask[] = tasks
    .filter((task) => isOffered(task, now))
    .map((task) => ({ ...task, hidePrize: surpriseTasks.includes(task.id) }))
    .sort((a, b) => b.status - a.status)
  const others = listed.filter(({ type }) => type !== checkInType)
  return {
    checkInTask: listed.filter(({ type }) => type === checkInType),
    newUserTask: others.filter(({ category }) => category === newUserCategory),
    advancedTask: others.filter(({ category }) => category !== newUserCategory),
  }
}
