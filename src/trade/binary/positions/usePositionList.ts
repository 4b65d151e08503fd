/*
 * Supplies the list of the user's rounds with its data and loading state, and holds the game for
 * as long as the list is mounted. It reads observable values during the render, so the component
 * that calls it must be an observer to follow them.
 */
import { useEffect } from 'react'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { useFloatView } from '../../shared/cards/useFloatView'
import { SheetPosition } from '../../sheet/stores/SheetPosition'

/** The longest time that the loading overlay is shown on first opening. */
const overlayTime = 1800

export function usePositionList() {
  const { game } = Core.Launcher
  const rounds = game.position
  const hasRounds = rounds.length > 0

  useFloatView()
  useEffect(() => game.hold(), [game])
  useEffect(() => {
    if (!SheetPosition.isBinaryPositionFirstLoad) return
    // Shown once per life of the store, until rounds arrive or the time limit passes, whichever
    // comes first.
    SheetPosition.setLoadingVisible(true)
    SheetPosition.setIsBinaryPositionFirstLoad(false)
    background.later(() => SheetPosition.setLoadingVisible(false), overlayTime)
  }, [])
  // Has to follow the effect above: if rounds are there from the start, the overlay is turned on
  // and then off again in the same pass.
  useEffect(() => {
    if (hasRounds) SheetPosition.setLoadingVisible(false)
  }, [hasRounds])

  // Without a login there is nothing to wait for, so the list counts as loaded.
  return {
    rounds,
    isLoaded: game.isLoaded || !Store.login,
    hasFailed: game.hasFailed,
    handleRetry: () => game.refreshPosition(),
  }
}
