import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { coverBelow } from '@/platform/coverBelow'
import { useCloseOnBack } from './useCloseOnBack'

/**
 * For what opens over a page: Back closes it, and until then neither a keyboard nor a screen reader gets to what
 * lies below.
 */
export function useLayer(
  view: RefObject<View | null>,
  isOpen: boolean,
  close?: () => void,
  byKeyOnly?: boolean,
) {
  useCloseOnBack(isOpen, close, byKeyOnly)
  useEffect(() => (isOpen && view.current ? coverBelow(view.current) : undefined), [isOpen, view])
}
