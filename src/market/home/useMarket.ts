/*
 * Keeps one `HomeList` for as long as the component is mounted, and live only while its screen has
 * focus.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { followLoading } from '../list/live/followLoading'
import { HomeList } from './HomeList'

export function useMarket() {
  const [list] = useState(() => new HomeList())
  // `show` is an arrow field, so it stays the same function and a render does not restart the
  // effect.
  useFocusEffect(list.show)
  useEffect(followLoading, [])
  return { getResult: () => list }
}
