import { useEffect } from 'react'
import { onBackPress } from '@/platform/backPress'
import { useLatest } from './useLatest'

/** Back closes what is open on top, and not the page below it. */
export function useCloseOnBack(isOpen: boolean, close?: () => void) {
  const latest = useLatest(close)
  useEffect(() => (isOpen ? onBackPress(() => latest.current?.()) : undefined), [isOpen, latest])
}
