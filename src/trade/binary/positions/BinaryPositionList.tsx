import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { FlatList } from '@/components/lists/FlatList'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { background } from '@/core/timing/background'
import type { BetRound } from '@/models/margin/binary/BetRounds'
import { useFloatView } from '../../shared/cards/useFloatView'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { ColumnTitles } from '../rounds/ColumnTitles'
import { BinaryPositionHeader } from './BinaryPositionHeader'
import { BinaryRoundCard } from './BinaryRoundCard'
import { betColumns } from './betColumns'

const BinaryPositionColumns = () => <ColumnTitles columns={betColumns} />

/** The longest time that the loading overlay is shown on first opening. */
const overlayTime = 1800

function usePositionList() {
  const { game } = Core.Launcher
  const rounds = game.position
  const hasRounds = rounds.length > 0

  useFloatView()
  // The effect returns what hold() gives, so React calls it on unmount, or before holding another
  // game.
  useEffect(() => game.hold(), [game])
  useEffect(() => {
    // The flag lives in the shared store and is cleared below, so opening the list again does not
    // bring the overlay back.
    if (!SheetPosition.isBinaryPositionFirstLoad) return
    SheetPosition.setLoadingVisible(true)
    SheetPosition.setIsBinaryPositionFirstLoad(false)
    // This is an upper limit for when no rounds arrive. The timer is not cleared on unmount, so it
    // hides the overlay even if the list has closed by then.
    background.later(() => SheetPosition.setLoadingVisible(false), overlayTime)
  }, [])
  // Rounds end the overlay early. Effects run in their written order, so with rounds present at
  // the first opening this one must come after the effect that shows the overlay.
  useEffect(() => {
    if (hasRounds) SheetPosition.setLoadingVisible(false)
  }, [hasRounds])

  return {
    rounds,
    isLoaded: game.isLoaded || !Store.login,
    hasFailed: game.hasFailed,
    handleRetry: () => game.refreshPosition(),
  }
}

/**
 * Serves both as the rule around the titles and as the separator between cards, so all these lines
 * look the same.
 */
const Line = () => <View style={styles.line} />
const keyOf = ({ id }: BetRound) => String(id)
const renderItem = ({ item }: { item: BetRound }) => <BinaryRoundCard data={item} />

/** The Flarion body of the positions sheet: the user's rounds, the latest first. */
export const BinaryPositionList = observer(() => {
  const { rounds, isLoaded, hasFailed, handleRetry } = usePositionList()
  // Rounds that are already there are shown whatever the other flags say. Without rounds, being
  // loaded comes before a failure, and a user who is not logged in counts as loaded, so they see
  // the empty box and not an endless skeleton.
  const waiting = hasFailed ? <LoadFailed onRetry={handleRetry} /> : <ListSkeleton />
  const withoutRounds = isLoaded ? <EmptyBox context="noRecord" /> : waiting
  return (
    <View style={styles.panel}>
      <BinaryPositionHeader />
      <Line />
      <BinaryPositionColumns />
      <Line />
      {rounds.length ? (
        <FlatList
          data={rounds}
          keyExtractor={keyOf}
          renderItem={renderItem}
          ItemSeparatorComponent={Line}
          showsVerticalScrollIndicator={false}
        />
      ) : (
        withoutRounds
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  panel: { flex: 1, overflow: 'hidden' },
  line: { height: 1, backgroundColor: appTheme.colors.grey4 },
})
