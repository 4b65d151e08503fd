/*
 * Gives the tree below it one RouteState, created once per mount, and keeps that state informed of
 * the screen's orientation.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { orientation } from '@/platform/orientation'
import { RouteContext } from './route/RouteContext'
import { RouteState } from './route/RouteState'

export function RouteContextProvider({ children }: { children: ReactNode }) {
  const [state] = useState(() => new RouteState())
  // What onChange returns becomes the effect's cleanup.
  useEffect(() => orientation.onChange(state.setIsPortrait), [state])
  return <RouteContext.Provider value={state}>{children}</RouteContext.Provider>
}
