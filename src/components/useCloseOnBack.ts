import { useEffect } from 'react'
import { onBackPress } from '@/platform/backPress'
import { useLatest } from './useLatest'

/**
 * Back closes what is open on top, and not the page below it. With `byKeyOnly`, a browser's Back is left alone and only
 * its Escape key closes: for sheets that go with their page, and for what has an entry of its own in the history.
 */
export function useCloseOnBack(isOpen: boolean, close?: () => void, byKeyOnly = false) {
  const latest = useLatest(close)
  useEffect(
    () => (isOpen ? onBackPress(() => latest.current?.(), byKeyOnly) : undefined),
    [isOpen, latest, byKeyOnly],
  )
}
