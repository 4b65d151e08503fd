/*
 * Checks which tasks groupTasks lists, and in what order and group, at a fixed moment instead of
 * the real clock.
 */
import { task } from '@/account/user/answers'
import { check } from '@/core/net/answers'
import { groupTasks } from './groupTasks'

const now = Date.parse('2026-05-01T12:00:00Z')
/**
 * Starts and expires at exactly now, and is still listed, since both ends of the period count.
 */
const usual = {
  id: '1',
  category: 2,
  platform: 'android,ios',
  isVisible: true,
  createTime: now,
  expireTime: now,
}
/**
 * Each change passes through the check of server answers first, so the cases may use raw forms:
 * the type '5' below has to arrive as the number 5.
 */
const grouped = (...changes: object[]) =>
  groupTasks(
    changes.map((change) => check(task, { ...usual, ...change })),
    now,
  )

it.each([
  [{}, true],
  [{ createTime: '2026-04-01T00:00:00Z', expireTime: String(now + 1) }, true],
  [{ expireTime: now - 1000 }, false],
  [{ createTime: now + 1 }, false],
  [{ createTime: undefined }, false],
  [{ platform: 'iosChina' }, false],
  [{ platform: 'web, android, ios' }, false],
  [{ isVisible: undefined }, false],
])('lists a task with %j: %s', (change, isListed) => {
  // One task goes in, so the length is 1 or 0.
  expect(grouped(change).newUserTask).toHaveLength(Number(isListed))
})

it('sorts by status, groups by kind and hides the prize of a surprise', () => {
  const { checkInTask, newUserTask, advancedTask } = grouped(
    { id: 'open', status: -1 },
    { id: '949981177585221632', status: 0 },
    { id: 'claimed', status: 1 },
    { id: 'daily', type: '5' },
    { id: 'other', category: 3 },
  )
  expect(newUserTask.map(({ id, hidePrize }) => (hidePrize ? '?' : id))).toEqual(['claimed', '?', 'open'])
  expect([checkInTask, advancedTask]).toMatchObject([[{ id: 'daily' }], [{ id: 'other' }]])
})
