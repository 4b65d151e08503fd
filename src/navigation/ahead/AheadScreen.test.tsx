/*
 * Follows one AheadScreen through opening, closing and changes of login. The count tells how often
 * the child was mounted, and the log when its effects ran.
 */
import { act, render } from '@testing-library/react-native'
import { useEffect, useState } from 'react'
import { Store } from '@/core/Store'
import { AheadScreen } from './AheadScreen'

const log: string[] = []
let count = 0
function Screen() {
  // The initializer runs once per mount, so a new name means a new instance.
  const [name] = useState(() => `screen ${++count}`)
  useEffect(() => {
    log.push(`${name} starts`)
    return () => {
      log.push(`${name} ends`)
    }
  }, [name])
  return null
}

it('starts a screen only when it is opened, and afresh for each visit and user', () => {
  const screenAt = (isOpen: boolean) => (
    <AheadScreen isOpen={isOpen}>
      <Screen />
    </AheadScreen>
  )
  const { rerender } = render(screenAt(false))
  // Rendered once while hidden, but no effect has run.
  expect([count, log]).toEqual([1, []])

  rerender(screenAt(true))
  rerender(screenAt(false))
  rerender(screenAt(true))
  // Closing discards screen 1 and mounts screen 2 out of sight, which starts on the next visit.
  expect(log).toEqual(['screen 1 starts', 'screen 1 ends', 'screen 2 starts'])

  rerender(screenAt(false))
  const another = count
  // A change of user replaces the hidden screen: 3 becomes 4, and 3 never starts.
  act(() => Store.setLogin(true))
  expect(count).toBe(another + 1)
  rerender(screenAt(true))
  // While open, the screen outlives the change, so the log gains no entry.
  act(() => Store.setLogin(false))
  expect(log.slice(3)).toEqual(['screen 2 ends', `screen ${count} starts`])
})
